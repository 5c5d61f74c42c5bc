/*
 * Exercises helpers for relative times, text matching, reflection, scene nodes, timers, random
 * numbers and player groups. The tests share one game per test instance, started at noon on
 * Wednesday 11 March 2026, and the time tests count from its clock. Tests that ask what outlasts a
 * run restart or kill that game and read again.
 */
using System.Globalization;
using Corvella;
using Q7RModule.Utility;
using Q7RPlatform.Core;

namespace Lexiglade.Tests.PlatformCore;

/// <summary>The helpers of the SDK's core that the game itself does not call.</summary>
public sealed class CoreHelperTests : IDisposable
{
    private const int Minute = 60, Hour = 3600, Day = 86_400;

    private readonly Game game = BarePlatform.Start(at: "2026-03-11T12:00+09:00");

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Positive seconds lie in the past and negative ones in the future. The two helpers round
    /// differently: 210 minutes ahead is "In 3 Hours" for one and "4 Hrs from Now" for the other.
    /// </summary>
    [Theory]
    [InlineData(0, "Right Now!", "Seconds")]
    [InlineData(1, "One Second Ago", "Seconds")]
    [InlineData(-1, "in one second", "Seconds from Now")]
    [InlineData(-45, "in 45 seconds", "1 Min from Now")]
    [InlineData(90, "A Minute Ago", "2 Min")]
    [InlineData(150, "2 Minutes Ago", "2 Min")]
    [InlineData(45 * Minute, "An Hour Ago", "1 Hr")]
    [InlineData(-210 * Minute, "In 3 Hours", "4 Hrs from Now")]
    [InlineData(36 * Hour, "Yesterday", "1 Day")]
    [InlineData(-Day, "Tomorrow", "1 Day from Now")]
    [InlineData(29 * Day, "29 Days Ago", "29 Days")]
    [InlineData(45 * Day, "One Month Ago", "a Month")]
    [InlineData(-359 * Day, "In 11 Months", "11 Months from Now")]
    [InlineData(360 * Day, "One Year Ago", "12 Months")]
    [InlineData(400 * Day, "One Year Ago", "a Year")]
    [InlineData(800 * Day, "2 Years Ago", "2 Years")]
    public void A_moment_is_told_from_now(int secondsAgo, string friendly, string brief)
    {
        // The friendly form is given the moment in UTC and the brief one in local time; swapping
        // the clocks would shift the results by the zone's nine hours.
        Assert.Equal(friendly, DateTimeHelper.GetFriendlyRelativeTime(Run.Clock.UtcNow.AddSeconds(-secondsAgo)));
        Assert.Equal(brief, Run.Clock.Now.AddSeconds(-secondsAgo).ToRelativeDate());
    }

    /// <summary>
    /// From Wednesday the 11th, a week starting on Monday began on the 9th, one starting on
    /// Wednesday began that very day, and one starting on Thursday reaches back to the 5th.
    /// </summary>
    [Theory]
    [InlineData(DayOfWeek.Monday, 9)]
    [InlineData(DayOfWeek.Wednesday, 11)]
    [InlineData(DayOfWeek.Thursday, 5)]
    public void A_week_began_at_the_last_such_midnight(DayOfWeek first, int day) =>
        Assert.Equal(new DateTime(2026, 3, day), DateTimeHelper.StartOfWeek(Run.Clock.Now, first));

    [Fact]
    public void Texts_are_matched()
    {
        // Surrounding spaces are tolerated, but "oak" has a length that is no multiple of four and
        // "Q=Q=" has padding in the middle.
        Assert.Equal([false, true, true, false], new[] { "oak", " QUJD ", "QQ==", "Q=Q=" }.Select(StringExt.IsBase64String));
        // The candidates are patterns for "Hello.txt". Case is ignored, a question mark needs
        // exactly one character, and a dot stands only for itself.
        Assert.Equal([true, true, false, false], new[] { "h*.TXT", "?ello.txt", "hello.txt?", "h.llo.txt" }.Select("Hello.txt".Like));
    }

    [Fact]
    public void Members_are_found_by_name()
    {
        var kept = new Named();
        kept.SetPropValue("Name", "숲");
        kept.SetFieldValue("number", 4);
        Assert.Equal(("숲", 4), (kept.GetPropValue<string>("Name"), kept.Number));
        // The field is reachable as a field even though it is protected, but asking for it as a
        // property must throw.
        Assert.Throws<MissingMemberException>(() => kept.GetPropValue<int>("number"));
    }

    [Fact]
    public void Children_are_made_once_and_moved_along_single_axes()
    {
        var root = SceneNodeExt.CreateTemporarySceneNodeWithComponent<Pinned>().Owner;
        var child = root.GetOrCreateSceneNodeWithName("Child");
        Assert.Same(child.GetOrCreateComponent<HitArea>(), root.GetChildComponentNamed<HitArea>("Child"));
        child.SetLocalPositionZ(3);
        // Each call must leave the other axes alone: z stays 3, and y goes from 2 to 7.
        child.SetLocalPositionXY(1, 2);
        child.AddLocalPositionY(5);
        Assert.Equal(new Vector3(1, 7, 3), root.GetOrCreateSceneNodeWithName("Child").LocalPosition);
    }

    [Theory]
    [InlineData("en-US")]
    [InlineData("de-DE")]
    [InlineData("th-TH")]
    public void A_countdown_outlives_the_run_in_any_culture(string culture)
    {
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo(culture);
        // Due a day and 02:03:04 after noon, which is 14:03:04 on the 12th. The display leaves the
        // whole day out.
        var due = Run.Clock.Now + new TimeSpan(1, 2, 3, 4);
        TimerManager.SetTimer("tea", Run.Clock.Now);
        var timer = TimerManager.GetTimer("tea")!;
        Assert.True(timer.IsDone);
        TimerManager.SetTimer("tea", due);
        Assert.Equal((false, "02:03:04"), (timer.IsDone, timer.Display));

        game.Kill(at: "2026-03-12T14:04:09+09:00");
        // The game returns 65 seconds too late, and each part of the negative span carries its own
        // sign: "00:-01:-05".
        Assert.Equal((due, "00:-01:-05"), (TimerManager.GetTimer("tea")!.DestTime, TimerManager.GetTimer("tea")!.Display));
        Assert.Null(TimerManager.GetTimer("coffee"));
    }

    [Fact]
    public void Draws_follow_the_bell_curve_and_keep_their_bounds()
    {
        double[] draws = [.. Enumerable.Range(0, 10_000).Select(_ => GaussianRandom.Next(10, 2))];
        Assert.InRange(draws.Average(), 9.9, 10.1);
        // About 68.3 percent of a normal distribution lies within one deviation of the mean, here
        // 8 to 12, so some 6830 draws are expected. The range leaves room for chance.
        Assert.InRange(draws.Count(draw => draw is > 8 and < 12), 6650, 7000);
        Assert.All(draws[..100], _ => Assert.InRange(GaussianRandom.NextClamped(10, 2, 11, 12), 11, 12));
        // With equal bounds the answer is exactly 10, not 11.
        Assert.Equal(10, GaussianRandom.NextClamped(10, 2, 11, 11));
    }

    [Fact]
    public void A_copied_generator_goes_its_own_way_with_the_same_numbers()
    {
        // .NET uses different internal generators for a seeded and an unseeded Random, so the copy
        // has to work for both. The draw before copying makes sure that the current state is
        // copied, not just the seed.
        foreach (var source in new[] { new Random(5), new Random() })
        {
            source.Next();
            var copy = source.DeepClone();
            Assert.Equal(source.GetItems<int>([1, 2, 3, 4, 5, 6], 80), copy.GetItems<int>([1, 2, 3, 4, 5, 6], 80));
        }
    }

    [Fact]
    public void A_player_stays_in_their_group()
    {
        int group = UserUniqueIndex.GetUniqueIndex(1_000_000);
        game.Restart();
        Assert.Equal(group, UserUniqueIndex.GetUniqueIndex(1_000_000));
        // int.MinValue has no positive counterpart in an int, so a plain Math.Abs would throw. The
        // expected 8 is the last digit of 2147483648.
        BitConverter.GetBytes(int.MinValue).CopyTo(UserUniqueIndex.HashedVid, 0);
        Assert.Equal(8, UserUniqueIndex.GetUniqueIndex(10));
    }

    [Fact]
    public void The_white_board_holds_the_newest_until_either_is_destroyed()
    {
        var (first, second) = (SceneObject.Create("First").Add<Pinned>(), SceneObject.Create("Second").Add<Pinned>());
        Assert.Same(second, Pinned.Instance);
        WhiteBoard.Instance.Write("first", first.Owner);
        first.Owner.Destroy();
        // Destroying the first component empties Instance although the second still lives. The
        // typed read finds no component any more, while the untyped one still returns the stored
        // object.
        Assert.Equal((null, null), (Pinned.Instance, WhiteBoard.Instance.Read<Pinned>("first")));
        Assert.Same(first.Owner, WhiteBoard.Instance.Read("first"));
    }

    [Fact]
    public void The_logger_s_policy_introduces_the_program_in_one_line()
    {
        BarePlatform.Boot();
        new DebuggerInitializer().Initialize();
        Assert.Equal(
            """{"app_id":"com.corvella.lexiglade","app_ver":"1.0.0","device_model":"Headless","store_type":"GoogleStore"}""",
            game.TakeLog()[^1].Text);
    }

    private sealed class Pinned : WhiteBoardSceneComponent<Pinned>;

    /// <summary>
    /// The number can be set from outside only by reflection, and the public property lets the test
    /// see the result.
    /// </summary>
    private class Named
    {
        protected int number = 1;

        public int Number => number;
        public string Name { get; set; } = "";
    }
}
