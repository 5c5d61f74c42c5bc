/*
 * Presents a fixed gift of one hint and one magnifier in two steps. Opening swaps the open button
 * for the claim button and plays the animation without touching the wallet. Claim then stores the
 * state and pays, and closes with the names of both boosters. Closing without Claim therefore
 * leaves the gift unpaid and the state unchanged.
 */
using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Rewards;

/// <summary>An apology with a gift, once for each player of an earlier version. "Open" shows the gift, and only "Claim" pays it.</summary>
public sealed class SendRewardPopup : GiftPopup
{
    public const string StateKey = "SORRYREWARD_STATE";

    private const float LargeBoxScale = .8f;

    private GiftBox giftBox = null!;
    private SceneObject openButton = null!;

    /// <summary>True once the player has seen the gift.</summary>
    private bool checkStage;

    /// <summary>
    /// Build makes one icon per entry, and Raise pairs prizes, icons and places by index. A third
    /// prize would also need a third place in Opening.
    /// </summary>
    private static Prize[] Prizes => [Prize.Hint, Prize.Magnifier];

    public static void Layout(SceneObject root) => root.Add<SendRewardPopup>().Build();

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        giftBox.Owner.KillTweens();
        giftBox.At(0, 30).Scaled(LargeBoxScale).Init();
        (checkStage, openButton.Active, claimButton.Owner.Active) = (false, true, false);
    }

    public override void OnEscape()
    {
        // Escape moves one step forward: it opens the box first and claims once the gift has been
        // seen. In between it does nothing, because the open button is already inactive and
        // checkStage is still false.
        ButtonAction("Close");
        TZLSound.Play("btn");
    }

    public override void ButtonAction(string name)
    {
        switch (name)
        {
            case "Close":
                ButtonAction(checkStage ? "Claim" : "Open");
                break;
            case "Open" when openButton.Active:
                StartRoutine(Opening());
                break;
            // The claim button is active from the start of the animation, so a click can claim
            // before checkStage is true. The closing check prevents a second payment while the
            // popup hides.
            case "Claim" when !IsClosing:
                Claim();
                break;
        }
    }

    private void Build()
    {
        var panel = Frame("A small sorry", 310, 970, stageY: 596, fox: "sad", Tone.Sky);
        content.Owner.Glow(190, Color.Hex("#BFE6FA"), .9f).Put(360, 586);
        content.Owner.Lines("Text", "Something went wrong lately.\nPlease take this with our thanks.", 25).Put(360, 752);
        giftBox = GiftBox.Make(stage, "GiftBox", "blue");
        itemSprites = [.. Prizes.Select(_ => PrizeIcon.Make(stage, countY: -86, countSize: 38))];
        openButton = panel.TextButton("Open", "Open", Tone.Marigold).Put(360, 886).OnClick(OnButton).PressedByEnter().Owner;
    }

    private IEnumerator<Wait> Opening()
    {
        (openButton.Active, claimButton.Owner.Active) = (false, true);
        content.TweenOpacity(0, .2);
        giftBox.Owner.TweenPosition(new Vector2(0, -130), .3);
        // Lets the 0.3 second move finish before the box opens.
        yield return Wait.Seconds(.35);
        yield return Wait.For(OpenBox(giftBox, LargeBoxScale));
        yield return Wait.For(Raise(Prizes, new Vector2(0, -48.5f), [new(-95, 100), new(95, 100)]));

        coinBar.Set();
        checkStage = true;
    }

    private void Claim()
    {
        // State and prizes are saved together, so a stored "DONE" goes with a paid gift.
        using (Preferences.SaveTogether())
        {
            Preferences.Set(StateKey, "DONE");
            Prize.Pay(Prizes);
        }

        NameBoosters(Prizes);
        Hide(itemList);
    }
}
