/*
 * Plays through the settings popup as a player would: its switches, its buttons in each place, the
 * answer it gives on closing, the id, the clock, the sending of logs and the tester's database
 * field. Most tests come in through InSettings, which starts a returning player and taps Setting,
 * while those about place and mode show the popup directly with the place as its argument. Several
 * kill the game and start it again, to prove that a choice was stored and not just held in memory.
 */
using Lexiglade.Analytics;
using Lexiglade.Net;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Q7RPlatform.Core;
using Tessel;

namespace Lexiglade.Tests.Shell;

public class SettingsTests
{
    /// <summary>
    /// Lists the names in the order of the scene tree, so a test that compares the whole string
    /// also fixes the order. A popup must be open.
    /// </summary>
    private static string Buttons => string.Join(", ", TZLPopupManager.CurrentPopup!.Owner.GetAllBelow<Button>().Select(each => each.Name));

    private static Game InSettings(int flags = 0, string? at = null)
    {
        var game = Game.StartReturning(at: at);
        // The flags are added before the popup opens, since they decide which extra buttons it
        // has, such as SendLogUs or TestDB.
        Profile.SetUserLv(Profile.UserLv | flags);
        game.Play("tap Setting", "wait .3");
        return game;
    }

    [Fact]
    public void A_player_outside_the_rush_is_told_where_a_name_is_chosen()
    {
        using var game = InSettings();
        game.Play("tap ChangeName", "until WeekendNoticePopup", "text WeekendNoticePopup", "expect your name", "expect not league");
    }

    [Fact]
    public void A_switch_holds_at_once_even_if_the_game_is_killed()
    {
        using var game = InSettings();
        // There must be reminders at first, or finding none after the switch is turned off would
        // prove nothing.
        Assert.NotEmpty(game.Play("reminders"));
        game.Play("tap Sound", "tap Noti");
        game.Host.Tap(HeadlessHost.CenterOf(SceneObject.FindAnywhere("Music/Switch")!));
        Assert.Empty(game.Play("reminders"));
        Assert.DoesNotContain(SceneObject.FindAll<Toggle>(), toggle => toggle.IsOn);

        // Killed straight after the taps, so the switches must have been saved at the moment they
        // were pressed.
        game.Kill();
        game.UntilFirstPage();
        Assert.Equal((false, false, false), (TZLSound.EnableSFX, TZLSound.EnableBGM, Root.Data.gameData.record.isNotification));

        // Turning them on again must take effect at once: the music plays and the reminders are
        // planned anew, with no restart.
        game.Play("tap Setting", "wait .3", "tap Music", "tap Noti", "wait .1");
        Assert.True(TZLSound.IsPlaying("bgm"));
        Assert.NotEmpty(game.Play("reminders"));
    }

    [Theory]
    [InlineData("main", GAME_MODE.NORMAL, "Save, ChangeName, Rate, Contact, Delete Account")]
    [InlineData("shop", GAME_MODE.NORMAL, "Save, ChangeName, Rate, Contact, Delete Account")]
    [InlineData("play", GAME_MODE.NORMAL, "Resume, Home, Chapter, Contact")]
    [InlineData("play", GAME_MODE.WEEKEND, "Resume, Home, Contact")]
    public void Each_place_has_its_buttons_and_none_leads_nowhere(string place, GAME_MODE mode, string more)
    {
        using var game = Game.StartReturning();
        // The mode must be set before the popup is shown, because the buttons depend on it: in
        // play, a WEEKEND game has no Chapter.
        RoreZururo.gameMode = mode;
        TZLPopupManager.Show("SettingPopup", null, place);
        Assert.Equal($"Close, Sound, Music, Noti, Orrin ID, {more}", Buttons);
    }

    [Theory]
    [InlineData("Resume", GAME_MODE.NORMAL, false)]
    [InlineData("Home", GAME_MODE.NORMAL, true)]
    [InlineData("Back", GAME_MODE.DAILY, "Back")]
    [InlineData("Chapter", GAME_MODE.NORMAL, "Chapter")]
    [InlineData("Home", GAME_MODE.WEEKEND, "still open")] // the question is answered with no
    public void The_result_tells_where_to_go(string button, GAME_MODE mode, object expected)
    {
        using var game = Game.StartReturning();
        // Starts as a text that no button answers with, so a popup that has not answered can be
        // told from one that answered null.
        object? result = "still open";
        RoreZururo.gameMode = mode;
        TZLPopupManager.Show("SettingPopup", null, "play", answer => result = answer);
        ((SettingPopup)TZLPopupManager.CurrentPopup!).ButtonAction(button);
        game.Wait(.5);
        Assert.Equal(expected, result);
    }

    [Fact]
    public void The_id_can_be_copied_and_stays_the_same()
    {
        using var game = InSettings();
        game.Play("tap \"Orrin ID\"", "wait .3", "tree", "expect ID copied!");
        string id = game.Outside.Clipboard;
        Assert.Matches("^[0-9a-f]{10}$", id);

        // After a new start the popup must show the same ten hexadecimal digits that were copied
        // before.
        game.Kill();
        game.UntilFirstPage().Play("tap Setting", "wait .3", "text Id", $"expect ID: {id}");
    }

    [Fact]
    public void The_clock_ticks_in_the_players_zone()
    {
        using var game = InSettings(at: "2026-12-19T23:30+09:00");
        // The start is given at +09:00 and shown as 23:30 on the 19th; in UTC it would be 14:30. A
        // minute later the text must have moved on by itself.
        game.Play("text ServerTime", "expect 2026/12/19 Sat", "expect 23:30:", "wait 60", "text ServerTime", "expect 23:31:");
        // Once the server time is invalid the label says so instead of showing a time.
        ServerTime.Instance.State = ServerTimeState.Invalid;
        game.Play("wait .1", "text ServerTime", "expect Invalid");
    }

    [Theory]
    [InlineData("ok", "Log uploaded successfully", true)]
    [InlineData("lose", "The connection broke.", false)]
    public void Logs_are_deleted_only_once_they_have_arrived(string net, string alert, bool isDeleted)
    {
        using var game = InSettings(Profile.LOG_REMOTE);
        game.Play($"net {net} /log/", "wait 5", "tap SendLogUs", "wait .3", "alert", $"expect {alert}", "alert OK", "wait .3");
        game.Play("key escape", "tap Setting", "wait .3");

        // A broken connection must keep the files. The button is gone from the reopened popup in
        // both cases, whether the logs arrived or not.
        Assert.Equal(isDeleted, LogStorageBase.FindLogFiles().Length == 0);
        Assert.DoesNotContain("SendLogUs", Buttons);
    }

    [Theory]
    [InlineData("staging", "staging")]
    [InlineData("data", "old")]
    [InlineData("\" \"", "none")]
    public void A_tester_chooses_the_database(string typed, string stored)
    {
        using var game = InSettings(Profile.ENABLE_CHEAT);
        // The stored "old" tells the three outcomes apart: staging replaces it, data leaves it as
        // it was, and a blank removes the key, so that the fallback "none" is read.
        Preferences.Set("DB_RootRefPath", "old");
        game.Play("tap TestDB", $"type {typed}", "key enter");
        Assert.Equal(stored, Preferences.Get("DB_RootRefPath", "none"));
    }
}
