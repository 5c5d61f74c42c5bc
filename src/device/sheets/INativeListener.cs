namespace Lexiglade.Device;

/// <summary>Receives the answers of the device's dialogs, on the main thread, one frame after a dialog has closed.</summary>
public interface INativeListener
{
    void alertButtonClicked(string positiveButton);
    void alertButtonCanceled();
    void showShareClosed(bool isCanceled);
    void takePhotoSucceeded(string filePath);
    void takePhotoCanceled();
    void selectAlbumSucceeded(string filePath);
    void selectAlbumCanceled();
    void OnPermissionGranted(int granted);
}
