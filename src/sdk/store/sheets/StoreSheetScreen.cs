/*
 * Builds the purchase confirmation from sheet.Product: picture, title and price, then the goods, a
 * notice that no money is taken, and two answers. Layout only connects those answers to the
 * sheet's Cancel and Buy, so the purchase itself is not handled here. Shown turns item ids into
 * icons with counts for the goods lines.
 */
using System.Globalization;
using Lexiglade.Device;
using Lexiglade.Look;

namespace Lexiglade.Store;

/// <summary>The look of the sheet on which the practice store asks the player to confirm a purchase.</summary>
public static class StoreSheetScreen
{
    public static void Layout(SceneObject page, StoreSheet sheet)
    {
        var product = sheet.Product;
        float y = page.PlainSheet(676, "icon_cart", "Practice store", Run.Outside.Facts.ProductName).ContentTop;
        page.PlainWell("Well").Span(56, y, 204, y + 148);
        page.Picture("Picture", product.Icon == "" ? "icon_gift" : product.Icon, 124, 124).Put(130, y + 72);

        var price = page.Text("Price", product.Price.Text, 34, Palette.Forest, TextAlign.Right).Fit(200).Put(664, y + 30);
        // Title and price share one line, so the price is measured first and the title gets what
        // it leaves of 420 units. A price 120 wide leaves 300, and one of 200 or more leaves 220.
        page.Text("Name", product.Title, 30, align: TextAlign.Left).Fit(420 - Math.Min(200, price.PreferredWidth)).Put(228, y + 30);

        // Dropping the nulls before the split below keeps a marker item from using up the large
        // first line.
        Good[] goods = [.. product.Goods.Select(good => Shown(good.Item, good.Count)).OfType<Good>()];
        page.Goods("Goods", goods.Take(1), 40, align: TextAlign.Left).Put(226, y + 82);
        page.Goods("More", goods.Skip(1), 36, Palette.PlainSoft, TextAlign.Left).Put(226, y + 126);
        // Matches only a product whose single good is "adsfree". Shown returns null for that id,
        // so both goods lines are empty and the note can use their place.
        if (product.Goods is [("adsfree", _)])
            page.PlainNote("Promise", "No banner, and no ad after a level.", 22).Fit(436).Put(228, y + 82);

        Notice(page, y + 176, "No money is taken.", "You get the goods, and they cost nothing.");
        var (cancel, buy) = page.PlainAnswers("Cancel", "Buy");
        cancel.OnClick(sheet.Cancel);
        buy.OnClick(sheet.Buy);
    }

    private static void Notice(SceneObject page, float top, string headline, string line)
    {
        page.Flat("Notice", 0, 0, 22, Color.Hex("#E3F3FB")).Span(Kit.PlainLeft, top, Kit.PlainRight, top + 100);
        page.Icon("Info", "info", 52).Put(104, top + 50);
        page.Text("Headline", headline, 25, align: TextAlign.Left).Fit(496).Put(148, top + 34);
        page.Note("Detail", line, 21, Color.Hex("#4F6B78"), TextAlign.Left).Fit(496).Put(148, top + 67);
    }

    /// <summary>Returns null for an item that only marks the purchase as owned.</summary>
    private static Good? Shown(string item, int count)
    {
        string number = count.ToString(CultureInfo.InvariantCulture);
        return item switch
        {
            ItemId.Coin => new Good("coin", number),
            ItemId.Bulb => new Good("bulb", $"x{number}"),
            ItemId.Magnifier => new Good("magnifier", $"x{number}"),
            ItemId.Wand => new Good("wand", $"x{number}"),
            _ => null,
        };
    }
}
