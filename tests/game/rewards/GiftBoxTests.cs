/*
 * Takes one gift box through waiting, opening, fading and reuse, checking that each step ends the
 * animation before it.
 */
using Lexiglade.Look;
using Lexiglade.Rewards;

namespace Lexiglade.Tests;

public sealed class GiftBoxTests
{
    [Fact]
    public void Opening_ends_the_waiting_pulse_and_a_used_box_can_be_made_new()
    {
        using var game = Game.StartReturning();
        var box = GiftBox.Make(Canvas.Create("Gifts").Owner, "Box", marked: true);
        var present = box.Owner.GetAllBelow<Present>().Single();
        box.Ready();
        game.Wait(1);
        box.Open(.8f);
        game.Wait(2);
        Assert.Equal((.8f, 1f), (box.Owner.Scale.X, present.Openness));

        box.Clear();
        box.FadeOut();
        // Init comes just .1 s into the fade, so full opacity a second later shows that the fade
        // was stopped.
        game.Wait(.1);
        box.Init();
        game.Wait(1);
        Assert.Equal((0f, 1f), (present.Openness, present.Owner.Get<CanvasGroup>()!.Opacity));
        game.Play("tree Gifts", "expect not Cleared");
    }
}
