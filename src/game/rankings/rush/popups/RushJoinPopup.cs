using Lexiglade.Events;
using Lexiglade.Look;
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Rankings;

/// <summary>Offers the next season once the last is finished. Closes with true to join it.</summary>
public sealed class RushJoinPopup : BasePopupHandler
{
    private const float PodiumFoot = 716;
    private const string HowToPlay = "HowToPlay";

    private SceneObject timeToJoin = null!;
    private TimerHolder timerHolder = null!;

    private static GildmoreRushManager Manager => GildmoreRushManager.Instance;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<RushJoinPopup>();
        var panel = popup.Dialog(420, 1010, "New rush", fox: "happy").Owner;
        Step(panel, 2, 196, 112);
        Step(panel, 3, 524, 96);
        Step(panel, 1, 360, 132);

        popup.timeToJoin = panel.Layer("TimeToJoin");
        popup.timeToJoin.Note("Label", "Time to join", 26, align: TextAlign.Right).Put(330, 786);
        popup.timerHolder = root.Add(new TimerHolder(popup.timeToJoin.Countdown("Time", "", 28, TextAlign.Left).Put(356, 786).Label));
        panel.TextButton("Continue", "Continue", Tone.Leaf, 400).Put(408, 906).OnClick(popup.OnClickContinueButton);
        panel.RoundButton("Help", "help", 84).Put(154, 906).OnClick(popup.OnClickHowToPlayButton);
    }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        Manager.ShowPopupThisSeasonEnd = timeToJoin.Active = false;
        if (Manager.TimerToLastJoin() is { } timer)
        {
            timerHolder.SetTimer(timer);
            timeToJoin.Active = true;
        }

        Manager.GetTargetRankingAsync().Forget();
    }

    public override void OnEscape() => HandleEscapeKey();

    public void OnClickContinueButton()
    {
        SimpleSound.Play("btn_click");
        PopupUtility.CloseByName(GetName(), true);
    }

    public override void OnClickClose()
    {
        SimpleSound.Play("btn_click");
        PopupUtility.CloseByName(GetName());
        Manager.SendRedraw();
    }

    public void OnClickHowToPlayButton()
    {
        SimpleSound.Play("btn_click");
        Debugger.Log("on click how to play button");
        PopupUtility.CloseByName(GetName(), HowToPlay);
    }

    /// <summary>Shows the offer until it is taken or turned down. The how-to is a popup of the game, and cannot lie over it.</summary>
    public static async Task<bool> Offer()
    {
        object? answer;
        while ((answer = await PopupUtility.ShowAsync(nameof(RushJoinPopup))) is HowToPlay)
            await TZLPageManager.Find<MainPage>()!.OpenAndCollect(nameof(WeekendTutorialPopup), null);

        return answer is true;
    }

    protected override void OnCreated() => Debugger.Log("rush tutorial button set how to play Button");

    private static void Step(SceneObject panel, int place, float x, float height)
    {
        var goods = RushRewardHolder.GoodsOf(place);
        var step = panel.Sheet($"Place{place}", 156, height, 20, place == 1 ? Tone.Marigold : Tone.Cream, lip: 6, shadow: .2f)
            .Put(x, PodiumFoot - height / 2).Owner;
        step.Icon("Medal", place switch { 1 => "medal_gold", 2 => "medal_silver", _ => "medal_bronze" }, 62).At(0, height / 2 + 30);
        step.Goods("Coins", goods[..1], 42, place == 1 ? Color.Hex("#6B3400") : Palette.Ink).At(0, height / 2 - 31);

        string[] boosters = [.. goods[1..].SelectMany((good, i) => Enumerable.Repeat(good.Icon, Manager.RewardInfos[place][i + 1].amount))];
        foreach (var (i, icon) in boosters.Index())
            step.Icon("Booster", icon, 37).At((i - (boosters.Length - 1) / 2f) * 41, height / 2 - 73);
    }
}
