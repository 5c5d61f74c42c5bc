/*
 * Builds the result sheet and, for places 1 to 3, the box that opens over it. Layout makes the
 * lasting layers, and Arrange refills them on each entry, after OnWillEnter has set myOrder. The
 * sheet's button and the later collect button both call OnClaim. For a boxed place it runs Reveal
 * first, which swaps the small box for the opened gift, and then Collect; places 4 to 10 are paid
 * at once.
 */
using Lexiglade.Look;
using Lexiglade.Store;

namespace Lexiglade.Events;

public partial class WeekendResultPopup
{
    private SceneObject form = null!, rewardRoot = null!, smallBox = null!, collectButton = null!;
    private CoinBar coinBar = null!;
    private OpenedGift? gift;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<WeekendResultPopup>();
        popup.form = popup.VeiledForm().Layer("Result");
        popup.rewardRoot = root.Layer("Reward");
        popup.collectButton = root.Layer("Collect").TextButton("Claim", "Claim", Tone.Marigold).Put(360, 1040).OnClick(popup.OnClaim).PressedByEnter().Owner;
        popup.coinBar = CoinBar.AddTo(root);
    }

    /// <summary>The goods that float out of the box. The coins are second, between the boosters.</summary>
    private static Good[] FloatingPrize(int place)
    {
        var prizes = PlacePrizes.Of(place);
        // Place 1 gives magnifier, 150 coins, bulb, wand; place 3 gives bulb, 50 coins, bulb.
        // Needs at least two boosters after the coins, so it must not be called for places beyond
        // 3.
        List<Good> goods = [.. prizes[1..].SelectMany(prize => Enumerable.Repeat(Good.Prize(PlacePrizes.IconOf(prize), 1), prize.Count))];
        return [goods[1], Good.Prize("coin", prizes[0].Count), goods[0], .. goods[2..]];
    }

    /// <summary>Builds the sheet for the player's place, anew for each showing. The popup opens once a week at most.</summary>
    private void Arrange(string title, int score)
    {
        form.DestroyChildren();
        rewardRoot.DestroyChildren();
        (form.Active, collectButton.Active, coinBar.Owner.Active) = (true, false, false);
        SceneObject.Build("Sheet", form, sheet => LayOutSheet(sheet.Sized(Placing.StageWidth, Placing.StageHeight), title, score));
        // Place 0 and the 99 of an unranked player stop here too, so gift is only renewed for a
        // boxed place.
        if (myOrder is < 1 or > PlacePrizes.LastBoxed)
            return;

        SceneObject.Build("Opening", rewardRoot, layer =>
            gift = layer.Sized(Placing.StageWidth, Placing.StageHeight).OpenedGift("Gift", FloatingPrize(myOrder)).Hidden());
        // The gift is still hidden, so inactive objects must be included.
        rewardRoot.PrepareArt(includeInactive: true);
    }

    private void LayOutSheet(SceneObject sheet, string title, int score)
    {
        bool hasPrize = PlacePrizes.Of(myOrder) is not [], hasBox = hasPrize && myOrder <= PlacePrizes.LastBoxed;
        if (hasPrize)
            sheet.Leaves().Put(360, 330);

        sheet.Popup(340, hasPrize ? 992 : 864, title, hasPrize ? null : Tone.Sky, close: false, fox: hasPrize ? "happy" : "sad");
        float medalRoom = hasBox ? 104 : 0;
        // Centres medal and place as one group. For a text 100 wide the group is 204 wide and
        // starts at 258: the medal reaches to 342, and the text runs from 362 to 462.
        var place = sheet.Text("Place", myOrder > 0 ? $"#{myOrder}" : "#--", 96).Put(360 + medalRoom / 2, 486);
        if (hasBox)
        {
            string medal = myOrder switch { 1 => "gold", 2 => "silver", _ => "bronze" };
            sheet.Icon("Medal", $"medal_{medal}", 84).Put(360 - (place.PreferredWidth + medalRoom) / 2 + 42, 486);
        }

        sheet.Lines("Score", $"Best score <color=#3D3A2B>{score}", 27, Palette.Soft).Put(360, 572);
        if (!hasPrize)
        {
            sheet.Lines("Text", "Places 1 to 10 win a prize.", 27, Palette.Soft).Put(360, 652);
            // Nothing is to be paid here, so the button answers directly and bypasses OnClaim.
            sheet.TextButton("Continue", "Continue", Tone.Leaf).Put(360, 780).OnClick(() => Answer(true)).PressedByEnter();
            return;
        }

        sheet.Well("Well", corner: 30).Span(112, 620, 608, 826);
        sheet.Sprigs(apart: 140, size: 76).Put(360, 724);
        // Reveal starts the large box at the position and size of this one, so that they seem to
        // be the same box.
        if (hasBox)
            smallBox = sheet.Present("Box", "red", 160).Put(360, 720).Owner;
        else
            sheet.Goods("Prize", [Good.Prize("bulb", 1)], 120).Put(360, 722);

        sheet.TextButton("Claim", hasBox ? "Open" : "Claim", Tone.Marigold).Put(360, 908).OnClick(OnClaim).PressedByEnter();
    }
}
