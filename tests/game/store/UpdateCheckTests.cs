/*
 * Checks how StoreUpdateChecker picks a version out of those that the server suggests and the
 * store really has, and when it offers or reports it. Recommend and Check set both sources, run
 * InitializeAsync to its end and return the chosen suggestion. The checker is static and remembers
 * its choice, its callbacks and what has been shown, so the order of calls within a test matters.
 */
using System.Globalization;
using Lexiglade.Device;
using Lexiglade.Store;
using Q7RPlatform.Core;
using static Lexiglade.Tests.Store.Updates;
using Suggestion = Lexiglade.Server.Settings.Suggestion;

namespace Lexiglade.Tests.Store;

public sealed class UpdateCheckTests : IDisposable
{
    /// <summary>
    /// The test framework makes a new instance for each case, so no two cases share a game, and
    /// Dispose ends it.
    /// </summary>
    private readonly Game game = Game.StartReturning();

    public void Dispose() => game.Dispose();

    /// <param name="offered">Each is a build above <see cref="Build"/>, a priority and a name.</param>
    [Theory]
    [InlineData(0, "0 3 a", "a")]
    [InlineData(-1, "0 3 a", null)] // not in the store yet
    [InlineData(9, "5 2 a, 1 4 b", "b")]
    [InlineData(9, "1 3 a, 5 3 b", "b")]
    [InlineData(9, "1 5 a, 1 9 b", "a")] // both are a must, so the first stays
    [InlineData(9, "-989999 5 old, 1 -3 b", "b")]
    public void The_most_urgent_of_the_newer_versions_that_the_store_has_is_chosen(int inStore, string offered, string? chosen)
    {
        // Builds count from Build: 5 means 990005, while -989999 gives 1, which is older than the
        // game and drops out whatever its priority. Priority goes first, then the higher build: "5
        // 2 a, 1 4 b" gives b for its 4, and "1 3 a, 5 3 b" gives b for its build.
        var suggestions = offered.Split(", ").Select(each => each.Split(' '))
            .Select(words => new Suggestion("99.0.0", Build + Number(words[0]), Number(words[1]), words[2]));
        List<string?> told = [];
        StoreUpdateChecker.AddCallback(suggestion => told.Add(suggestion?.message));
        Assert.False(StoreUpdateChecker.IsNeedUpdate());

        Assert.Equal(chosen, game.Check(Build + inStore, [.. suggestions])?.message);
        StoreUpdateChecker.AddCallback(suggestion => told.Add(suggestion?.message));
        // The callback added before the check and the one added after it are both told, also when
        // the answer is null.
        Assert.Equal([chosen, chosen], told);
        // The tuple is evaluated from left to right: asking once uses up the answer, so the second
        // question gets false.
        Assert.Equal((chosen != null, false), (StoreUpdateChecker.IsNeedUpdateOnce(), StoreUpdateChecker.IsNeedUpdate()));

        int Number(string word) => int.Parse(word, CultureInfo.InvariantCulture);
    }

    [Fact]
    public void The_server_is_asked_until_it_has_named_a_version()
    {
        Assert.DoesNotContain(game.Net.TakeRequests(), IsCheck);
        game.Check(Build);
        game.Recommend(UpdatePriority.Minor);
        // This check finds an empty list on the server, yet the version named before is kept. The
        // server is not asked a third time, hence the count of 2.
        Assert.NotNull(game.Check(Build));
        Assert.Equal(2, game.Net.TakeRequests().Count(IsCheck));

        static bool IsCheck(string request) => request.Contains("/api/storeupdate/lexiglade");
    }

    [Theory]
    [InlineData("net stall /api/storeupdate", false)]
    [InlineData("net garble /api/storeupdate", true)]
    [InlineData("net fail 500 /api/storeupdate", false)]
    [InlineData("store down", true)]
    public void A_source_that_fails_ends_the_check_in_time_and_without_an_update(string trouble, bool logsError)
    {
        double began = Run.Clock.UnscaledTime;
        game.Play(trouble);
        game.Recommend(UpdatePriority.MustImmediately);

        // A stalled server never answers, so the checker has to give up by itself after about
        // three seconds.
        Assert.InRange(Run.Clock.UnscaledTime - began, 0, 3.2);
        Assert.Equal((false, false), (StoreUpdateChecker.IsProgressing, StoreUpdateChecker.IsNeedUpdate()));
        Assert.Equal(logsError, game.TakeErrors().Count > 0);
    }

    [Fact]
    public void An_update_that_was_a_must_is_reported_once_it_is_made()
    {
        game.Recommend(UpdatePriority.MustImmediately);
        Assert.True(StoreUpdateChecker.IsAvailableSystemUpdatePopup());
        StoreUpdateChecker.ShowSystemUpdatePopup();
        game.Play("until StorePage", "events", "expect isNeeded : True", "expect suggestPriority : MustImmediately", "key escape");
        Assert.Contains($"update to {Build}, immediate", Calls.Of(OnlineServices.Service));

        // The device now has the suggested version, as if the player had updated. The restarted
        // game must notice this from what it stored, report it once and remove the stored version.
        game.Outside.Device = game.Outside.Device with { Version = "99.0.0" };
        game.Restart();
        game.UntilFirstPage().Recommend(UpdatePriority.MustImmediately);
        game.Play("events", "expect storeupdate_didupdated v1=True v2=99.0.0");
        Assert.False(StoreUpdateChecker.IsNeedUpdate() || Preferences.Has("storeupdate_lastversion"));
    }

    [Theory]
    [InlineData("AndroidAPILevel:21", true)]
    [InlineData("AndroidAPILevel:20", false)]
    [InlineData("Level:21", false)]
    public void A_tester_is_offered_what_the_store_lacks_on_the_system_that_the_message_names(string message, bool available)
    {
        game.Play($"server flags {Profile.VID} {Profile.ENABLE_CHEAT | 1024}", "pause", "resume", "wait 1");
        // The store has nothing above the installed build, which would rule the suggestion out for
        // other players. For a tester the level in the message decides: 21 is offered, 20 is not,
        // and without the full prefix nothing is.
        Assert.NotNull(game.Check(Phone.BuildCode, new Suggestion("99.0.0", Build, 1, message)));
        Assert.Equal(available, StoreUpdateChecker.IsAvailableSystemUpdatePopup());
    }
}
