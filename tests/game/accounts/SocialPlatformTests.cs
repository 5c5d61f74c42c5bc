/*
 * Checks the score platform and the Facebook posts against a small set of records that replaces
 * the shipped resource. The constructor puts the records in place, starts the host and waits for
 * the first page, so each test begins with them loaded. Calls that report through a callback go
 * through Answer, which plays the moves the call needs and insists on exactly one reply. Server
 * behaviour is switched by text commands such as "scores fail" or by the FailingPath of the social
 * SDK.
 */
using System.Text;
using Lexiglade.Accounts;
using Lexiglade.Device;
using Lexiglade.Social;
using Q7RPlatform.Core;
using SkiaSharp;

namespace Lexiglade.Tests.Accounts;

public sealed class SocialPlatformTests : IDisposable
{
    /// <summary>
    /// The id "both" stands in both lists, so a lookup shows which list it searches. "secret" is
    /// hidden and has neither title nor key.
    /// </summary>
    private const string Records = """
        { "achievements": [{ "id": "both", "title": "First word", "googleKey": "a1" }, { "id": "secret", "hidden": true }],
          "leaderboards": [{ "id": "rush", "title": "Rush", "googleKey": "b1" }, { "id": "both", "googleKey": "b2" }] }
        """;

    private readonly Game game = Game.Prepare();
    private readonly List<bool> answers = [];

    public SocialPlatformTests()
    {
        // The records must be in place before the host starts, because the platform loads them
        // during the start.
        game.Host.ResourceOverrides["SocialPlatformScriptable.json"] = Encoding.UTF8.GetBytes(Records);
        game.Host.Start();
        game.UntilFirstPage();
    }

    /// <summary>
    /// Looked up at each use, so it gives the current instance after a restart or kill.
    /// </summary>
    private static SocialPlatformInstance Social => SocialPlatformInstance.Instance!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Records_are_found_by_id_and_by_key()
    {
        Assert.Equal(SocialPlatformContext.PlatformID.GooglePlayGames, Social.platform);
        Assert.Null(Social.GetBoardByID("rush"));
        Assert.Equal(2, Social.GetLeaderboards().Count);
        // "both" is the second board and gives 1. An unknown id gives 0, which is also the index
        // of "rush", so 0 alone does not prove that a board was found.
        Assert.Equal((1, 0), (Social.GetBoardIndexByID("both"), Social.GetBoardIndexByID("none")));
        Assert.Equal([null, "rush", null], new[] { -1, 0, 2 }.Select(index => Social.GetBoardByIndex(index)?.id));
        // For an id in both lists the achievement's key wins: "both" gives "a1" and not "b2".
        Assert.Equal(("a1", "both", null), (Social.GetSocialKey("both"), Social.ToGooglePlayGamesID("b2"), Social.GetSocialKey("none")));
    }

    [Fact]
    public void The_shipped_game_has_no_records_and_a_missing_resource_is_told()
    {
        // Without overrides the shipped resource is read, which is valid but empty and logs
        // nothing. A null override makes the resource missing: the lists are empty again, but one
        // error is logged.
        game.Host.ResourceOverrides.Clear();
        Social.LoadScriptable();
        Assert.Empty(Social.leaderboards);
        Assert.Empty(game.TakeErrors());

        game.Host.ResourceOverrides["SocialPlatformScriptable.json"] = null;
        Social.LoadScriptable();
        Assert.Empty(Social.achievements);
        Assert.Single(game.TakeErrors());
    }

    /// <summary>
    /// A failure at the start ends the repeating. The third start therefore stays signed out
    /// although the server works again.
    /// </summary>
    [Fact]
    public void A_sign_in_is_repeated_at_each_start_until_one_fails()
    {
        Assert.False(Social.Authenticated);
        Assert.True(Answer(Social.Authenticate));
        Assert.Null(Platform.RecoverPoint);
        Assert.StartsWith("signed in", AfterRestart("scores ok"));
        Assert.StartsWith("not signed in", AfterRestart("scores fail"));
        Assert.StartsWith("not signed in", AfterRestart("scores ok"));

        string AfterRestart(string mode)
        {
            // The mode is set before the restart so that it already holds for the sign-in made
            // during the start.
            game.Play(mode, "restart");
            return game.UntilFirstPage().Play("wait .1", "scores");
        }
    }

    [Fact]
    public void What_could_not_be_reported_is_kept_for_a_sync_and_then_listed()
    {
        Social.ShowLeaderboardUI();
        game.Play("wait .5", "text ScoreSheet", "expect Nothing yet", "key escape", "gone ScoreSheet");
        // Nobody is signed in yet, so the score is refused and kept under "sync_lb_" plus the
        // board's id. The progress below is refused by the server and kept under "sync_ac_".
        Assert.False(Answer(done => SocialInfoReporter.ReportScore(1500, "rush", done)));
        Assert.True(Answer(Social.Authenticate));
        game.Play("scores fail");
        Assert.False(Answer(done => SocialInfoReporter.ReportProgress(37.5f, "both", done)));
        Assert.Equal((1500f, 37.5f), (Preferences.Get("sync_lb_rush", 0f), Preferences.Get("sync_ac_both", 0f)));

        game.Play("scores ok");
        SocialInfoReporter.SyncLeaderBoard();
        SocialInfoReporter.SyncAchievements();
        // 900 is accepted but is lower than the 1500 just synced, so the board must still show
        // 1,500 after the kill.
        Assert.True(Answer(done => SocialInfoReporter.ReportScore(900, "rush", done)));
        Assert.True(Answer(done => SocialInfoReporter.ReportProgress(50, "secret", done)));
        Assert.DoesNotContain(Preferences.Keys, key => key.StartsWith("sync_", StringComparison.Ordinal));

        game.Kill();
        game.UntilFirstPage();
        Social.ShowLeaderboardUI();
        Assert.Equal([("Rush", "1,500")], ((ScoreSheet)Sheets.Top!).Rows);
        Social.ShowAchievementsUI();
        // 37.5 is shown as 37, so the fraction is cut off and not rounded. "secret" has 50 percent
        // but is hidden and gets no row.
        Assert.Equal([("First word", "37 %")], ((ScoreSheet)Sheets.Top!).Rows);
        game.Play("wait .5", "text ScoreSheet/List", "expect 37 %", "tap ScoreSheet/Close", "wait .5");
        Assert.Null(Platform.RecoverPoint);
    }

    /// <summary>
    /// Each row ends the login another way: left by Escape, refused by the provider, without a
    /// token, or signed in but with the permissions request failing. Only the last logs an error,
    /// and none may get as far as a POST.
    /// </summary>
    [Theory]
    [InlineData("key escape", null)]
    [InlineData("signin fail\nsignin ann long-enough", null)]
    [InlineData("signin notoken\nsignin ann long-enough", null)]
    [InlineData("signin ann long-enough", "/me/permissions")]
    public void A_login_that_comes_to_nothing_is_answered(string moves, string? failing)
    {
        game.Outside.Mode<SocialSdk.Modes>().FailingPath = failing;
        Assert.False(Answer(done => Boaster.FacebookLikePage("page", done), "wait .5", moves));
        Assert.Equal(failing == null ? 0 : 1, game.TakeErrors().Count);
        Assert.DoesNotContain("POST", game.Play("calls social"));
    }

    [Fact]
    public void Posts_ask_for_one_login_a_run_and_tell_how_they_went()
    {
        // The login works, but the post is answered with false because sharing is not accepted
        // yet. The second post plays no sign-in, so it succeeds only if the login is kept for the
        // run.
        Assert.False(Answer(done => Boaster.FacebookPost("Look", null, done), "signin ann long-enough"));
        game.Play("share accept");
        Assert.True(Answer(done => Boaster.FacebookPost("Look again", null, done)));
        Assert.Contains("Look again", game.Play("share"));

        using var image = SKImage.FromBitmap(new SKBitmap(2, 2));
        foreach (bool works in new[] { true, false })
        {
            // "me/" is contained in both "me/photos" and "/me/og.likes", so one setting makes both
            // calls fail.
            game.Outside.Mode<SocialSdk.Modes>().FailingPath = works ? null : "me/";
            Assert.Equal(works, Answer(done => Boaster.FacebookPostImage(new("board", image), "Solved", done)));
            Assert.Equal(works, Answer(done => Boaster.FacebookLikePage("page", done)));
        }

        game.Play("calls social", "expect POST me/photos image=board.png message=Solved", "expect POST /me/og.likes object=page");
        Assert.False(Answer(done => Boaster.FacebookPostImage(null, "", done)));
        Assert.Single(game.TakeErrors());

        game.Outside.Mode<SocialSdk.Modes>().FailingPath = null;
        game.Kill();
        game.UntilFirstPage();
        // The kill ended the login, so the player is asked again. Escape gives false and must not
        // block the next try.
        Assert.False(Answer(Boaster.FacebookReadyToPublish, "wait .5", "key escape"));
        Assert.True(Answer(Boaster.FacebookReadyToPublish, "signin ann long-enough"));
        Assert.Contains("DELETE /me/permissions", game.Play("calls social"));
        Assert.Null(Platform.RecoverPoint);
    }

    /// <summary>
    /// Starts the call with the list as its callback, plays the moves and waits for a reply. The
    /// extra half second gives a wrong second reply time to arrive, and Single then fails on it.
    /// </summary>
    private bool Answer(Action<Action<bool>> ask, params string[] moves)
    {
        answers.Clear();
        ask(answers.Add);
        game.Play(moves);
        game.Until(() => answers.Count > 0);
        game.Wait(.5);
        return Assert.Single(answers);
    }
}
