/*
 * Drives the help sheet with play commands, from reading answers to writing, saving and sending a
 * message. Results are checked where they arrive: in the report folder, on the clipboard, in the
 * opened link, or in the calls recorded for the help service. Several tests open the sheet again
 * within one game, because what it remembers between visits is part of what they check.
 */
using Lexiglade.Accounts;
using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Lexiglade.Tests;

public sealed class HelpDeskTests
{
    [Fact]
    public void A_player_reads_an_answer_and_saves_a_report_with_id_and_log_but_no_secret()
    {
        using var game = Game.StartReturning();
        // Logged before the report is written, so that its text can be looked for in the report's
        // log.
        Log.Info("a line to remember");
        game.Play("popup SettingPopup", "wait 1", "tap Contact", "wait 1", "tap stuck/Head", "wait 1", "text HelpSheet/Pages");
        game.Play("expect The bulb reveals", "tap play/Head", "wait 1", "text HelpSheet/Pages", "expect not The bulb reveals");
        game.Play("tap Tabs/Write", "tap Writing/Message", "type EEL is a word", "tap Writing/Save");
        game.Play("text Outcome", "expect Saved on this");

        // Single also checks that one save leaves exactly one file.
        string report = File.ReadAllText(Assert.Single(Directory.GetFiles(HelpDesk.Folder)));
        Assert.Equal(report, game.Outside.Clipboard);
        Assert.All(["EEL is a word", OrrinHelper.UserId!, "kavo_pu: false", "a line to remember"], part => Assert.Contains(part, report));
        // The report carries the user id and the log, so the session key must be kept out of both.
        Assert.DoesNotContain(OrrinHelper.SessionKey!, report);

        game.Play("tap Writing/Folder", "link", "expect reports", "key escape", "gone HelpSheet");
        game.Step(2);
        // A closed sheet must leave no recover point behind.
        Assert.Null(Platform.RecoverPoint);
    }

    /// <summary>
    /// Three visits show the rule: closing with escape keeps the draft, saving clears it, and a
    /// restart drops what was not saved.
    /// </summary>
    [Fact]
    public void A_message_is_kept_until_it_is_saved_or_the_game_ends()
    {
        using var game = Game.StartReturning();
        Help.ShowContact();
        game.Play("wait 1", "tap Writing/Message", "type EEL is", "key escape", "gone HelpSheet");
        Help.ShowContact();
        game.Play("wait 1", "text Writing", "expect EEL is", "tap Writing/Save", "tap HelpSheet/Close", "gone HelpSheet");
        Help.ShowContact();
        game.Play("wait 1", "text Writing", "expect not EEL is", "tap Writing/Message", "type Hello", "restart");

        game.UntilFirstPage();
        Help.ShowContact();
        game.Play("wait 1", "text Writing", "expect not Hello");
    }

    /// <summary>
    /// A mail address gets the mailto: prefix and a web address is opened as it is. For a file
    /// address or an empty setting there is no Send button, and the page says that the report is
    /// saved as a file instead.
    /// </summary>
    [Theory]
    [InlineData("help@lexiglade.test", "mailto:help@lexiglade.test")]
    [InlineData("https://help.test/", "https://help.test/")]
    [InlineData("file:///etc/passwd", null)]
    [InlineData("", null)]
    public void A_report_can_be_sent_only_to_a_web_or_mail_address(string domain, string? opened)
    {
        // The address is set through the before callback, so that the game starts with it.
        using var game = Game.StartReturning(before: () => PlatformContext.ConfigurationTable.helpshift_domain = domain);
        Help.ShowContact();
        game.Play("wait 1", "tap Writing/Message", "type Hello");
        Assert.Equal(opened != null, game.Play("buttons").Contains("Send"));
        Assert.Equal(opened == null, game.Play("text Writing/Invite").Contains("saved as a file on this computer"));
        if (opened != null)
            Assert.Equal(opened, game.Play("tap Writing/Send", "link"));
    }

    [Fact]
    public void A_link_opens_its_page_before_the_desk_is_installed_and_data_from_then_is_kept_in_order()
    {
        // The link is opened before the first page is reached, while the desk is not yet
        // installed.
        using var game = Game.Start();
        Help.SetCustomMetaData("early", "first");
        Help.SetCustomMetaData("early", "second");
        Links.Open("help:privacy");
        game.Play("wait 1", "text HelpSheet/Pages", "expect sends nothing to advertisers", "tap HelpSheet/Close");

        game.UntilFirstPage();
        Help.ShowHelp();
        // Both values were set under one key before the installation; replayed in the wrong order,
        // "first" would remain.
        Assert.Equal("second", HelpDesk.LastData["early"]);
    }

    [Fact]
    public void Only_the_desks_own_pushes_reach_it()
    {
        using var game = Game.StartReturning();
        // The origin is compared with its case: "HelpShift" is dropped and "helpshift" gets
        // through. The recorded call lists the keys of the push, origin and b, without their
        // values.
        game.Play("push origin=HelpShift a=1", "push origin=helpshift b=1");
        Assert.Equal(["push origin b"], Calls.Of("help").Where(call => call.StartsWith("push", StringComparison.Ordinal)));
    }
}
