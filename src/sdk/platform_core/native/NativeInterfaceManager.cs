/*
 * Turns the device layer's listener calls into delegates, so that a caller can write its reactions
 * next to the request. The caller makes one object for a request and sets only the handlers it
 * needs; a reply without a handler is ignored. Replies that carry text are checked before they are
 * passed on.
 */
using Lexiglade.Device;

namespace Q7RPlatform.Core;

/// <summary>Receives the device's replies to one request, and calls the handlers that are set.</summary>
public sealed class NativeInterfaceManager : INativeListener
{
    private static readonly ArgumentCheck Check = new(nameof(NativeInterfaceManager));

    /// <summary>
    /// The handlers can be set only while the object is created, so they cannot change while a
    /// request is running.
    /// </summary>
    public Action<string>? onAlertButtonClicked { get; init; }
    public Action? onAlertButtonCanceled { get; init; }
    /// <summary>
    /// Gets true when the sheet was cancelled, so true does not mean success here.
    /// </summary>
    public Action<bool>? onShareClosed { get; init; }
    public Action<string>? onTakePhotoSucceeded { get; init; }
    public Action? onTakePhotoCanceled { get; init; }
    public Action<string>? onSelectAlbumSucceeded { get; init; }
    public Action? onSelectAlbumCanceled { get; init; }
    public Action<int>? onPermissionGranted { get; init; }

    public void alertButtonCanceled() => onAlertButtonCanceled?.Invoke();
    public void showShareClosed(bool isCanceled) => onShareClosed?.Invoke(isCanceled);
    public void takePhotoCanceled() => onTakePhotoCanceled?.Invoke();
    public void selectAlbumCanceled() => onSelectAlbumCanceled?.Invoke();
    public void OnPermissionGranted(int granted) => onPermissionGranted?.Invoke(granted);

    public void alertButtonClicked(string positiveButton)
    {
        Check.NotEmpty(positiveButton);
        onAlertButtonClicked?.Invoke(positiveButton);
    }

    public void takePhotoSucceeded(string filePath)
    {
        // The check comes first and also runs when no handler is set.
        Check.NotEmpty(filePath);
        onTakePhotoSucceeded?.Invoke(filePath);
    }

    public void selectAlbumSucceeded(string filePath)
    {
        Check.NotEmpty(filePath);
        onSelectAlbumSucceeded?.Invoke(filePath);
    }
}
