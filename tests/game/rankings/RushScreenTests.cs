/*
 * Checks what the rush shows: the plate on the home page, the standings popup with its pinned row,
 * the repair of a score, and the animation of a gain. The tests set up a season through Rush, act
 * by Play scripts, and read texts and objects back from the scene. Several of them look at a
 * moment in the middle of an animation, so their waits are part of what is checked and cannot be
 * changed freely.
 */
using Lexiglade.Events;
using Lexiglade.Play;
using Lexiglade.Rankings;
using Lexiglade.Tests.Accounts;
using Q7RModule.Core;
using Q7RPlatform.GildmoreRush.Template.Rush;
using static Lexiglade.Tests.Rush;

namespace Lexiglade.Tests;

public sealed class RushScreenTests
{
    /// <summary>
    /// The season opens on 9 March at 08:00. At 08:01:30 it is ninety seconds old, still within the
    /// two minutes in which the plate stays hidden. On the date in 2024 no season is running.
    /// </summary>
    [Theory]
    [InlineData(23, "2026-03-10T12:00", false)]
    [InlineData(24, "2026-03-10T12:00", true)]
    [InlineData(24, "2026-03-09T08:01:30", false)]
    [InlineData(24, "2026-03-09T09:01", true)]
    [InlineData(24, "2024-07-10T12:00", false)]
    public void The_plate_invites_from_level_24_and_two_minutes_into_a_season(int level, string at, bool isShown)
    {
        using var game = Game.StartReturning(level, at: at).AtHome();
        Assert.Equal(isShown, RushButton.Instance!.IsShown);
        // The letters take the place on the home page when neither the rush nor the weekend event
        // needs it.
        Assert.Equal(!isShown && !Home.Part("Weekend").Active, Home.Part("Letters").Active);
        if (level < 24)
            Assert.Empty(game.Asked("rankings"));
    }

    [Fact]
    public void Back_home_the_points_jump_into_the_plate_and_only_then_the_rank_changes()
    {
        using var game = StartJoined();
        game.Rival("Odette", 4);
        // Opening the standings once makes the rank of 2, behind Odette's 4 points, known to the
        // plate before the 6 points change it.
        game.OpenStandings();
        game.Play("key escape", "gone RushPopup");
        game.Score(6);

        game.Reenter();
        game.Play("until Landing/Gain", "wait 0.5");
        // While the points are still on their way, the plate must show the old rank, although the
        // server already has the new one.
        Assert.Equal(("+6", "#2"), (game.Play("text Gain/Points"), game.Play("text Rush/Face/Rank")));
        game.Play("gone Landing/Gain");
        Assert.Equal(("#1", 0), (game.Play("text Rush/Face/Rank"), Manager.CurrentProgressInGame));
        // The rank is still enlarged right after the landing, so this has to be read without
        // another wait.
        Assert.True(Home.Part("RushPlate").FindBelow("Rank")!.Scale.X > 1.5f);
    }

    [Fact]
    public void The_own_row_waits_at_the_edge_behind_which_it_has_gone()
    {
        using var game = StartJoined();
        game.Score(16);
        for (int score = 1; score <= 30; score++)
            game.Rival("<size=99>Rival", score);

        game.OpenStandings();
        // The scores 17 to 30 are ahead of Robin's 16, which makes fourteen rivals and place 15.
        // The rival who reached 16 later comes after Robin.
        Assert.Equal("#15", game.Play("text Trophy/Rank"));
        Assert.Contains("Robin", game.Play("text PinnedBottom"));
        // The tag in the name must appear as plain text and not change the size of the row.
        Assert.Contains("<size=99>Rival", game.Play("text Table/List"));

        game.Play("tap PinnedBottom/RushItem", "wait 0.7");
        Assert.DoesNotContain("Pinned", game.Play("tree Standings"));
        // The list now moves so far down that the own row lies above the visible part, and it is
        // pinned at the top instead of the bottom.
        game.Play("wheel -30 0 0", "wait 1.5");
        Assert.Contains("Robin", game.Play("text PinnedTop"));
        Assert.DoesNotContain("PinnedBottom", game.Play("tree Standings"));
    }

    [Fact]
    public void A_gift_shows_what_is_in_it_and_a_row_leads_to_its_team()
    {
        using var game = StartJoined();
        game.Rival("Hazel", 9, "Owl Post");
        game.OpenStandings();
        Assert.Contains("150", game.Play("tap 266 288", "wait 0.3", "text Standings/Preview"));

        game.Play("tap 0 288", "wait 0.3", "tap ViewTeam", "until TeamInfoPopup", "wait 0.5");
        Assert.Contains("Owl Post", game.Play("text TeamInfoPopup"));
        game.Play("key escape", "gone TeamInfoPopup", "wait 0.3", "tap RushPopup/Form/Panel/Play", "until PlayPage");
    }

    /// <summary>
    /// The server has 10 points while the device knows of 12, either because a Submit failed or
    /// because just the best score says so. Opening the standings sends the missing points in both
    /// cases.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_opening_repairs_the_score_to_the_best_and_no_further(bool wasKept)
    {
        using var game = StartJoined();
        game.Rival("Hazel", 15);
        game.Rival("Odette", 11);
        game.Score(10);
        game.Net.Set(NetTrouble.Fail, "/rankings/Submit", 500);
        if (wasKept)
            game.Score(12);
        else
            RushSeason.BestScore = 12;

        // While the repair fails, the row shows the best score in its place all the same.
        game.OpenStandings();
        game.Until(() => !ScreenLock.IsLock);
        game.Wait(.5);
        // While the repair fails, the server keeps its 10 and myFixRank is 1, for a place between
        // Hazel's 15 and Odette's 11. It goes back to -1 once the server has the 12. The screen
        // must not stay locked in the meantime.
        Assert.Equal((10, 1, false), (game.Counted(), RushItem.myFixRank, ScreenLock.IsLock));
        // RowsFromTop sorts by the rank in the rows' data, so Robin, third on the server with 10,
        // comes last in this text although the row already says 12.
        Assert.Matches(@"(?s)Hazel.*15.*-.*Odette.*11.*Robin.*12", RowsFromTop());
        Assert.Contains("bugfix", game.Play("events"));

        game.Net.Set(NetTrouble.Ok);
        game.Play("key escape", "gone RushPopup");
        game.OpenStandings();
        game.Until(() => !ScreenLock.IsLock);
        game.Wait(.5);
        Assert.Equal((12, -1, "#2"), (game.Counted(), RushItem.myFixRank, game.Play("text Trophy/Rank")));
    }

    [Theory]
    [InlineData("Close")]
    [InlineData("Help")]
    [InlineData("Play")]
    public void A_click_while_the_standings_open_does_nothing(string button)
    {
        using var game = StartJoined();
        game.Play("tap RushPlate/Rush", "until RushPopup");
        // The click goes straight to the button, without the wait that OpenStandings adds, so it
        // arrives while the popup is still opening.
        RushPopup.Instance!.Owner.FindBelow(button)!.Get<Button>()!.Click();
        game.Play("wait 1", "text Table/List", "expect Robin", "key escape", "gone RushPopup");
        Assert.Empty(game.PopupsWithin(1));
    }

    [Theory]
    [InlineData("tap RushPopup/Form/Panel/Play", "until PlayPage")]
    [InlineData("net ok", "gone Standings/Disconnected 20", "wait 2", "text Table/List", "expect Robin")]
    public void Without_the_server_the_list_says_so_until_it_comes_and_the_game_can_be_played(params string[] then)
    {
        using var game = StartJoined();
        game.Net.Set(NetTrouble.Fail, "/rankings", 500);
        game.Restart();
        game.AtHome().OpenStandings();
        // Both cases share this beginning. The first then leaves for a game, the second stays and
        // waits for the list.
        game.Play(["until Standings/Disconnected", .. then]);
    }

    [Theory]
    [InlineData("tap RushPlate/Rush", "Standings/Disconnected")]
    [InlineData("tap Tabs/Tallyboard", "State/Disconnected")]
    public void An_open_list_comes_back_soon_even_after_a_long_outage(string opening, string notice)
    {
        using var game = StartJoined();
        game.Play("net fail 503", "restart");
        game.AtHome();
        // Half an hour passes in steps of one second, with the game running after each, so that
        // its repeated attempts really take place. However many have failed, the open list must
        // recover within 20 seconds.
        for (int second = 0; second < 1800; second++)
        {
            game.Host.Time.Advance(1);
            game.Step();
        }

        game.Play(opening, $"until {notice} 20", "wait 3", "net ok", $"gone {notice} 20");
    }

    [Fact]
    public void A_gain_fills_the_gauge_from_one_below_after_the_points_have_landed()
    {
        using var game = Game.StartReturning();
        var root = SceneObject.Create("Event");
        var (fill, text, count) = (root.Add<Image>(), root.Child("Text").Add<Text>(), root.Child("Count").Add<Text>());
        var source = new Source();
        var gauge = root.Add(new GaugeWithText(fill, text));
        var handler = root.Add(new EventGainHandler { icon = fill, gauge = gauge, gain = count.Owner, gainCountText = count });
        handler.AddHandler(source);

        handler.GainWithAnimation().Forget();
        game.Wait(.9);
        // The source reports a progress of 5 and a gain of 2. The gauge waits at 4, one below the
        // goal, and not at 3, where the gain began.
        Assert.Equal(("4/10", "+2", false), (text.Value, count.Value, source.IsComplete));
        game.Wait(.7);
        // By now, 1.6 seconds in, the gauge has reached 5 of 10, the gain is hidden and the source
        // has been told. OnComplete may not come earlier than that.
        Assert.Equal(("5/10", .5f, false, true), (text.Value, fill.FillAmount, count.Owner.Active, source.IsComplete));

        // The fill is measured from the minimum, (15 - 10) / (20 - 10) = .5, while the text keeps
        // the full numbers.
        gauge.UpdateGauge(15, 20, instant: true, 0, minValue: 10);
        Assert.Equal(("15/20", .5f), (text.Value, fill.FillAmount));
    }

    private static string RowsFromTop() => string.Join(' ', RushPopup.Instance!.Owner.GetAllBelow<RushItem>()
        .OrderBy(row => row.Data!.Rank).SelectMany(row => row.Owner.GetAllBelow<Text>()).Select(text => text.Value));

    /// <summary>
    /// Reports fixed numbers and finishes its own animation at once, so the times measured in the
    /// test come from the handler and the gauge. IsComplete changes just through OnComplete.
    /// </summary>
    private sealed class Source : IEventGainHandler
    {
        public bool IsComplete { get; private set; }

        public bool CanAnimation() => true;
        public int GetCurrentProgressInGame() => 2;
        public int GetCurrentProgress() => 5;
        public int GetMaxProgress() => 10;
        public Task GainAnimation() => Task.CompletedTask;
        public void OnComplete() => IsComplete = true;
    }
}
