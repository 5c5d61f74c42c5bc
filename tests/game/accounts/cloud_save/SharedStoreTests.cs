/*
 * Checks the key-value store that an account shares through the server. Values are set on the
 * device, sent by Save and fetched again at the next start, and the tests compare the device with
 * the server's copy through OnServer and Pairs. They cover failed saves, the choice between two
 * copies and damaged local data.
 */
using Lexiglade.Accounts;
using Lexiglade.Server;
using Q7RPlatform.CommonDB;

namespace Lexiglade.Tests.Accounts;

public class SharedStoreTests
{
    [Fact]
    public void Only_what_was_set_travels_and_each_kind_has_its_own_keys()
    {
        using var game = Game.StartReturning();
        // The default is returned and also remembered on the device, but it is not sent by Save.
        // It reaches the server only with the whole copy written at the next start.
        Assert.Equal(5, CommonDBPrefs.GetInt("asked", 5));
        CommonDBPrefs.SetInt("both", 1);
        CommonDBPrefs.SetString("both", "2026-03-10T12:00:00Z");
        CommonDBPrefs.SetFloat("share", .25f);
        CommonDBPrefs.Save();
        game.Wait(.1);
        Assert.Equal(("both=1", "both=2026-03-10T12:00:00Z"), (Pairs(OnServer(game).intDataMap), Pairs(OnServer(game).stringDataMap)));

        // A guest's start writes the whole copy.
        game.Kill();
        game.UntilFirstPage();
        Assert.Equal(("asked=5 both=1", .25f), (Pairs(OnServer(game).intDataMap), CommonDBPrefs.GetFloat("share")));
    }

    /// <summary>
    /// The unsent value must go up before the download, or the server's older copy would replace
    /// the 7.
    /// </summary>
    [Theory]
    [InlineData("net fail 500 /shared/")]
    [InlineData("net fail 500 /account/\nrestart\nuntil MainPage")] // the account is not ready
    public void A_save_that_did_not_arrive_is_sent_before_the_next_download(string trouble)
    {
        using var game = Game.StartReturning().SignInAndGoOn();
        game.Play(trouble);
        game.Until(() => CommonDBPrefs.IsReady);
        CommonDBPrefs.SetInt("badge", 7);
        CommonDBPrefs.Save();
        game.Play("wait .1", "net ok", "kill");
        game.UntilFirstPage();

        Assert.Equal((7, "badge=7"), (CommonDBPrefs.GetInt("badge"), Pairs(OnServer(game).intDataMap)));
    }

    /// <summary>
    /// The first device leaves 1 on the server and the second holds 2 when it signs in. Afterwards
    /// device and server must agree on the chosen one.
    /// </summary>
    [Theory]
    [InlineData("Server", 1)]
    [InlineData("Local", 2)]
    public void The_values_follow_the_chosen_copy(string copy, int badge)
    {
        using var first = Game.StartReturning(level: 9).SignInAndGoOn();
        CommonDBPrefs.SetInt("badge", 1);
        CommonDBPrefs.Save();
        var second = first.JoinReturning("second");
        CommonDBPrefs.SetInt("badge", 2);
        CommonDBPrefs.Save();
        second.SignInFromHome().Choose(copy);

        Assert.Equal((badge, badge), (CommonDBPrefs.GetInt("badge"), OnServer(second).intDataMap["badge"]));
    }

    /// <summary>
    /// One text is cut off and the other is valid JSON with a null map. Both must lead to an empty
    /// store that returns defaults.
    /// </summary>
    [Theory]
    [InlineData("{\"intData\":")]
    [InlineData("{\"intData\":null}")]
    public void A_damaged_copy_begins_anew(string stored)
    {
        using var game = Game.StartReturning(before: () => Preferences.Set("CommonDBPrefs_production", stored));

        Assert.Equal(3, CommonDBPrefs.GetInt("badge", 3));
    }

    /// <summary>
    /// Uses the id of the user signed in right now, so with two devices it reads the account of the
    /// one in front.
    /// </summary>
    private static SharedValues.Common OnServer(Game game) => game.Server.Get<SharedValues>().Of(OrrinHelper.UserId!);
    /// <summary>
    /// Sorted, so the result does not depend on the order of the dictionary.
    /// </summary>
    private static string Pairs<T>(Dictionary<string, T> map) => string.Join(' ', map.Select(pair => $"{pair.Key}={pair.Value}").Order());
}
