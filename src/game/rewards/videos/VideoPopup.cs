/*
 * Leads a tap from OnButton through ButtonAction to Refuse or Watch, and the end of a video
 * through OnVideoClosed to AfterVideo. The flag isTaken locks the buttons along the way. A derived
 * class must call Build before the popup opens, because the buttons and the logger are null until
 * then, and its OnWillEnter must call this one.
 */
using Corvella.Promotion;
using Lexiglade.Analytics;
using Lexiglade.Look;
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Rewards;

/// <summary>Base class of popups that offer a prize for watching a video.</summary>
public abstract class VideoPopup : TZLPopupHandler
{
    private const string CloseName = "Close";

    private SceneObject closeButton = null!;

    /// <summary>True while the video plays, and after it has been watched. The buttons then do nothing.</summary>
    private bool isTaken;

    protected ChanceInfoLogger chanceLogger { get; private set; } = null!;
    protected TextButton watchButton { get; private set; } = null!;

    protected abstract string AdZone { get; }

    /// <summary>
    /// Both are reset at each opening, because a watched video leaves the lock on and a derived
    /// class may have disabled the button.
    /// </summary>
    public override void OnWillEnter(object? param) => (watchButton.Interactable, isTaken) = (true, false);

    public void OnButton(SceneObject button)
    {
        // Stops a second tap from starting another video or from closing the popup while one
        // plays.
        if (isTaken || IsClosing)
            return;

        chanceLogger.OnButton(button.Name);
        ButtonAction(button.Name);
        TZLSound.Play("btn");
    }

    /// <summary>
    /// Does not look at the lock, which only OnButton checks. Names other than those of the two
    /// buttons do nothing.
    /// </summary>
    public void ButtonAction(string name)
    {
        if (name == CloseName)
        {
            Refuse();
        }
        else if (name == watchButton.Name && !Director.Instance.CheckAdManager(AdZone))
        {
            // Set before Watch, so that it cannot overwrite the result if the video ends at once.
            isTaken = true;
            Watch();
        }
    }

    internal void OnVideoClosed(Video.Result result)
    {
        // Only a complete video keeps the lock. After any other result the buttons work again,
        // before AfterVideo runs.
        isTaken = result == Video.Result.COMPLETE_SHOW;
        chanceLogger.SetAdsInfo(isTaken);
        if (result == Video.Result.LOAD_TIMEOUT)
            Director.ShowVideoTimeOutMessage();

        AfterVideo(isTaken);
    }

    /// <summary>
    /// Takes the same way as a tap on the button, so closing is also ignored while a video plays.
    /// </summary>
    protected override void OnClose() => OnButton(closeButton);

    /// <summary>Called when the player declines.</summary>
    protected abstract void Refuse();

    /// <summary>
    /// An override must call this, or no video is shown and the lock stays on.
    /// </summary>
    protected virtual void Watch() => AdManager.Instance.ShowVideo(AdZone, OnVideoClosed);

    /// <summary>
    /// Called after each video, with false for a timeout too.
    /// </summary>
    protected abstract void AfterVideo(bool isWatched);

    /// <summary>Builds the popup without its prize. Returns the sheet.</summary>
    protected SceneObject Build(string title, Tone window, string watch)
    {
        // The logger gets the same names that OnButton later passes to it, so the watch name must
        // match the button built below.
        chanceLogger = Owner.Add(new ChanceInfoLogger { failList = [CloseName], rewardList = [watch] });
        var dialog = Dialog(360, 896, title);
        var panel = dialog.Owner;
        closeButton = dialog.Close!.Owner;
        panel.Window(window, corner: 28, light: .6f).Span(112, 444, 608, 668);
        panel.Note("Note", "Watch a short video", 26, Palette.Ink).Put(360, 712);
        watchButton = panel.TextButton(watch, "Watch", Tone.Marigold, icon: "video").Put(360, 812).OnClick(OnButton);
        return panel;
    }
}
