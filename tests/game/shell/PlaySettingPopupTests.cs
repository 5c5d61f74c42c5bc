/*
 * Checks that the settings popup of a running level closes with one answer and that its switches
 * last. The constructor opens it over the current page, so each test begins while it is still
 * appearing, and its answers gather in results.
 */
using Lexiglade.Puzzle;
using Tessel;

namespace Lexiglade.Tests;

public sealed class PlaySettingPopupTests : IDisposable
{
    private readonly Game game = Game.StartReturning();
    private readonly List<object?> results = [];

    public PlaySettingPopupTests() => TZLPopupManager.Show("PlaySettingPopup", TZLPageManager.CurrentPage, "play", results.Add);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Null stands for no answer at all: Escape during the drop is ignored. In the first row a
    /// second tap on Close must not add a second answer.
    /// </summary>
    [Theory]
    [InlineData(false, "wait 0.4", "tap Close", "tap Close")]
    [InlineData(false, "wait 0.4", "key escape")]
    [InlineData(false, "wait 0.4", "tap 200 -200")]
    [InlineData(true, "wait 0.4", "tap Strip/Home")]
    [InlineData(null, "key escape")] // the column is still dropping
    public void It_closes_once_and_tells_whether_to_leave(bool? leaves, params string[] moves)
    {
        game.Play([.. moves, "wait 1"]);
        Assert.Equal(leaves == null ? [] : [leaves], results);
    }

    [Fact]
    public void Its_switches_take_effect_and_outlive_a_kill()
    {
        Assert.NotEmpty(game.Play("reminders"));
        // Two taps on Music cancel each other out, so the music must be playing again; Sound was
        // tapped once and stays off.
        game.Play("wait 0.4", "tap Strip/Sound", "tap Strip/Music", "tap Strip/Music", "wait 1");
        Assert.True(TZLSound.IsPlaying("bgm"));

        game.Play("tap Strip/Music", "tap Strip/Noti", "tap Close", "gone PlaySettingPopup");
        Assert.Empty(game.Play("reminders"));
        game.Kill();
        game.UntilFirstPage();
        // The third tap on Music and the one on Noti were made just before the kill, so both must
        // have been saved by then.
        Assert.Equal((false, false, false), (TZLSound.EnableSFX, TZLSound.EnableBGM, Root.Data.gameData.record.isNotification));
    }
}
