using Corvella.Promotion;
using Lexiglade.Analytics;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Rewards;

/// <summary>Offers a booster for watching a video, and leaves the outcome with the <see cref="Director"/>. Closes with true.</summary>
public sealed class FreeBoosterPopup : TZLPopupHandler
{
    private const string AdZone = "FreeBooster";

    private ChanceInfoLogger chanceLogger = null!;
    private SceneObject closeButton = null!;
    private bool isVideoPending;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<FreeBoosterPopup>();
        popup.chanceLogger = root.Add(new ChanceInfoLogger { failList = ["Close"], rewardList = ["Reward"] });
        var dialog = popup.Dialog(360, 904, "Free booster");
        var panel = dialog.Owner;
        popup.closeButton = dialog.Close!.Owner;
        panel.Window(Tone.Sky, corner: 28, light: .6f).Span(112, 444, 608, 668);
        panel.Heap(164, "bulb").Put(360, 646);
        panel.Note("Note", "Watch a short video", 26, Palette.Ink).Put(360, 712);
        panel.TextButton("Reward", "Watch", Tone.Marigold, icon: "video").Put(360, 812).OnClick(popup.OnButton);
    }

    public override void OnWillEnter(object? param) => isVideoPending = false;

    public override void OnWillLeave() => Root.Data.gameData.SaveContext();

    public void OnButton(SceneObject button)
    {
        if (isVideoPending)
            return;

        chanceLogger.OnButton(button.Name);
        ButtonAction(button.Name);
        TZLSound.Play("btn");
    }

    public void ButtonAction(string name)
    {
        if (name == "Close")
        {
            Director.Instance.nothanksCount++;
            Hide(true);
        }
        else if (name == "Reward" && !Director.Instance.CheckAdManager(AdZone))
        {
            (Director.Instance.nothanksCount, isVideoPending) = (0, true);
            AdManager.Instance.ShowVideo(AdZone, OnVideoClosed);
            WordCustomLogger.Instance.SendEvent("reward");
        }
    }

    internal void OnVideoClosed(Video.Result result)
    {
        if (result == Video.Result.COMPLETE_SHOW)
            Director.Instance.isBooster = true;
        else if (result == Video.Result.LOAD_TIMEOUT)
            Director.ShowVideoTimeOutMessage();

        chanceLogger.SetAdsInfo(result == Video.Result.COMPLETE_SHOW);
        Hide(true);
    }

    protected override void OnClose() => OnButton(closeButton);
}
