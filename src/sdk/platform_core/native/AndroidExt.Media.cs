/*
 * Opens the phone's share sheet, camera, album and permission prompt, and passes their results to
 * the caller's callback. A request stores its callback in a field and gives the device layer a
 * NativeInterfaceManager, whose handler later takes the callback out again through Complete.
 * Sharing an image also depends on the permission methods: unless the storage permission is
 * already granted, the call falls back to the overload that shares only text. Where a method tests
 * for Android, it checks its arguments first, so a wrong call is noticed on a desktop too.
 */
using Lexiglade.Device;
using SkiaSharp;

namespace Q7RPlatform.Core;

// Sharing, photos and permissions. Only the latest request of each kind gets its callback.
public partial class AndroidExt
{
    private const string StoragePermission = "android.permission.WRITE_EXTERNAL_STORAGE";
    /// <summary>
    /// The name is fixed, so each shared image overwrites the one before it, and old images do not
    /// pile up in the data folder.
    /// </summary>
    private const string SharedImageName = "shot.png";

    private Action<bool>? shareCallback;
    /// <summary>
    /// Camera and album have separate fields, so a request to one does not displace a callback that
    /// still waits for the other.
    /// </summary>
    private Action<string>? photoCallback;
    private Action<string>? albumCallback;
    private Action<int>? permissionCallback;

    public override void ShowShare(string title, string message)
    {
        Check.TitleAndMessage(title, message);
        if (ApplicationUtil.IsRuntimeAndroid)
            ShareSheet.Show(new ShareSheet.Offer(title, message));
    }

    public override void ShowShare(string title, string message, Action<bool>? callback)
    {
        Check.TitleAndMessage(title, message);
        if (!ApplicationUtil.IsRuntimeAndroid)
            return;

        // Stored before the sheet opens, because the handler reads the field and not the
        // parameter. It must be in place even if the answer comes during Show.
        shareCallback = callback;
        ShareSheet.Show(new ShareSheet.Offer(title, message), new NativeInterfaceManager
        {
            onShareClosed = canceled =>
            {
                Log.Info("shareClosedEvent");
                Complete(ref shareCallback, canceled);
            },
        });
    }

    /// <summary>Shares only the text if the storage permission is missing. With the image, the callback is never called.</summary>
    public override void ShowShare(string title, string message, SKImage image, Action<bool>? callback)
    {
        Check.TitleAndMessage(title, message);
        if (!HasImageSharePermission(StoragePermission))
        {
            ShowShare(title, message, callback);
            return;
        }

        string file = Path.Combine(Run.DataFolder, SharedImageName);
        // Encode without arguments gives PNG data, which fits the file name. The data can be
        // released when the method ends, because the sheet gets only the path of the written file.
        using var png = image.Encode();
        File.WriteAllBytes(file, png.AsSpan());
        ShareSheet.Show(new ShareSheet.Offer(title, message, file));
    }

    public override bool HasCamera()
    {
        Log.Info($"AndroidExt.Camera.getNumberOfCameras : {Phone.CameraCount}");
        return Phone.CameraCount > 0;
    }

    public override void ChoosePhotoAlbum(Action<SKImage?>? callback) => Log.Error("ChoosePhotoAlbum need Etcetera Module Installed");

    /// <summary>The callback is not called if the player cancels.</summary>
    public override void TakePhoto(int width, int height, string fileName, Action<string>? callback)
    {
        Check.NotEmpty(fileName);
        Check.AtLeast(1, width);
        Check.AtLeast(1, height);
        if (!ApplicationUtil.IsRuntimeAndroid)
            return;

        photoCallback = callback;
        Photos.Take(width, height, fileName, new NativeInterfaceManager
        {
            onTakePhotoCanceled = () => Log.Info("takePhotoCanceledEvent: "),
            onTakePhotoSucceeded = file =>
            {
                Log.Info($"takePhotoSucceededEvent: {file}");
                Complete(ref photoCallback, file);
            },
        });
    }

    /// <inheritdoc cref="TakePhoto"/>
    public override void SelectAlbum(int width, int height, string fileName, Action<string>? callback)
    {
        Check.NotEmpty(fileName);
        if (!ApplicationUtil.IsRuntimeAndroid)
            return;

        albumCallback = callback;
        Photos.Select(width, height, fileName, new NativeInterfaceManager
        {
            onSelectAlbumCanceled = () => Log.Info("selectAlbumCanceledEvent: "),
            onSelectAlbumSucceeded = file =>
            {
                Log.Info($"selectAlbumSucceededEvent: {file}");
                Complete(ref albumCallback, file);
            },
        });
    }

    /// <summary>
    /// Only reads the state and does not ask the player. GrantPermission is the method that opens
    /// the prompt.
    /// </summary>
    public override int HasPermission(string permission)
    {
        Debugger.Verbose($"AndroidExt.HasPermission: {permission}");
        Check.NotEmpty(permission);
        return Permissions.Get(permission);
    }

    /// <summary>
    /// The callback may be null if the caller wants only the prompt, as HasImageSharePermission
    /// does. Complete then has nothing to call.
    /// </summary>
    public override void GrantPermission(string permission, Action<int>? callback)
    {
        Debugger.Verbose($"AndroidExt.GrantPermission : {permission}");
        Check.NotEmpty(permission);
        permissionCallback = callback;
        Permissions.Request(permission, new NativeInterfaceManager
        {
            onPermissionGranted = granted =>
            {
                Debugger.Verbose($"AndroidExt.PermissionRequestCallback : permissionGranted - {granted}");
                Complete(ref permissionCallback, granted);
            },
        });
    }

    // The field is cleared first, because the callback may start a new request.
    private static void Complete<T>(ref Action<T>? pending, T answer) => Interlocked.Exchange(ref pending, null)?.Invoke(answer);

    /// <summary>
    /// Judges by the state from before the prompt. At NotAsked it opens the prompt and returns
    /// false at once, so this share goes out as text even if the player agrees. A later share then
    /// reads Granted and includes the image. In a state other than these two the result is false
    /// and no prompt appears.
    /// </summary>
    private bool HasImageSharePermission(string permissionKey)
    {
        Debugger.Verbose($"AndroidExt.HasImageSharePermission : permissionKey - {permissionKey}");
        int state = HasPermission(permissionKey);
        if (state == Permissions.NotAsked)
            GrantPermission(permissionKey, callback: null);

        return state == Permissions.Granted;
    }
}
