/*
 * Keeps count of refusals in Director and turns a watched video into a booster. Either way the
 * popup closes, even if the video was not watched to its end, so the caller must look at isBooster
 * to learn the outcome.
 */
using Lexiglade.Analytics;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Shell;

namespace Lexiglade.Rewards;

/// <summary>Offers a booster for watching a video. Closes with true, and sets <see cref="Director.isBooster"/> after the video.</summary>
public sealed class FreeBoosterPopup : VideoPopup
{
    protected override string AdZone => "FreeBooster";

    public static void Layout(SceneObject root) =>
        root.Add<FreeBoosterPopup>().Build("Free booster", Tone.Sky, watch: "Reward").Heap(164, "bulb").Put(360, 646);

    public override void OnWillLeave() => Root.Data.gameData.SaveContext();

    protected override void Refuse()
    {
        Director.Instance.nothanksCount++;
        Hide(true);
    }

    protected override void Watch()
    {
        // Cleared when a video is requested, not when it has been watched.
        Director.Instance.nothanksCount = 0;
        base.Watch();
        WordCustomLogger.Instance.SendEvent("reward");
    }

    protected override void AfterVideo(bool isWatched)
    {
        // Uses |= so that an unwatched video does not take away a booster that was already set.
        Director.Instance.isBooster |= isWatched;
        Hide(true);
    }
}
