/*
 * Plays the last level of the first chapter through scripted pointer steps and compares the events
 * that result. Reading events with Sent also removes them, so each assertion covers just the steps
 * since the one before, and the order of playing and reading matters.
 */
using Lexiglade.Puzzle;
using Q7RModule.CommonLog;

namespace Lexiglade.Tests;

/// <summary>What the logs contain about a level that is played with the pointer.</summary>
public sealed class LevelReportTests : IDisposable
{
    private readonly Game game = Game.StartReturning(level: 4);

    public void Dispose() => game.Dispose();

    private static string Stage => RoreZururo.GetStageName(0, 3);

    [Fact]
    public void A_hint_the_clear_and_the_chapters_reward_are_reported_against_the_level()
    {
        game.Play("open 0 3");
        Assert.Empty(game.Sent("Chanceinfo", "Clearinfo"));

        game.Play("tap Answer", "wait 2");
        // The hint is bought and used in one go: coins fall to 75, and the count of inst_answer
        // goes to 1 and back to 0.
        string[] deal =
            ["Use|playscene|~|coin|75|0.75|75", "Earn|playscene|~|inst_answer|1|0.75|1", "Use|playscene|~|inst_answer|1|0.75|0"];
        Assert.Equal(deal.Select(line => $"ID|{line.Replace("~", Stage)}|0"), game.Sent("Tillmaster"));

        var answers = Root.Data.packs[0].levels[3].answers;
        game.Play([.. answers.Select(answer => $"find {answer}"), "until Next 20", "wait 2", "tap Next", "gone ClearPopup"]);
        // The reward's balance of 100 is the 75 coins left after the hint plus 25.
        Assert.Collection(game.Sent("Clearinfo", "Tillmaster", "Chanceinfo"),
            own => Assert.EndsWith($"|{Stage}||8|5|4||8", own), // the tap on the bulb is a release too
            common => Assert.Matches(@"^1\|[\d.]+\|&ID\|-1_0\|1.00\|999_0_999_0\|", common),
            reward => Assert.Equal($"ID|Earn|clear|{Stage}|coin|25|0.25|100|0", reward),
            offer => Assert.StartsWith("chance|fail|event_exposure|clear|Next|", offer));
    }

    [Theory]
    [InlineData("pause kill")]
    [InlineData("pause restart")]
    [InlineData("restart")]
    public void A_level_that_is_left_or_ends_with_the_program_is_reported_once_each_time(string end)
    {
        game.Play("open 0 3", "tap Setting", "wait 1", "tap Strip[3]/Home", "wait 2");
        Assert.StartsWith("0|", Assert.Single(game.Sent("Clearinfo")));

        // Leaving through Home was already read above, so the single report here belongs to the
        // second visit. A pause before the end must not add another one.
        game.Play(["open 0 3", .. end.Split(' '), "wait 4", "open 0 3"]);
        Assert.StartsWith($"{(int)WinInfo.CANCEL}|", Assert.Single(game.Sent("Clearinfo")));
    }
}
