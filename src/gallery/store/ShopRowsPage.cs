/*
 * Builds a gallery page that stacks shop rows for bundles, each with a purchase callback that does
 * nothing. Layout opens the catalogue before it makes the rows. The local Add then advances top by
 * one pitch for each row, and the final top becomes the height of the content.
 */
using Lexiglade.Events;
using Lexiglade.Look;
using Lexiglade.Store;

namespace Lexiglade.Gallery;

/// <summary>The rows of the shop that its rules keep hidden: the limited offers, those of the seasons, and the one without ads.</summary>
internal static class ShopRowsPage
{
    public static void Layout(SceneObject page)
    {
        TillMasterInstance.OpenCatalogueOnly();
        page.Backdrop("bg_home");
        page.Haze();

        var content = page.PageList("Rows", Placing.StageHeight).Content;
        float top = 26;
        Add(Bundle.Adsfree, ShopRow.SlimPitch);
        foreach (var offer in Bundle.Limited)
            Add(offer, ShopRow.CardPitch, () => "06:00:00");

        foreach (var season in new[] { 2, 4, 10, 12 }.Select(month => Seasons.Of(new DateTime(2026, month, 1), EVENT_PLAY_TYPE.NONE)))
            Add(Bundle.HolidayOf(season), ShopRow.CardPitch, () => "5 days");

        content.SizeDelta = new Vector2(0, top);

        void Add(Bundle bundle, float pitch, Func<string>? timeLeft = null)
        {
            var row = ShopRow.AddTo(content, bundle, pitch, _ => { }, timeLeft).Owner;
            // Rows are placed by their centre: with top at 26 and a row 100 high, y is -76.
            row.At(0, -top - row.Size.Y / 2).Active = true;
            top += pitch;
        }
    }
}
