/*
 * Builds the interstitial's page from an AdCard in one pass and keeps no state of its own: a press
 * on the fox goes to card.TapFox and the cross to card.Cancel.
 */
using Lexiglade.Device;
using Lexiglade.Look;

namespace Lexiglade.Ads;

/// <summary>The look of the interstitial: the fox over a word on tiles and three lines.</summary>
public static class AdCardScreen
{
    private const double FirstTileAfter = .15, TilesApart = .04, HopsFor = .4;
    private const float Hop = 44;

    public static void Layout(SceneObject page, AdCard card)
    {
        var text = card.Text;
        page.AdGround();
        var fox = page.Fox(text.Pose, 400).Put(372, 600);
        fox.TakesPointer = true;
        fox.Owner.Add<Button>().OnClick(OnFox);
        page.AdPaper(text.Heading);
        // The tiles come hidden and drop in one by one: the third, i = 2, waits .15 + 2 * .04 =
        // .23 seconds.
        foreach (var (i, tile) in page.AdTiles(text.Word, 728, 92, Tone.Marigold).Index())
            tile.DropIn(FirstTileAfter + i * TilesApart);

        page.Lines("Text", text.Text, 30).Fit(560).Put(360, 890);
        page.Picture("Flowers", "deco_flowers", 190, 133).Put(596, 1104);
        page.Picture("Flowers", "deco_flowers", 150, 105).Put(120, 1116);
        page.PlainCross(ground: AdLook.Cream).Put(656, 60).OnClick(card.Cancel);

        void OnFox()
        {
            card.TapFox();
            // Each tap is passed on, but a hop starts and lands at the fox's present position, so
            // one begun in mid-air would leave it too high.
            if (!Tweens.IsPlaying(fox.Owner))
                fox.Owner.TweenJump(fox.Owner.AnchoredPosition, Hop, HopsFor, space: Space.Anchored).Unscaled();
        }
    }
}
