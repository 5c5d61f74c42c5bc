using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Store;

namespace Lexiglade.Rewards;

/// <summary>A gift for a player who comes back after two weeks, given once. "Claim" pays and opens it, and then closes the popup.</summary>
public sealed class WelcomeBackPopup : GiftPopup
{
    public const string StateKey = "WELCOMEBACK_STATE";

    private const int ManyCoins = 75, DaysAway = 14;

    private GiftBox giftBox = null!;

    /// <summary>Whether the player has been away for two weeks, and has not taken the gift yet.</summary>
    /// <remarks>The day of leaving is by the device's clock, and can be ahead of the server's day.</remarks>
    public static bool IsDue => Preferences.Get(StateKey, "READY") == "READY" && Preferences.Has(LocalPush.LastSeenKey)
        && (ServerTimeRef.GetServerTime().Date - Preferences.GetDate(LocalPush.LastSeenKey)).Days >= DaysAway;

    public static void Layout(SceneObject root) => root.Add<WelcomeBackPopup>().Build();

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        giftBox.Owner.KillTweens();
        giftBox.At(0, 65).Scaled(BoxScale).Init();
        claimButton.Owner.Active = true;
    }

    public override void ButtonAction(string name)
    {
        if (name != "Claim" || !claimButton.Owner.Active)
            return;

        Prize[] prizes = GetGiftBoxType() switch
        {
            1 => [Prize.Coins(110)],
            2 => [Prize.Coins(210)],
            3 => [Prize.Hint, Prize.Coins(35)],
            _ => [Prize.Hint, Prize.Coins(50), Prize.Magnifier],
        };
        using (Preferences.SaveTogether())
        {
            Preferences.Set(StateKey, "DONE");
            Prize.Pay(prizes);
        }

        NameBoosters(prizes);
        StartRoutine(Opening(prizes));
    }

    /// <summary>Returns the number of the gift. Players with few goods get more, and only those who know a booster get one.</summary>
    private static int GetGiftBoxType()
    {
        bool isWellSupplied = Wallet.GetItemCount(ItemId.Coin) >= ManyCoins
            || ((string[])["shuffle", ItemId.Bulb, ItemId.Magnifier]).Any(item => Wallet.GetItemCount(item) > 0);
        if (isWellSupplied)
            return RoreZururo.IsCleared(0, 2) ? 3 : 1;

        return RoreZururo.IsCleared(1, 0) ? 4 : 2;
    }

    private void Build()
    {
        Frame("Welcome back!", 330, 900, stageY: 636);
        content.Owner.Glow(170, Color.Hex("#FFD98A"), .7f).Put(360, 580);
        content.Owner.Lines("Text", "The glade was quiet without you.\nHere is a little something!", 25).Put(360, 708);
        giftBox = GiftBox.Make(stage, "GiftBox");
        itemSprites = [.. Enumerable.Range(0, 3).Select(_ => PrizeIcon.Make(stage, countY: -86, countSize: 38))];
    }

    private IEnumerator<Wait> Opening(Prize[] prizes)
    {
        var boxPlace = new Vector2(0, prizes.Length == 1 ? -48.5f : -130);
        Vector2[] places = prizes.Length switch
        {
            1 => [new(0, 120)],
            2 => [new(-90, 120), new(90, 120)],
            _ => [new(-165, 100), new(0, 120), new(165, 100)],
        };

        claimButton.Hidden();
        content.TweenOpacity(0, .2);
        giftBox.Owner.TweenPosition(boxPlace, .3);
        yield return Wait.Seconds(.35);
        yield return Wait.For(OpenBox(giftBox, BoxScale));
        yield return Wait.For(Raise(prizes, boxPlace, places));
        yield return Wait.For(coinBar.Collect(itemSprites[Array.FindIndex(prizes, prize => prize.IsCoins)].Owner));

        coinBar.Set();
        Hide(itemList);
    }
}
