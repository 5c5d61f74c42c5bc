/*
 * Checks the sheets that lie over the game and the files that the device keeps apart from
 * Preferences. The sheet tests drive a gallery app with scripts of taps, keys and waits given to
 * Play, then read texts, the clipboard and the game clock. While a sheet is open the clock's scale
 * is 0, and closing the last one restores the earlier scale. The file tests write a Shelf through
 * DeviceFile, then kill the run, damage the file or lock it, and read again.
 */
using Lexiglade.Device;
using Lexiglade.Gallery;
using Q7RPlatform.Core;

namespace Lexiglade.Tests.PlatformCore;

public class SheetTests
{
    [Fact]
    public void A_sheet_takes_typing_and_neither_shows_nor_copies_a_password()
    {
        using var game = Open("Form");
        game.Outside.Clipboard = "before";
        // Enter in the first field moves on to the password. Copy and cut must both do nothing
        // there: the clipboard keeps its text and nine characters are still counted below.
        game.Play("key tab", "type robin", "key enter", "type two words", "key ctrl+a", "key ctrl+c", "key ctrl+x");
        Assert.Equal("before", game.Outside.Clipboard);
        Assert.Contains(new string('\u2022', 9), game.Play("text FormSheet/Password"));
        Assert.DoesNotContain("words", game.Play("tree"));

        Assert.Equal("robin, with a password of 9 characters", game.Play("key enter", "wait .3", "text Answer"));
        Assert.Empty(SceneObject.FindAll<SheetScreen>(includeInactive: true));
    }

    [Theory]
    [InlineData("key escape")]
    [InlineData("tap FormSheet/Close")]
    public void Game_time_stands_and_the_game_hears_no_key_until_the_sheet_is_cancelled(string move)
    {
        using var game = Game.Start(app: new GalleryApp("device"));
        // A scale other than 1 shows that closing restores the earlier value and not just normal
        // speed.
        Run.Clock.Scale = 2;
        game.Play("tap Form", "wait .3");
        double time = Run.Clock.Time;
        game.Play("key right", "tap FormSheet/Name", "wait 1", "until Gallery/device 0");
        // The script waited a whole second, so its waits do not depend on the game clock, which
        // stood still.
        Assert.Equal(time, Run.Clock.Time);

        Assert.Equal("cancelled", game.Play(move, "wait .3", "text Answer"));
        Assert.Equal(2, Run.Clock.Scale);
    }

    [Fact]
    public void Escape_closes_the_alert_and_then_the_sheets_from_the_newest_down()
    {
        using var game = Open("Controls");
        game.Play("tap ControlsSheet/Message", "type kept");
        NativeInterface.ShowAlert("Notice", "text", "ok", _ => { });
        new FormSheet(_ => { }).Open();
        // The form was opened after the alert, yet the alert lies over it and takes the first
        // Escape.
        Assert.Contains("covered", Assert.Throws<Play.ScriptError>(() => game.Play("wait .3", "tap FormSheet/Name")).Message);

        game.Play("key escape", "wait .3", "tap FormSheet/Name", "gone ControlsSheet 0", "key escape", "wait .3");
        Assert.Contains("kept", game.Play("text ControlsSheet/Message"));
        // The controls sheet is still open here, so game time must not run yet.
        Assert.Equal(0, Run.Clock.Scale);

        game.Play("key escape");
        Assert.Equal((null, 1), (Sheets.Top, Run.Clock.Scale));
    }

    [Fact]
    public void A_sheet_that_cannot_be_shown_is_cancelled_and_answers_once_in_a_later_frame()
    {
        using var game = Game.Start(app: new GalleryApp());
        var sheet = new Faceless();
        sheet.Open();
        sheet.Cancel();
        // Neither the failure to show nor the explicit Cancel answers inside the call. Both
        // together lead to one answer, some frames later.
        Assert.Equal((0, 1), (sheet.Answers, Run.Clock.Scale));

        game.Step(3);
        Assert.Equal(1, sheet.Answers);
        Assert.Contains("Faceless cannot be shown", Assert.Single(game.TakeErrors()));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"Owned\": [\"a")]
    [InlineData("{\"Owned\": 3}")]
    [InlineData("{\"Owned\": [null]}")]
    public void What_the_device_remembers_outlives_a_kill_and_a_wipe_and_damage_is_put_aside(string damage)
    {
        using var game = BarePlatform.Start();
        Assert.True(DeviceFile.Write("shelf", new Shelf { Owned = ["a"] }));
        Preferences.DeleteAll();
        game.Kill();
        Assert.Equal(["a"], DeviceFile.Read<Shelf>("shelf").Owned);

        File.WriteAllText(DeviceFile.PathOf("shelf"), damage);
        // The predicate is there for input like [null], which is well-formed JSON with a list in
        // it but not a usable shelf. A refused file gives a new Shelf, and its text is kept under
        // the name with .damaged added.
        Assert.Empty(DeviceFile.Read<Shelf>("shelf", shelf => shelf.Owned.All(item => item != null)).Owned);
        Assert.Equal(damage, File.ReadAllText(DeviceFile.PathOf("shelf") + ".damaged"));
        Assert.Contains(game.TakeLog(), line => line.Text.Contains("put aside"));
    }

    [Fact]
    public void What_another_program_holds_is_neither_read_nor_written_until_the_next_start()
    {
        using var game = BarePlatform.Start();
        DeviceFile.Write("shelf", new Shelf { Owned = ["a"] });
        using (new FileStream(DeviceFile.PathOf("shelf"), FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.Empty(DeviceFile.Read<Shelf>("shelf").Owned);

        // The lock is gone by now, but the write is still refused in this run: the read came back
        // empty, and saving on that basis would overwrite the "a" nobody saw.
        Assert.False(DeviceFile.Write("shelf", new Shelf { Owned = ["b"] }));
        game.Kill();
        Assert.Equal(["a"], DeviceFile.Read<Shelf>("shelf").Owned);
        Assert.True(DeviceFile.Write("shelf", new Shelf { Owned = ["b"] }));
    }

    /// <summary>
    /// Starts the gallery and opens one sheet, with a wait for it to come up. The caller owns the
    /// returned game and must dispose of it.
    /// </summary>
    private static Game Open(string sheet)
    {
        var game = Game.Start(app: new GalleryApp("device"));
        game.Play($"tap device/{sheet}", "wait .3");
        return game;
    }

    private sealed class Shelf
    {
        public List<string> Owned { get; set; } = [];
    }

    private sealed class Faceless : DeviceSheet
    {
        public int Answers { get; private set; }

        public override void Cancel() => Close(() => Answers++);
    }
}
