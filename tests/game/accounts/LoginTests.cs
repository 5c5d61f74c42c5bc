/*
 * Runs the guest login and the social sign-in through whole starts, kills and restarts of the
 * game, and checks which account the device ends up with. A typical test brings a Game to a known
 * state, notes OrrinHelper.UserId, then harms the stored login, the key file, the network or the
 * account itself, starts again and compares. The login lives as a JSON entry in Preferences, and
 * its password is sealed with a key from a file in the device folder, so the two can be damaged
 * separately. OrrinHelper is static, so values to compare must be read before the restart that
 * replaces them.
 */
using System.Collections.Concurrent;
using Lexiglade.Accounts;
using Lexiglade.Device;
using Lexiglade.Shell;
using Lexiglade.Store;
using Newtonsoft.Json.Linq;
using Q7RModule.Core;

namespace Lexiglade.Tests.Accounts;

public class LoginTests
{
    /// <summary>
    /// Parsed anew at each read, so it shows the entry as it stands after a restart or a rewrite,
    /// not as it was when the test began.
    /// </summary>
    private static string StoredPassword => (string)JObject.Parse(Preferences.Get(OrrinHelper.LoginInfoKey, ""))["password"]!;
    /// <summary>
    /// Cuts off the seven characters of the prefix without checking that they are there. A bare
    /// password would lose its own first seven characters and not come out right, so a correct
    /// result also shows that the entry is sealed.
    /// </summary>
    private static string OpenPassword => KeyStore.Unprotect(StoredPassword["sealed:".Length..])!;

    [Fact]
    public void The_first_start_makes_a_guest_whom_every_later_one_logs_in()
    {
        List<string> ends = [];
        // The handler is attached in the before callback, because one added after Start returns
        // could miss the end of the initialisation.
        using var game = Game.Start(before: () => OrrinHelper.OnCompleteInit += (result, type) => ends.Add($"{result} {type}"));
        Assert.Equal(LoginState.TryConnect, OrrinHelper.CurrentState);
        Assert.True(game.Await(OrrinHelper.WaitReady()));
        // Copied before the kill, as the next login puts its own values into the same static
        // properties.
        var (id, key) = (OrrinHelper.UserId, OrrinHelper.SessionKey);

        game.Kill();
        game.UntilLoggedIn();

        Assert.True(OrrinHelper.IsReadyToSocialLogin);
        Assert.Equal(id, OrrinHelper.UserId);
        // The account stays but the session does not: a login of the same guest has to bring a new
        // key.
        Assert.NotEqual(key, OrrinHelper.SessionKey);
        // One creation and one login, in this order. A second CreateId would mean that the stored
        // entry was not used.
        Assert.Equal(["CreateId", "Login"], game.Asked("account"));
        Assert.Equal(["Success NONE"], ends);
    }

    [Fact]
    public void No_secret_is_logged_or_stored_in_the_clear()
    {
        using var game = Game.Prepare();
        ConcurrentQueue<string> lines = [];
        // Prepare leaves the game unstarted, so this hook is in place before the start command and
        // the log is caught from its beginning. The queue is a concurrent one, so lines may come
        // from several threads.
        game.Host.Watching += () => Debugger.OnSendAllowedLog += (_, line) => lines.Enqueue(line);
        game.Play("start");
        game.UntilFirstPage().SignInAs("robin");
        // Taken before the restart, which replaces the session key. The key of the second session
        // is added afterwards, so both are searched for.
        List<string> secrets = [Account.Password, OpenPassword, OrrinHelper.SessionKey!];
        game.Restart();
        game.UntilFirstPage();
        secrets.Add(OrrinHelper.SessionKey!);

        string kept = game.Play("prefs") + File.ReadAllText(DeviceFile.PathOf("sign-in")), logged = string.Join('\n', lines);

        // Proves that network traffic was logged at all. With an empty log the search for secrets
        // below would pass without showing anything.
        Assert.Contains("/social/GetSocialId", logged);
        Assert.All(secrets, secret => Assert.DoesNotContain(secret, kept + logged));
        // Unix file modes are not supported on Windows. Elsewhere the key file must be readable
        // and writable by its owner alone, which is mode 600.
        if (!OperatingSystem.IsWindows())
        {
            string key = Path.Combine(Run.DataFolder, "device", KeyStore.FileName);
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(key));
        }
    }

    [Fact]
    public void A_bare_password_of_an_older_version_still_logs_in_and_is_sealed()
    {
        using var game = Game.Start().UntilLoggedIn();
        var (id, password) = (OrrinHelper.UserId, OpenPassword);
        // Replaces the sealed entry by one whose password has no prefix. In this raw string only
        // doubled braces are filled in; the single ones belong to the JSON.
        Preferences.Set(OrrinHelper.LoginInfoKey, $$"""{"userId":"{{id}}","password":"{{password}}"}""");

        game.Restart();
        game.UntilLoggedIn();

        // OpenPassword yields the old password only if the login has sealed the entry again, so
        // this one comparison covers both the login and the rewriting.
        Assert.Equal((true, id, password), (OrrinHelper.IsReady, OrrinHelper.UserId, OpenPassword));
    }

    [Theory]
    [InlineData("")]
    [InlineData("torn")]
    [InlineData("a key of the same length, changed")]
    public void A_guest_whose_key_is_missing_or_damaged_keeps_the_account(string damaged)
    {
        using var game = Game.StartReturning();
        game.UntilLoggedIn();
        string? id = OrrinHelper.UserId;
        string key = Path.Combine(Run.DataFolder, "device", KeyStore.FileName);
        File.Delete(key);
        // The empty case leaves the file deleted. "torn" writes 4 bytes, and the third text, 33
        // characters long, is cut to 32, so that a damaged key is tried whose length gives nothing
        // away.
        if (damaged != "")
            File.WriteAllText(key, damaged[..Math.Min(32, damaged.Length)]);

        game.Restart();
        game.UntilLoggedIn();
        Assert.Equal(id, OrrinHelper.UserId);
        // The login must also have repaired the key file, which again has the same bytes as the
        // copy beside it.
        Assert.Equal(File.ReadAllBytes(key + ".copy"), File.ReadAllBytes(key));
    }

    [Fact]
    public void A_guest_whose_key_cannot_be_written_at_first_keeps_the_account()
    {
        string obstacle = "";
        using var game = Game.Start(before: () =>
        {
            obstacle = Path.Combine(Run.DataFolder, "device", KeyStore.FileName + ".new");
            // A directory standing under the name with ".new" keeps a file from being created
            // there, so the key cannot be written during the first start.
            Directory.CreateDirectory(obstacle);
        });
        game.UntilLoggedIn();
        string? id = OrrinHelper.UserId;
        Directory.Delete(obstacle);
        // Gives the running game time to store its key now that the way is clear. The kill then
        // shows whether what is on the disk is enough to log in.
        game.Wait(31);
        game.Kill();
        game.UntilLoggedIn();
        Assert.Equal(id, OrrinHelper.UserId);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_guest_whose_key_is_held_by_another_program_keeps_the_account(int heldFiles)
    {
        using var game = Game.StartReturning();
        game.UntilLoggedIn();
        string? id = OrrinHelper.UserId;
        string key = Path.Combine(Run.DataFolder, "device", KeyStore.FileName);
        string[] files = [key, key + ".copy"];
        // FileShare.None keeps others from opening the files. ToList is needed because Select is
        // lazy: without it no file would be held before the game restarts.
        var held = files[..heldFiles].Select(file => new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.None)).ToList();

        game.Restart();
        game.UntilFirstPage();
        // With only the key held, the copy is enough to log in. With both held the login has to
        // wait, but the id must still be known and no new guest may take its place.
        Assert.Equal((id, heldFiles == 1), (OrrinHelper.UserId, OrrinHelper.IsReady));

        // No restart follows: the running game has to notice by itself, within ten seconds, that
        // the files can be read again.
        held.ForEach(file => file.Dispose());
        game.Until(() => OrrinHelper.IsReady, 10);
        game.Kill();
        game.UntilLoggedIn();
        Assert.Equal(id, OrrinHelper.UserId);
        // Distinct folds repeated requests and Except removes the logins, so this rules out other
        // kinds of account request. That the guest was not replaced is shown by the id above.
        Assert.Equal(["CreateId"], game.Asked("account").Distinct().Except(["Login"]));
    }

    [Theory]
    [InlineData("entry")]
    [InlineData("seal")]
    [InlineData("key")]
    [InlineData("server")]
    public void A_login_that_is_lost_or_damaged_ends_in_a_new_guest_with_the_old_progress(string damaged)
    {
        using var game = Game.StartReturning(coins: 777);
        game.SignInAs("robin");
        string? id = OrrinHelper.UserId;
        // Tears all files that match the pattern and not just one, since an intact copy would be
        // used to restore the key, as the test of the damaged key shows.
        if (damaged == "key")
            Array.ForEach(Directory.GetFiles(Path.Combine(Run.DataFolder, "device"), "key*"), file => File.WriteAllText(file, "torn"));
        else
            Preferences.Set(OrrinHelper.LoginInfoKey, damaged switch
            {
                "entry" => "{\"userId\":",
                "seal" => $$"""{"userId":"{{id}}","password":"sealed:AAAA{{StoredPassword[11..]}}"}""",
                _ => """{"userId":"0000000000","password":"unknown"}""",
            });

        game.Restart();
        game.UntilFirstPage();

        Assert.True(OrrinHelper.IsReadyToSocialLogin);
        // Arguments are evaluated from left to right: the first is still the old id, while the
        // second stores the new one, which the end of the test compares with.
        Assert.NotEqual(id, id = OrrinHelper.UserId);
        Assert.False(Preferences.Has(FacebookLoginBridge.InfoKey));
        Assert.Equal(777, Wallet.GetItemCount("coin"));

        // A second start shows that the new guest was stored, and is not replaced by yet another
        // one.
        game.Kill();
        game.UntilLoggedIn();
        Assert.Equal(id, OrrinHelper.UserId);
    }

    [Theory]
    [InlineData("offline")]
    [InlineData("net stall /account")]
    [InlineData("net delay 20 /account")]
    [InlineData("net fail 503 /account")]
    [InlineData("net lose /account")]
    [InlineData("net garble /account")]
    [InlineData("net fail 503 /GetSocialId")]
    public void A_login_that_fails_opens_the_game_and_is_repeated_unnoticed_until_it_succeeds(string trouble)
    {
        using var game = Game.StartReturning();
        game.SignInAs("robin");
        string? id = OrrinHelper.UserId;

        game.Play(trouble, "restart");
        // WaitReady must answer false within 16 seconds instead of keeping its callers waiting for
        // as long as the trouble lasts.
        Assert.False(game.Await(OrrinHelper.WaitReady(), 16));
        game.UntilFirstPage();
        Assert.Equal(LoginState.Disconnected, OrrinHelper.CurrentState);

        // By now the game is trying again.
        game.Wait(8);
        // Asked again during the retries, WaitReady has to be answered already, and no lock may
        // cover the screen. This is what keeps the repeated login unnoticed.
        Assert.Equal((true, false), (OrrinHelper.WaitReady().IsCompleted, ScreenLock.IsAnyLock));
        game.ForgiveGarbled();

        game.Play("online", "net ok");
        // There is no restart here: the running game has to get through by itself, and to bring
        // back the social login along with the account.
        game.Until(() => OrrinHelper.CurrentState == LoginState.Connected, 40);
        Assert.Equal((true, id, Account.Kit), (OrrinHelper.IsReady, OrrinHelper.UserId, OrrinHelper.LoggedInType));
    }

    [Theory]
    [InlineData("""{"result":"failure","reason":"full"}""")]
    [InlineData("""{"result":"success","session":"s"}""")]
    [InlineData("null")]
    public void A_reply_without_an_account_stores_none(string reply)
    {
        using var game = Game.Prepare();
        // Set before the start, as CreateId is requested during it. The three replies are a
        // refusal, a success without id and password, and a JSON null.
        game.Fake("/CreateId", reply);
        game.Play("start");
        game.UntilFirstPage();

        Assert.Equal(LoginState.Disconnected, OrrinHelper.CurrentState);
        // An entry stored here would make the next start log in to an account that does not exist,
        // instead of asking for one.
        Assert.False(Preferences.Has(OrrinHelper.LoginInfoKey));
    }

    [Fact]
    public void A_deleted_account_closes_the_game_at_its_next_login_and_the_start_after_that_is_a_first_one()
    {
        using var game = Game.StartReturning(level: 9, coins: 777);
        game.SignInAs("robin");
        string? id = OrrinHelper.UserId;
        Assert.Equal(ErrorReason.Ok, game.Await(OrrinHelper.DeleteUser()));
        // The deletion leaves the running session as it is: id and sign-in stay until the next
        // login tells the player.
        Assert.Equal((id, true), (OrrinHelper.UserId, OrrinHelper.IsSocialLoggedIn));

        game.Play("restart", "wait 3", "alert", "expect Account Deleted");
        // The start must stop at the alert, with neither the login nor the director finished, so
        // that nobody plays on with a deleted account.
        Assert.False(OrrinHelper.IsInitFinished || Director.InitEnd);
        Alerts.Press("Quit Game");
        game.Until(() => !game.Host.IsRunning);

        game.Kill();
        game.UntilFirstPage();
        Assert.True(OrrinHelper.IsReadyToSocialLogin);
        Assert.NotEqual(id, OrrinHelper.UserId);
        // 150 coins instead of 777: with the account the progress on the device is gone, too. The
        // next test shows the case in which it stays.
        Assert.Equal(150, Wallet.GetItemCount("coin"));
    }

    [Fact]
    public void A_device_whose_player_has_signed_out_keeps_its_progress_when_the_account_is_deleted()
    {
        using var game = Game.StartReturning(coins: 777);
        game.SignInAs("robin");
        string? id = OrrinHelper.UserId;
        // The logout is not awaited; the short wait below lets it take effect before the deletion.
        // Being signed out is what makes the outcome differ from the test above.
        OrrinHelper.SocialLogout().Forget();
        game.Wait(.1);
        Assert.Equal(ErrorReason.Ok, game.Await(OrrinHelper.DeleteUser()));

        game.Restart();
        game.UntilFirstPage();
        Assert.True(OrrinHelper.IsReadyToSocialLogin);
        Assert.NotEqual(id, OrrinHelper.UserId);
        Assert.Equal(777, Wallet.GetItemCount("coin"));
    }

    [Theory]
    [InlineData("net fail 500 /DeleteId", false, "DeleteId response is null")]
    [InlineData("net fail 500 /Login", true, "Not Logined")]
    public void A_deletion_that_fails_says_why(string trouble, bool restarts, string reason)
    {
        using var game = Game.StartReturning();
        // The trouble is set first, so after a restart the login itself fails and the deletion
        // finds no session. Without a restart the session is good and only the deletion request
        // fails.
        game.Play(trouble, restarts ? "restart" : "");
        game.UntilFirstPage();

        Assert.Equal(new ErrorReason(false, reason), game.Await(OrrinHelper.DeleteUser()));
    }

    [Fact]
    public void Each_server_has_its_own_account_and_sign_in()
    {
        using var game = Game.StartReturning();
        game.SignInAs("robin");
        string? atHome = OrrinHelper.UserId;

        // The arguments take effect with the restart. The other server must start with a guest and
        // see nothing of the sign-in made at the first one.
        game.Outside.Arguments = ["--server", "http://127.0.0.1:7420"];
        game.Restart();
        game.UntilFirstPage();
        Assert.True(OrrinHelper.IsReadyToSocialLogin);
        Assert.Null(SignIn.Current);
        Assert.Null(OrrinHelper.GetLoginBridge(Account.Kit)!.UniqueId);

        // Back at the first server, account and sign-in must be found again, so the visit to the
        // other one may not have overwritten them.
        game.Outside.Arguments = [];
        game.Restart();
        game.UntilFirstPage();
        Assert.Equal((atHome, Account.Kit, "robin"), (OrrinHelper.UserId, OrrinHelper.LoggedInType, SignIn.Current?.Name));
    }
}
