namespace Lexiglade.Device;

/// <summary>Gets the answers of the device's own dialogs: on the main thread, a frame after they closed.</summary>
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
