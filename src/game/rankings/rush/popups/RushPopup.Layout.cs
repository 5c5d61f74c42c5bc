/*
 * Builds the scene of the rush popup and connects its parts to a RushPopupCore. Several parts are
 * laid over one another, and the core later chooses which to show from the rank and the timer. The
 * popup itself keeps just the help button and the core, through which it reaches the list and the
 * other buttons.
 */
using Lexiglade.Look;
using Lexiglade.Shell;
using Q7RPlatform.GildmoreRush.Template;
using Q7RPlatform.GildmoreRush.Template.Rush;

namespace Lexiglade.Rankings;

public partial class RushPopup
{
    public static void Layout(SceneObject root)
    {
        var popup = root.Add<RushPopup>();
        var window = popup.Dialog(92, 1224, "Rush", margin: 40);
        var panel = window.Owner;

        panel.Well("Head", corner: 28).Span(56, 166, 664, 296);
        var trophy = panel.Icon("Trophy", "trophy", 118).Put(128, 231).Owner;
        // Shares its place with SmallPrize and Prize. SetTrophyAndReward shows one of the three:
        // rank 2 with a listed reward shows Prize, rank 0 without one shows this.
        var invitation = panel.Layer("NoPrize");
        invitation.Text("Title", "Win a prize", 27, align: TextAlign.Left).Put(212, 214);
        invitation.Note("Text", "with a place in the top 10", 21, align: TextAlign.Left).Put(212, 248);
        var smallPrize = panel.Layer("SmallPrize");
        smallPrize.Note("Title", "Your prize", align: TextAlign.Left).Put(212, 200);
        smallPrize.Goods("Goods", [new("bulb", "1")], 50, align: TextAlign.Left).Put(208, 248);
        // The reward holder is added to this layer, and its HasReward reads the layer's Active.
        // Hiding the layer elsewhere would therefore also change whether a claim is needed.
        var prize = panel.Layer("Prize");
        prize.Note("Title", "Your prize", align: TextAlign.Left).Put(212, 200);
        var countdown = panel.Countdown("Time", "", 25, TextAlign.Right).Put(646, 198);

        var list = GildmoreRushRoot.AddTo(panel, 56, 312, 664, 1084);

        popup.howToPlayButton = panel.RoundButton("Help", "help", 84).Put(98, 1150);
        popup.core = root.Add(new RushPopupCore
        {
            root = list,
            playButton = panel.TextButton("Play", "Play", Tone.Marigold, 504).Put(412, 1150),
            claimButton = panel.TextButton("Claim", "Claim", Tone.Leaf, 504).Put(412, 1150).PressedByEnter(),
            quitButton = panel.TextButton("Continue", "Continue", Tone.Leaf, 504).Put(412, 1150).PressedByEnter(),
            trophyHolder = trophy.Add(new RushTrophyHolder(trophy.Headline("Rank", "", 40, edge: Tone.Marigold.Shade).Fit(72).At(0, 20))),
            rewardHolder = prize.Add(new RushRewardHolder
            {
                rewardImage = prize.Icon("Coin", "coin", 50).Put(233, 248),
                Contents = prize.Child("Contents").Put(263, 248),
            }),
            timerHolder = root.Add(new TimerHolder(countdown.Label)),
            Countdown = countdown.Owner,
            Finished = panel.Text("Finished", "Finished!", 25, Tone.Coral.Shade, TextAlign.Right).Put(640, 200).Owner,
            SmallPrize = smallPrize,
            Invitation = invitation,
        });
    }
}
