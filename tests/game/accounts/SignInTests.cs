/*
 * Drives social sign-in from the login call to the stored account. A test starts a login with
 * SignInAs, or with OrrinHelper.SocialLogin followed by scripted moves in the sign-in sheet, then
 * checks the LoginResult, the requests that reached the provider and the social server, and what
 * is left after a kill or restart. OrrinHelper, SignIn and Preferences are static and speak for
 * the device in front, so a test with two devices must read a value before joining the second, or
 * call Enter to go back.
 */
using Lexiglade.Accounts;
using Lexiglade.Device;
using static Lexiglade.Accounts.LoginBridge.TYPE;

namespace Lexiglade.Tests.Accounts;

public sealed class SignInTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance of the class for each test case, so every row of a theory starts
    /// with its own game and no sign-in leaks into the next.
    /// </summary>
    private readonly Game game = Game.StartReturning();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(FACEBOOK)]
    [InlineData(GOOGLE)]
    public void A_sign_in_links_the_account_and_lasts_until_the_sign_out(LoginBridge.TYPE type)
    {
        List<string> told = [];
        // Added before the sign-in so that its event is caught. Comparing the whole list also
        // fails on a second event for the same login.
        OrrinHelper.OnCompleteSocialLogin += (result, way) => told.Add($"{result} {way}");
        Assert.Equal(LoginResult.Success, game.SignInAs("robin", type));
        Assert.Equal([$"Success {type}"], told);
        // The exact order matters: the provider proves who the player is, the social server looks
        // the id up, and the link follows because this id has no account yet.
        Assert.Equal(["SignIn", "GetSocialId", "LinkSocialId"], game.Asked("provider", "social"));
        Assert.Empty(game.Await(OrrinHelper.GetFriends()));

        // After the kill the way of login has to come from what the device stored, not from the
        // running game.
        game.Kill();
        game.UntilFirstPage();
        Assert.Equal(type, OrrinHelper.LoggedInType);

        var logout = OrrinHelper.SocialLogout();
        game.Until(() => logout.IsCompleted);
        game.Play("signin", "expect not signed in as", "requests");
        // "Robin" must find the account made as "robin". Its id is still linked after the logout,
        // so no new link is sent. The first sign-in did send LinkSocialId, so the next check
        // relies on Asked leaving out those earlier requests.
        Assert.Equal(LoginResult.Success, game.SignInAs("Robin", type));
        Assert.DoesNotContain("LinkSocialId", game.Asked("social"));
    }

    [Fact]
    public void Disconnecting_frees_the_name_for_another_account()
    {
        game.SignInAs("robin");
        Assert.True(game.Await(OrrinHelper.DisconnectSocialLogin()));
        Assert.False(OrrinHelper.IsSocialLoggedIn);

        Assert.Equal(LoginResult.Success, game.JoinReturning("other").SignInAs("robin"));
    }

    /// <summary>
    /// APPLE has no bridge in the started app, so the login is answered at once without opening a
    /// sheet. The app has already added a Google bridge, which is why adding another throws.
    /// </summary>
    [Fact]
    public void A_way_without_a_bridge_asks_nobody_and_a_second_bridge_of_a_way_is_refused()
    {
        Assert.Equal(LoginResult.NotSupportedSocial, game.Await(OrrinHelper.SocialLogin(APPLE)));
        Assert.Null(Sheets.Top);
        Assert.Throws<ArgumentException>(() => OrrinHelper.AddLoginBridge(new GoogleLoginBridge()));
    }

    /// <summary>
    /// A wrong password and an unknown name give the same sentence, so the sheet does not tell
    /// which names exist. "ROBIN" collides with "robin" because case does not make a new name.
    /// </summary>
    [Theory]
    [InlineData("SignIn", "robin", "wrong-one", "net ok", "Name and password do not match.")]
    [InlineData("SignIn", "nobody", "fernleaf", "net ok", "Name and password do not match.")]
    [InlineData("Create", "ROBIN", "another-one", "net ok", "That name is taken.")]
    [InlineData("SignIn", "robin", "fernleaf", "net fail 429", "Too many tries")]
    [InlineData("SignIn", "robin", "fernleaf", "net stall /provider", "does not answer")]
    [InlineData("SignIn", "robin", "fernleaf", "net garble /provider", "does not answer")]
    [InlineData("SignIn", "robin", "fernleaf", "net expire /provider", "session has ended")]
    [InlineData("SignIn", "robin", "fernleaf", "offline", "does not answer")]
    public void A_refusal_is_told_in_the_sheet_which_stays_until_it_is_cancelled(
        string tab, string name, string password, string trouble, string line)
    {
        // The account "robin" is made on another device first, so that the name is taken and has a
        // password to get wrong. Enter then brings the first device back to the front.
        game.JoinReturning("other").SignInAs("robin");
        game.Enter();
        var login = OrrinHelper.SocialLogin(FACEBOOK);

        // The trouble is played after the password is typed and before the last Enter, so it
        // strikes the request and not the opening of the sheet.
        game.Play("wait .3", $"tap Tabs/{tab}", $"type {name}", "key enter", $"type {password}", trouble, "key enter");
        // The tree is printed so that the last expectation covers the whole scene: the typed
        // password must not be readable in it.
        game.Play("until SignInSheet/Warning 10.5", "text SignInSheet/Fault", $"expect {line}", "tree", $"expect not {password}");
        // One typed letter takes the warning away at once, while the sheet stays open until
        // Escape.
        game.Play("tap SignInSheet/Password", "type x", "gone SignInSheet/Warning 0", "key escape");

        Assert.Equal(LoginResult.NativeLoginFail, game.Await(login));
        // NativeLoginFail is also the result of a failed provider, so this flag is what tells a
        // player's own cancel from a failure.
        Assert.True(OrrinHelper.WasSignInCancelled);
    }

    /// <summary>
    /// If the new text were added to the old, the field would hold "fernlaeffernleaf" and the sheet
    /// would not close.
    /// </summary>
    [Fact]
    public void What_is_typed_after_a_wrong_password_replaces_it()
    {
        game.JoinReturning("other").SignInAs("robin");
        game.Enter();
        OrrinHelper.SocialLogin(FACEBOOK).Forget();
        game.Play("wait .3", "tap Tabs/SignIn", "type robin", "key enter", "type fernlaef", "key enter", "until SignInSheet/Warning");
        game.Play("type fernleaf", "key enter", "gone SignInSheet 3");
    }

    /// <summary>
    /// The form keeps the name and password through the failure, so a bare Enter is enough to send
    /// them again once the network is back.
    /// </summary>
    [Fact]
    public void Enter_tries_again_when_the_server_has_not_answered()
    {
        var login = OrrinHelper.SocialLogin(FACEBOOK);
        game.Play("wait .3", "tap Tabs/Create", "type robin", "key enter", "type fernleaf", "offline", "key enter");
        game.Play("until SignInSheet/Warning", "online", "key enter");
        Assert.Equal(LoginResult.Success, game.Await(login));
    }

    [Fact]
    public void A_short_password_makes_no_account_and_a_reply_after_the_cancel_signs_nobody_in()
    {
        var login = OrrinHelper.SocialLogin(FACEBOOK);
        // "fernlea" has seven letters and is stopped in the sheet, before a request is made. The
        // "f" typed later makes eight, which is accepted.
        game.Play("wait .3", "tap Tabs/Create", "type robin", "key enter", "type fernlea", "key enter", "wait .1");
        Assert.Empty(game.Asked("provider"));

        // The reply is held back for 2 seconds. Enter is pressed twice and Cancel is tapped before
        // it comes, and the wait of 3 lets it arrive. One request in the list shows that the
        // second Enter sent nothing, and the lack of social requests shows that the late reply was
        // dropped.
        game.Play("net delay 2 /provider", "type f", "key enter", "key enter", "tap Cancel", "wait 3");

        Assert.Equal(["SignIn"], game.Asked("provider", "social"));
        Assert.Equal(LoginResult.NativeLoginFail, game.Await(login));
        Assert.Null(SignIn.Current);
    }

    /// <summary>
    /// The result names the side that failed: NativeLoginFail when the provider gives no usable
    /// sign-in, Q7RLoginFail when the social server does not answer for the id or the link.
    /// </summary>
    [Theory]
    [InlineData(FACEBOOK, "signin fail", LoginResult.NativeLoginFail)]
    [InlineData(GOOGLE, "signin fail", LoginResult.NativeLoginFail)]
    [InlineData(FACEBOOK, "signin notoken", LoginResult.NativeLoginFail)]
    [InlineData(FACEBOOK, "net stall /GetSocialId", LoginResult.Q7RLoginFail)]
    [InlineData(GOOGLE, "net lose /LinkSocialId", LoginResult.Q7RLoginFail)]
    public void After_a_failure_the_next_try_asks_again(LoginBridge.TYPE type, string trouble, LoginResult result)
    {
        game.Play(trouble);
        Assert.Equal(result, game.SignInAs("robin", type));
        // A failure must not count as a cancel, and a provider sign-in without a finished account
        // must not count as logged in.
        Assert.False(OrrinHelper.IsSocialLoggedIn || OrrinHelper.WasSignInCancelled);

        game.Play("signin ok", "net ok");
        Assert.Equal(LoginResult.Success, game.SignInAs("robin", type));
    }

    [Theory]
    [InlineData(FACEBOOK)]
    [InlineData(GOOGLE)]
    public void After_a_kill_in_the_middle_of_a_sign_in_the_next_one_asks_for_the_password(LoginBridge.TYPE type)
    {
        OrrinHelper.SocialLogin(type).Forget();
        // GetSocialId is stalled, so the kill falls after the provider has accepted the password
        // and before the account is known. The half-finished sign-in must not be reused, so the
        // next login has to open the sheet again.
        game.Play("net stall /GetSocialId", "signin robin fernleaf", "wait .5", "kill", "net ok");
        game.UntilFirstPage();

        OrrinHelper.SocialLogin(type).Forget();
        game.Play("until SignInSheet 3");
    }

    [Fact]
    public void Back_from_the_background_a_missing_result_is_given_up_but_an_open_sheet_is_not()
    {
        var login = OrrinHelper.SocialLogin(FACEBOOK);
        // "signin silent" makes the provider keep its result to itself. The sheet is open during
        // the pause and the 5 seconds after it, and the login must survive that. Only once the
        // sheet has been answered does the wait for the result run out, between 2.5 and 3.5
        // seconds later.
        game.Play("signin silent", "wait .3", "pause", "resume", "wait 5", "signin robin fernleaf", "wait 2.5");
        Assert.False(login.IsCompleted);

        Assert.Equal(LoginResult.NativeLoginFail, game.Await(login, 1));
        // A provider that works again after the login was given up must not sign the player in or
        // leave stored login data.
        game.Play("signin ok", "wait 1");
        Assert.False(OrrinHelper.IsSocialLoggedIn || Preferences.Has(FacebookLoginBridge.InfoKey));
    }

    [Theory]
    [InlineData(FACEBOOK)]
    [InlineData(GOOGLE)]
    public void An_id_without_the_proof_opens_no_account(LoginBridge.TYPE type)
    {
        game.SignInAs("robin");
        // Both values are read before the second device joins, because the static members speak
        // for that device afterwards.
        string? owner = OrrinHelper.UserId, id = SignIn.Current!.Id;

        // The callback runs before the second device starts, so its start finds what looks like a
        // saved login. It has the right id, but only an old token for Facebook and none for
        // Google. The device must become ready as its own account.
        var thief = game.JoinReturning("thief", before: () =>
        {
            Preferences.Set(FacebookLoginBridge.InfoKey, $$"""{"token":"old","userId":"{{id}}"}""");
            Preferences.Set(GoogleLoginBridge.InfoKey, $$"""{"id":"{{id}}"}""");
            Preferences.Set(OrrinHelper.LoggedInTypeKey, (int)type);
        });

        Assert.True(thief.Await(OrrinHelper.WaitReady()));
        Assert.False(OrrinHelper.IsSocialLoggedIn);
        Assert.NotEqual(owner, OrrinHelper.UserId);
    }

    [Fact]
    public void A_sign_in_that_the_server_no_longer_knows_ends_even_when_the_bridge_is_never_ready()
    {
        game.SignInAs("robin");
        // The server no longer knows the id, and the app set below never starts the social kit, so
        // the start can't finish by way of the bridge.
        game.Fake("/GetSocialId", """{"result":"not found"}""");
        game.Host.App = new WithoutKit();
        game.Restart();

        // Start-up is still waiting after 14 seconds and must be over within 2 more. The stored
        // login goes with it, or the next start would wait for it again.
        game.Wait(14);
        Assert.False(OrrinHelper.IsInitFinished);
        Assert.True(game.Await(OrrinHelper.WaitReady(), 2));
        Assert.False(OrrinHelper.IsSocialLoggedIn || Preferences.Has(FacebookLoginBridge.InfoKey));
    }

    /// <summary>
    /// Members come out in the order of the reply, so the second friend lists its name before its
    /// id. A "data" that is no list, or a reply that is not JSON, gives no lines instead of an
    /// exception.
    /// </summary>
    [Theory]
    [InlineData("""{"data":[{"id":"1","name":"Ann"},{"name":"Bo","id":"2"}]}""", "id : 1|name : Ann|name : Bo|id : 2")]
    [InlineData("""{"data":7}""", "")]
    [InlineData("<", "")]
    public void Friends_are_listed_member_by_member(string reply, string friends) =>
        Assert.Equal(friends, string.Join('|', FacebookLoginBridge.FriendsIn(new SocialReply(reply))));

    /// <summary>An app with only the account. Nothing starts the social kit.</summary>
    private sealed class WithoutKit : App
    {
        public override void BeforeSceneLoad()
        {
            OrrinHelper.AddLoginBridge(new FacebookLoginBridge());
            OrrinHelper.Init();
        }
    }
}
