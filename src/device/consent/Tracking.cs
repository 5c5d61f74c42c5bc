/*
 * Asks for the permission with a native alert and stores the answer in a device file, so that
 * later runs need not ask. Request either passes on the known status or shows the alert, whose
 * Listener saves the choice before it calls back. Cancelling stores nothing, so the next Request
 * asks again.
 */
namespace Lexiglade.Device;

/// <summary>
/// NOT_DETERMINED has to stay first: as 0, it is the status of a new Remembered, and the one for
/// which Request asks.
/// </summary>
public enum TrackingStatus { NOT_DETERMINED, RESTRICTED, DENIED, AUTHORIZED }

/// <summary>The permission to track the player across apps. Only one platform asks for it, until the player has answered.</summary>
public static class Tracking
{
    private const string Service = "tracking", Allow = "Allow", Refuse = "Don't allow";

    private sealed class Remembered
    {
        public TrackingStatus Status { get; set; }
    }

    private sealed class State
    {
        public readonly Remembered Answer = DeviceFile.Read<Remembered>(Service, read => Enum.IsDefined(read.Status));
    }

    public static TrackingStatus Status => Run.State<State>().Answer.Status;

    public static void Request(Action<TrackingStatus> done)
    {
        if (Phone.Platform != RuntimePlatform.IOS || Status != TrackingStatus.NOT_DETERMINED)
        {
            // Status is read when the callback runs, not when Request is called.
            Answer.Later(() => done(Status));
            return;
        }

        string question = $"May {Run.Outside.Facts.ProductName} follow what you do in other apps? The game's own ads use none of it.";
        Alerts.Show(new Alert("Allow tracking?", question, Allow, Refuse), new Listener(done));
    }

    private sealed class Listener(Action<TrackingStatus> done) : INativeListener
    {
        public void alertButtonClicked(string positiveButton)
        {
            var answer = Run.State<State>().Answer;
            // The clicked button is known by its label, and a label other than Allow counts as a
            // refusal.
            answer.Status = positiveButton == Allow ? TrackingStatus.AUTHORIZED : TrackingStatus.DENIED;
            DeviceFile.Write(Service, answer);
            done(Status);
        }

        public void alertButtonCanceled() => done(Status);
        public void showShareClosed(bool isCanceled) { }
        public void takePhotoSucceeded(string filePath) { }
        public void takePhotoCanceled() { }
        public void selectAlbumSucceeded(string filePath) { }
        public void selectAlbumCanceled() { }
        public void OnPermissionGranted(int granted) { }
    }
}
