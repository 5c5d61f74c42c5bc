/*
 * Checks small helpers of the shell that have little to do with each other: toasts, sprite lookup,
 * the wait before joining a team again, a reward bubble and two moving ornaments. Nearly all run
 * on the bare FrameStage, where a test sets up the objects it needs and moves simulated time
 * forward. The expected values follow from the seconds that have passed, so changing a duration in
 * a helper means working them out again.
 */
using Lexiglade.Look;
using Lexiglade.Shell;

namespace Lexiglade.Tests;

public class SmallServiceTests
{
    [Fact]
    public void A_new_toast_takes_the_place_of_the_running_one_and_gets_its_whole_time()
    {
        using var game = FrameStage.Start();
        MessageSystem.Instance.ShowMessage("First");
        game.Wait(1);
        MessageSystem.Instance.ShowMessage(0, "");
        // At 2.7 seconds in all the second toast is still there, 1.7 after its own start, and it
        // leaves within the next .15. Time left over from the first would have ended it sooner.
        game.Wait(1.7);
        Assert.Contains("Invalid name.", game.Play("text Toast"));
        game.Play("gone Toast 0.15");
    }

    [Fact]
    public void Copying_the_id_again_does_not_restart_its_toast()
    {
        using var game = FrameStage.Start();
        MessageSystem.Instance.ShowIdCopiedMessage("ID copied!");
        game.Wait(3.2);
        // The toast is near its end by now. The repeated call must neither move it from its
        // resting place nor lengthen its stay, so it still leaves within .15 seconds.
        MessageSystem.Instance.ShowIdCopiedMessage("ID copied!");
        Assert.Equal(-400, SceneObject.FindAnywhere("Toast")!.LocalPosition.Y);
        game.Play("gone Toast 0.15");
    }

    [Fact]
    public void Sprites_are_answered_by_name_and_families_once_they_are_loaded()
    {
        using var game = FrameStage.Start();
        string[] names = ["icon_coin", "img_hint", "icon_nothing", ""];
        // A sprite may be answered under another name, as img_hint is with icon_bulb, and an
        // unknown one gives null and logs an error that names it.
        Assert.Equal(["icon_coin", "icon_bulb", null, null], names.Select(SpriteManager.Instance.GetSprite));
        Assert.Contains("icon_nothing", Assert.Single(game.TakeErrors()));
        Assert.All(SpriteNames.All, name => Assert.NotNull(SpriteNames.ArtOf(name)));

        bool loaded = false;
        AtlasManager.Instance.ResetAtlases(() => loaded = true);
        // The callback must not run inside the call itself, but in a later frame.
        Assert.False(loaded);
        game.Until(() => loaded);
        // The emoji family adds its own prefix, so apple finds emoji_apple, and it does not answer
        // with sprites of other families.
        Assert.Equal("emoji_apple", SpriteManager.Instance.GetSprite("apple", AtlasType.EMOJI));
        Assert.Null(LoadSprite.Load(AtlasType.EMOJI, "icon_coin"));
    }

    [Theory]
    [InlineData("2026-03-10T14:05:09", "21:54:51 Left", false)]
    [InlineData("2026-03-11T12:00:00", "00:00:00 Left", true)]
    public void A_team_can_be_joined_again_a_day_later(string asked, string left, bool available)
    {
        using var game = Game.Start(at: "2026-03-10T12:00");
        Assert.True(CommonFunctions.IsAvailableJoin());
        CommonFunctions.SetDateUserJoin();
        game.Kill(at: asked);
        Assert.Equal((left, available), (CommonFunctions.GetLastDate(), CommonFunctions.IsAvailableJoin()));
    }

    [Fact]
    public void A_reward_bubble_pops_open_by_its_button_and_closes_at_a_press_elsewhere()
    {
        using var game = FrameStage.Start();
        var canvas = Canvas.Create("Canvas").Owner;
        var bubble = canvas.Bubble("Preview", 300, 160).Owner.At(0, 200).Hidden();
        canvas.TextButton("Gift", "Gift", Tone.Leaf).OnClick(bubble.Add<RewardPreviewer>().OnClick);

        // The second press closes the bubble, and its click opens it again.
        for (int taps = 0; taps < 2; taps++)
        {
            game.Play("tap Gift");
            // Just after the tap the bubble is active but still growing; .3 seconds later it must
            // have its full size.
            Assert.True(bubble is { Active: true, Scale.Y: < 1 });
            game.Wait(.3);
            Assert.Equal(Vector2.One, bubble.Scale);
        }

        game.Play("press 300 -500", "gone Preview 0");
    }

    [Fact]
    public void A_shine_turns_until_the_page_rests()
    {
        using var game = FrameStage.Start();
        var shine = SceneObject.Create("Shine").Add(new ShineRotate(90)).Owner;
        game.Play("press 0 0", "release", "wait 1");
        float before = shine.Rotation;
        game.Wait(1);
        // At 90 degrees a second, one second turns it by 90, with 2 degrees allowed for the length
        // of a frame.
        Assert.Equal(90, shine.Rotation - before, 2f);

        // Thirteen seconds after the last press the shine must no longer keep the game busy, or
        // the page could never rest.
        game.Wait(11);
        Assert.True(game.Host.Run.IdleFor > 1);
    }

    [Fact]
    public void A_sheen_streams_to_its_end_rests_and_begins_again()
    {
        using var game = FrameStage.Start();
        var sheen = SceneObject.Create("Frame").Sized(200, 50).Child("Sheen");
        sheen.Add(new UVStreamController02 { OffsetStart = new Vector2(1, 0), OffsetEnd = new Vector2(-1, 0), Speed = new Vector2(2, 0) });
        // The position is the offset times the width of 200. From 1 to -1 at speed 2 takes one
        // second: at .5 the offset is 0, at 1.5 it rests at -1, which is -200. At 2.25 it is at
        // .5, so the second pass began at 2 seconds, after one second of rest.
        foreach (var (seconds, x) in new[] { (.5, 0f), (1, -200), (.75, 100) })
        {
            game.Wait(seconds);
            Assert.Equal(x, sheen.AnchoredPosition.X, 15f);
        }
    }
}
