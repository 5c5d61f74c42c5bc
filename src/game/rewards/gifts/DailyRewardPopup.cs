/*
 * Lets the player pick one of three boxes, though the prize does not depend on which one. A click
 * arrives in ButtonAction, and Pick draws and pays the prize through DailyGift before Opening
 * plays the animation. Only at its end does the claim button appear, and Claim then reports the
 * prize, shows coins being collected and closes with the booster sprites. The prize field marks
 * whether a box was picked, and OnWillEnter clears it for the next visit.
 */
using Lexiglade.Analytics;
using Lexiglade.Events;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Shell;

namespace Lexiglade.Rewards;

/// <summary>The daily gift: the player opens one of three boxes. The prize is paid at once, and "Claim" only shows the payment.</summary>
public sealed class DailyRewardPopup : GiftPopup
{
    private const float BoxPitch = 170;

    private static readonly Tone SaleTone = Tone.Of(Color.Hex("#33395C"));
    private static readonly Color SaleTitle = Color.Hex("#D8AF4A"), SaleText = Color.Hex("#D62826");

    private GiftBox[] giftBoxes = [];
    private Text contentText = null!;
    private CanvasGroup claim = null!;

    /// <summary>The prize in the picked box. Null until a box is picked.</summary>
    private Prize? prize;

    public static void Layout(SceneObject root) => root.Add<DailyRewardPopup>().Build();

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        foreach (var (i, box) in giftBoxes.Index())
        {
            box.Owner.KillTweens();
            // The boxes stand at x = -170, 0 and 170 around the middle of the stage.
            box.At(BoxPitch * (i - 1), 0).Scaled(BoxScale).Init();
            box.SetBoxImage(i);
            box.Ready();
            // Opening disables all three buttons, so each visit has to enable them again.
            box.Owner.Get<Button>()!.Interactable = true;
        }

        bool isSale = EventManager.CheckEvent() && EventManager.eventInfo?.eventType == EVENT_TYPE.BLACKFRIDAY;
        (titleSprite.Tone, claimButton.Tone) = isSale ? (SaleTone, SaleTone) : (Tone.Leaf, Tone.Marigold);
        (titleSprite.Label.Color, contentText.Color) = isSale ? (SaleTitle, SaleText) : (Color.White, Palette.Ink);
        (claimButton.Owner.Active, claim.Opacity, prize) = (false, 0, null);
    }

    public override void ButtonAction(string name)
    {
        // The null check allows one draw per visit, so clicks on other boxes are ignored once a
        // prize is set. The digit gives the index: "02" leads to '2' - '1' = 1.
        if (name is "01" or "02" or "03" && prize == null)
            Pick(giftBoxes[name[1] - '1']);
        else if (name == "Claim" && claimButton.Owner.Active)
            StartRoutine(Claim(prize!));
    }

    private void Build()
    {
        Frame("Daily gift", 330, 900, stageY: 672);
        contentText = content.Owner.Text("Question", "Which box is yours today?", 30).Put(360, 492);
        foreach (int side in (int[])[-1, 0, 1])
            content.Owner.Glow(110, Color.Hex("#FFD98A"), .5f).Put(360 + side * BoxPitch, 676);

        content.Owner.Note("Note", "Pick one to open it", 24).Put(360, 816);
        giftBoxes = [Box("01", "red"), Box("02", "green"), Box("03", "blue")];
        // One icon is enough, since a draw gives a single prize. Raise and Claim both use index 0.
        itemSprites = [PrizeIcon.Make(stage, countY: -92, countSize: 50)];
        claim = claimButton.Owner.GetOrAdd<CanvasGroup>();
    }

    private GiftBox Box(string name, string color)
    {
        var box = GiftBox.Make(stage, name, color);
        box.Owner.Add<HitArea>();
        box.Owner.Add<Button>().OnClick(OnButton);
        return box;
    }

    private void Pick(GiftBox picked)
    {
        // The prize is stored before the animation starts, which closes the guard in ButtonAction
        // at once. The upload comes last, after the payment.
        prize = DailyGift.Take();
        NameBoosters([prize]);
        StartRoutine(Opening(picked, prize));
        Director.Instance.dataSync.UploadDailyRewardData();
    }

    private IEnumerator<Wait> Opening(GiftBox picked, Prize won)
    {
        content.TweenOpacity(0, .2);
        foreach (var box in giftBoxes)
        {
            box.Owner.Get<Button>()!.Interactable = false;
            if (box != picked)
                box.FadeOut();
        }

        picked.Owner.TweenPosition(Vector2.Zero, .2);
        // Waits slightly longer than the 0.2 second move, so the box opens in the middle of the
        // stage.
        yield return Wait.Seconds(.25);
        yield return Wait.For(OpenBox(picked, BoxScale));
        yield return Wait.For(Raise([won], new Vector2(0, -48.5f), [new(0, 156)]));

        claimButton.Owner.Active = true;
        claim.TweenOpacity(1, .2);
    }

    private IEnumerator<Wait> Claim(Prize won)
    {
        var (pack, level) = RoreZururo.GetCurrLevelInfo();
        WordCustomLogger.SendCoinsEarned(won.IsCoins ? "Daily_Reward" : won.Item, won.Count, pack, level);
        claimButton.Hidden();
        // A booster skips this step. Its sprite name goes to Hide through the item list instead.
        if (won.IsCoins)
            yield return Wait.For(coinBar.Collect(itemSprites[0].Owner));

        coinBar.Set();
        Hide(itemList);
    }
}
