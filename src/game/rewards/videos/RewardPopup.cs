/*
 * Pays a fixed number of coins after a watched video and then shows them flying to the coin bar.
 * Layout builds the popup, OnWillEnter prepares it for each opening, and AfterVideo leads to Pay
 * and ShowPayout, which closes it.
 */
using Corvella.Promotion;
using Lexiglade.Analytics;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Store;

namespace Lexiglade.Rewards;

/// <summary>Offers coins for watching a video. Open it with the place, "play" or "store". Closes with whether it has paid.</summary>
public sealed class RewardPopup : VideoPopup
{
    /// <summary>The coins that one video pays.</summary>
    public const int Coins = 25;

    private CoinBar coinBar = null!;
    private SceneObject itemIconObj = null!;
    private string location = "";

    protected override string AdZone => "FreeCoin";

    public static void Layout(SceneObject root) => root.Add<RewardPopup>().Build();

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        // If no string is passed, the place of the last opening stays.
        location = param as string ?? location;
        chanceLogger.SetOn(AdManager.Instance.IsPossibleToShowVideo());
        coinBar.Set();
        coinBar.SetSaleIcon(false);
    }

    protected override void Refuse() => Hide(false);

    protected override void AfterVideo(bool isWatched)
    {
        // After an unwatched video the popup stays open. The base class has released the buttons
        // by then, so the player can try again or close.
        if (isWatched)
            Pay();
    }

    private void Build()
    {
        var panel = Build("Free coins", Tone.Leaf, watch: "Watch");
        itemIconObj = panel.Heap(140, "coin_pile_1").Put(360, 590).Find("coin_pile_1")!;
        panel.Headline("Count", Good.PrizeCount(Coins, isCoins: true), 58).Put(360, 624);
        coinBar = CoinBar.AddTo(Owner);
    }

    private void Pay()
    {
        var (pack, level) = RoreZururo.GetCurrLevelInfo();
        // Any place other than "store" is logged as the play scene.
        WordCustomLogger.SendCoinsEarned(location == "store" ? "Reward_Ads_Coinshop" : "Reward_Ads_Playscene", Coins, pack, level);
        WordCustomLogger.Instance.SendEvent("reward");
        // The countdown of videos and the coins are written in one scope, so that neither is
        // stored without the other.
        using (Preferences.SaveTogether())
        {
            RoreZururo.RewardAdCountDown(location);
            WordCustomLogger.Instance.TxIDFix(() => Wallet.Gain(ItemId.Coin, Coins, "ads"), isAds: true);
        }

        // The coins are already in the wallet, so the routine only shows them and closes the
        // popup.
        StartRoutine(ShowPayout());
    }

    private IEnumerator<Wait> ShowPayout()
    {
        yield return Wait.NextFrame;
        watchButton.Interactable = false;
        yield return Wait.For(coinBar.Collect(itemIconObj));

        // Refreshes the bar once the wait for the flying coins is over.
        coinBar.Set();
        Hide(true);
    }
}
