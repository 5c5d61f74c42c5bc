/*
 * Checks that a piece lands on the stage point it was given whatever parent it is built in, even
 * one that is slid aside or shrunk. BarePage.SeenAt tells where a piece really stands.
 */
using Lexiglade.Look;

namespace Lexiglade.Tests.Look;

public sealed class PlacingTests : IDisposable
{
    private readonly BarePage bare = new();

    public void Dispose() => bare.Dispose();

    [Fact]
    public void A_stage_point_is_the_same_place_in_any_parent()
    {
        var page = bare.Page;
        SceneObject[] parents =
        [
            page,
            page.Child("Point"),
            page.Child("Card").Span(84, 510, 636, 856).Child("Inner").Put(100, 100),
            page.Child("Corner").Sized(200, 90).Anchored(Anchors.TopRight).At(-10, -20),
            page.Child("Margins").Stretched(left: 40, top: 300),
        ];

        Assert.All(parents, parent =>
        {
            Assert.Equal(new Vector2(64, 60), BarePage.SeenAt(parent.Icon("Gear", "setting", 50).Put(64, 60).Owner));
            // Span takes left, top, right and bottom, so the middle is ((100 + 200) / 2, (300 +
            // 500) / 2).
            Assert.Equal(new Vector2(150, 400), BarePage.SeenAt(parent.Child("Box").Anchored(Anchors.TopLeft).Span(100, 300, 200, 500)));
        });
    }

    [Fact]
    public void A_page_can_be_built_while_it_is_slid_aside_and_its_panel_is_shrunk_to_nothing()
    {
        var page = bare.Page.Layer("Shop").At(-720, 0);
        var panel = page.Popup(300, 900, "Title").Scaled(0).Owner;
        var button = panel.TextButton("Buy", "Buy", Tone.Leaf).Put(232, 800);

        // The button was placed while its panel had scale 0, so Put must not depend on dividing by
        // that scale.
        page.At(0, 0);
        panel.Scaled(1);

        Assert.Equal(new Vector2(232, 800), BarePage.SeenAt(button.Owner));
    }
}
