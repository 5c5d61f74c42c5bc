using Corvella.Promotion;
using Lexiglade.Analytics;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Rewards;

/// <summary>Offers coins for watching a video. Opens with its place, "play" or "store", and closes with whether it has paid.</summary>
public sealed class RewardPopup : TZLPopupHandler
{
    private const string AdZone = "FreeCoin";
    private const int Coins = 25;

    private ChanceInfoLogger chanceLogger = null!;
    private CoinBar coinBar = null!;
    private TextButton watchButton = null!;
    private SceneObject closeButton = null!, itemIconObj = null!;
    private string location = "";

    /// <summary>A video is running or has been paid: no button answers.</summary>
    private bool isReward;

    public static void Layout(SceneObject root) => root.Add<RewardPopup>().Build();

    public override void OnWillEnter(object? param)
    {
        location = param as string ?? location;
        (watchButton.Interactable, isReward) = (true, false);
        chanceLogger.SetOn(AdManager.Instance.IsPossibleToShowVideo());
        coinBar.Set();
        coinBar.SetSaleIcon(false);
    }

    public void OnButton(SceneObject button)
    {
        if (isReward)
            return;

        chanceLogger.OnButton(button.Name);
        ButtonAction(button.Name);
        TZLSound.Play("btn");
    }

    public void ButtonAction(string name)
    {
        if (name == "Close")
        {
            Hide(false);
        }
        else if (name == "Watch" && !Director.Instance.CheckAdManager(AdZone))
        {
            isReward = true;
            AdManager.Instance.ShowVideo(AdZone, OnVideoClosed);
        }
    }

    internal void OnVideoClosed(Video.Result result)
    {
        isReward = result == Video.Result.COMPLETE_SHOW;
        chanceLogger.SetAdsInfo(isReward);
        if (isReward)
            Pay();
        else if (result == Video.Result.LOAD_TIMEOUT)
            Director.ShowVideoTimeOutMessage();
    }

    protected override void OnClose() => OnButton(closeButton);

    private void Build()
    {
        chanceLogger = Owner.Add(new ChanceInfoLogger { failList = ["Close"], rewardList = ["Watch"] });
        var dialog = Dialog(360, 904, "Free coins");
        var panel = dialog.Owner;
        closeButton = dialog.Close!.Owner;
        panel.Window(Tone.Leaf, corner: 28, light: .6f).Span(112, 444, 608, 668);
        itemIconObj = panel.Heap(140, "coin_pile_1").Put(290, 636).Find("coin_pile_1")!;
        panel.Headline("Count", $"+{Coins}", 74, TextAlign.Left).Put(380, 566);
        panel.Note("Note", "Watch a short video", 26, Palette.Ink).Put(360, 712);
        watchButton = panel.TextButton("Watch", "Watch", Tone.Marigold, icon: "video").Put(360, 812).OnClick(OnButton);
        coinBar = CoinBar.AddTo(Owner);
    }

    private void Pay()
    {
        var (pack, level) = RoreZururo.GetCurrLevelInfo();
        WordCustomLogger.SendCoinsEarned(location == "store" ? "Reward_Ads_Coinshop" : "Reward_Ads_Playscene", Coins, pack, level);
        WordCustomLogger.Instance.SendEvent("reward");
        using (Preferences.SaveTogether())
        {
            RoreZururo.RewardAdCountDown(location);
            WordCustomLogger.Instance.TxIDFix(() => Wallet.Gain("coin", Coins, "ads"), isAds: true);
        }

        StartRoutine(ShowPayout());
    }

    private IEnumerator<Wait> ShowPayout()
    {
        yield return Wait.NextFrame;
        watchButton.Interactable = false;
        yield return Wait.For(coinBar.Collect(itemIconObj));

        coinBar.Set();
        Hide(true);
    }
}
