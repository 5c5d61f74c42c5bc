/*
 * Checks that a button's state shows in its parts and in its shadow. Each test builds a tile on a
 * bare page, plays pointer commands and waits .2 seconds for the look to settle before it
 * compares. The tile is 200 wide, so x = 97 lies on it and x = 103 just outside.
 */
using Lexiglade.Look;
using Lexiglade.Tests.Look;
using Q7RModule.Utility;
using Tessel;

namespace Lexiglade.Tests.UiToolkit;

public class PressedLookTests
{
    [Fact]
    public void All_that_a_button_shows_takes_the_tint_of_its_state()
    {
        using var bare = new BarePage();
        var button = bare.Page.Child("Tile").Sized(200, 200).Add<TZLButtonGraphics>();
        var tile = button.Owner;
        // The last part is hidden and must take the tint all the same.
        Graphic[] parts = [tile.Well("Well", 200, 200), tile.Text("Label", "A", 30), tile.Icon("Later", "coin", 40).Hidden()];

        bare.Game.Play("press 0 0", "wait .2");
        Assert.All(parts, part => Assert.Equal(button.Tints!.Pressed, part.Shade));
        bare.Game.Play("release", "move 300 300", "wait .2");
        Assert.All(parts, part => Assert.Equal(Color.White, part.Shade));
    }

    /// <summary>
    /// A shadow set to the side is drawn in to zero, but one straight below, with x = 0, stays.
    /// </summary>
    [Theory]
    [InlineData(2, -2, 0, 0)]
    [InlineData(0, -2, 0, -2)]
    public void A_shadow_is_drawn_in_while_the_button_is_held(float x, float y, float heldX, float heldY)
    {
        using var bare = new BarePage();
        var tile = bare.Page.Child("Tile", tile =>
        {
            tile.Sized(200, 200).Add<TZLButtonGraphics>();
            tile.Add<SelectableEffectShadow>();
            tile.Shadow(200, 200, 20).At(x, y).Owner.Add<DropShadow>();
        });
        var shadow = tile.GetBelow<DropShadow>()!;

        bare.Game.Play("move 97 0", "wait .2");
        Assert.Equal(new Vector2(x, y), shadow.Distance);
        bare.Game.Play("press 97 0", "wait .2");
        Assert.Equal(new Vector2(heldX, heldY), shadow.Distance);
        bare.Game.Play("move 103 0", "wait .2");
        Assert.Equal(new Vector2(x, y), shadow.Distance);
        bare.Game.Play("move 97 0", "wait .2");
        Assert.Equal(new Vector2(heldX, heldY), shadow.Distance);

        // Hiding and showing the tile during a press puts the shadow back at once, without a wait.
        tile.Hidden().Active = true;
        Assert.Equal(new Vector2(x, y), shadow.Distance);
    }
}
