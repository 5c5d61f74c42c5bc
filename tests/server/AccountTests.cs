/*
 * Checks who gets into an account, how a sign-in name is tied to it, and what deletion and the
 * limits leave behind. xUnit makes a new instance for each test, so each begins with its own
 * server and two fresh players. A name reaches an account in two steps: signing in proves the name
 * to one session and gives its social id, and the social requests then read, make, move or end the
 * link. Time and the caller's address are set on the server, so no test waits for a limit.
 */
namespace Lexiglade.Server.Tests;

public sealed class AccountTests : IDisposable
{
    private readonly TestServer server = new();
    private readonly TestServer.User ann, bob;

    public AccountTests() => (ann, bob) = (server.NewPlayer(), server.NewPlayer());

    public void Dispose() => server.Dispose();

    /// <summary>
    /// previousId names the user from whom the link is to be taken over. Left empty, it claims no
    /// takeover.
    /// </summary>
    private static object Social(string socialId, string previousId = "") => new { socialType = "GOOGLE", socialId, previousId };

    private string Login(string userId, string password) => server.Outcome("/account/Login", body: new { userId, password });

    /// <summary>
    /// Speaks for bob, whose session has proved no name at the start of a test.
    /// </summary>
    private string SignIn(string name, string password, bool create = false) =>
        server.Outcome("/provider/SignIn", bob, new { name, password, create });

    /// <summary>
    /// Creates the name "Ann" and links it to ann's account. The "not found" in between shows that
    /// proving a name does not link it yet.
    /// </summary>
    private string LinkAnn()
    {
        string id = server.SignIn(ann, "Ann", create: true);
        Assert.Equal("not found", server.Outcome("/social/GetSocialId", ann, Social(id)));
        Assert.Equal("success", server.Outcome("/social/LinkSocialId", ann, Social(id)));
        return id;
    }

    [Fact]
    public void Full_data_refuse_new_accounts_and_nothing_else()
    {
        // With no room allowed, the data count as full at once. ann was made before that and can
        // still log in, and two refusals give a single warning.
        server.Backend.Settings.MostMegabytes = 0;
        Assert.All(["/account/CreateId", "/hosted/signin"], path => Assert.Equal("The server is full", server.Outcome(path)));
        Assert.Contains("no new accounts", Assert.Single(server.Warnings));
        Assert.Equal("success", Login(ann.Id, ann.Password));
    }

    [Fact]
    public void An_address_makes_so_many_accounts_a_day()
    {
        // ann, bob and the hosted user use up the three, so both ways to an account answer 429.
        // Logging in still works, another address has its own count, and a day later the first
        // address may go on.
        server.Backend.Settings.AccountsADay = 3;
        server.NewHostedUser();
        Assert.Equal([429, 429], new[] { "/account/CreateId", "/hosted/signin" }.Select(path => server.Send($"POST {path}").Status));
        Assert.Equal("success", Login(ann.Id, ann.Password));
        server.From = "10.0.0.2";
        Assert.Equal("success", server.Outcome("/account/CreateId"));
        server.From = "10.0.0.1";
        server.Pass(24 * 60 * 60);
        Assert.Equal("success", server.Outcome("/account/CreateId"));
    }

    [Fact]
    public void Only_its_own_password_opens_an_account_and_its_twenty_newest_sessions_hold()
    {
        Assert.Equal("unknown user", Login(ann.Id, bob.Password));
        Assert.Equal("unknown user", Login("nobody", ann.Password));
        // With ann's first session these make twenty-one, one too many. Her first key gets 401,
        // while sessions[0], now the oldest, still works.
        var sessions = Enumerable.Range(0, 20).Select(_ => server.Login(ann.Id, ann.Password)).ToList();
        Assert.Equal([401, 200, 200], new[] { ann, sessions[0], bob }.Select(user => server.Send("POST /shared/Read", user.Key).Status));
    }

    [Fact]
    public void A_device_keeps_its_session_however_often_another_one_logs_in()
    {
        // This device has a second password of the same account. Twenty logins with the other
        // password do not push its session out, as they would if the account had one common count.
        var open = server.Login(ann.Id, server.Backend.Get<Accounts>().AddPassword(ann.Id));
        for (int i = 0; i < 20; i++)
            server.Login(ann.Id, ann.Password);

        Assert.Equal(200, server.Send("POST /shared/Read", open.Key).Status);
    }

    [Fact]
    public void No_password_or_key_is_stored()
    {
        // The sign-in password has to pass through the server first, or its absence from the dump
        // would prove nothing.
        LinkAnn();
        string[] secrets = [ann.Key, ann.Password, TestServer.Password, server.NewHostedUser().Key];
        Assert.All(secrets, secret => Assert.DoesNotContain(secret, server.Dump()));
    }

    [Theory]
    [InlineData("/social/GetSocialId")]
    [InlineData("/social/LinkSocialId")]
    [InlineData("/social/UnlinkSocialId")]
    public void A_mere_social_id_opens_nothing(string path)
    {
        // bob sends the right social id and even ann's user id, but he has not proved the name.
        // The equal dumps show that the refusal changed nothing.
        string id = LinkAnn(), before = server.Dump();
        Assert.Equal("not signed in", server.Outcome(path, bob, Social(id, ann.Id)));
        Assert.Equal(before, server.Dump());
    }

    [Fact]
    public void Who_has_proved_a_name_gets_into_its_account_or_takes_the_link_over()
    {
        string id = LinkAnn();
        // Creating a name again with its right password gives the same id, while a wrong password
        // gives "name taken". Case and outer spaces do not matter, as " aNN " shows.
        Assert.Equal(id, server.SignIn(ann, "Ann", create: true));
        Assert.Equal("name taken", server.Outcome("/provider/SignIn", ann, new { name = "Ann", password = "no password", create = true }));
        Assert.Equal(id, server.SignIn(bob, " aNN "));
        // The reply to bob carries a password that opens ann's account. The reply to ann, who is
        // in that account already, carries none that works, and her own password stays good.
        Assert.Equal("success", Login(ann.Id, $"{server.Post("/social/GetSocialId", bob, Social(id))["password"]}"));
        Assert.Equal("unknown user", Login(ann.Id, $"{server.Post("/social/GetSocialId", ann, Social(id))["password"]}"));
        Assert.Equal("success", Login(ann.Id, ann.Password));

        // Proof of the name is not enough to end or move a link that belongs to another user. bob
        // must also name ann as the previous one, and after that her own request leads to his
        // account.
        Assert.Equal("linked to another user", server.Outcome("/social/UnlinkSocialId", bob, Social(id)));
        Assert.Equal("linked to another user", server.Outcome("/social/LinkSocialId", bob, Social(id)));
        Assert.Equal("success", server.Outcome("/social/LinkSocialId", bob, Social(id, ann.Id)));
        Assert.Equal(bob.Id, $"{server.Post("/social/GetSocialId", ann, Social(id))["userId"]}");
        Assert.Equal("success", server.Outcome("/social/UnlinkSocialId", bob, Social(id)));
        Assert.Equal("not found", server.Outcome("/social/GetSocialId", ann, Social(id)));
    }

    [Fact]
    public void A_new_name_on_an_account_that_has_one_gets_an_account_of_its_own()
    {
        // ann's account already has a name, so "Amy" gets a separate account. GetSocialId hands
        // out its id and password.
        string annsName = LinkAnn(), amysName = server.SignIn(ann, "Amy", create: true);
        var given = server.Post("/social/GetSocialId", ann, Social(amysName));
        Assert.EndsWith("Amy", server.Operate("players"));
        var amy = server.Login($"{given["userId"]}", $"{given["password"]}");
        Assert.Equal(ann.Id, $"{server.Post("/social/GetSocialId", ann, Social(annsName))["userId"]}");
        Assert.Equal(amy.Id, $"{server.Post("/social/GetSocialId", amy, Social(amysName))["userId"]}");

        // This save shows that deleting amy's account leaves ann's data and her name alone.
        server.Post("/save/ReplaceDataIfNotEqual", ann, "deviceId=a&clientData[wallet]=5");
        Assert.Equal("success", server.Outcome("/account/DeleteId", amy));
        Assert.Equal("""{"wallet":"5"}""", Json.Write(server.Backend.Get<Saves>().SetsOf(ann.Id)));
        Assert.Equal(annsName, server.SignIn(bob, "Ann"));
    }

    [Fact]
    public void Of_two_names_that_an_older_game_gave_one_account_only_the_devices_own_is_deleted()
    {
        string annsName = LinkAnn(), amysName = server.SignIn(ann, "Amy", create: true);
        string firstAccount = $"{server.Post("/social/GetSocialId", ann, Social(amysName))["userId"]}";
        // Naming the new account as the previous owner moves "Amy" to ann's account, which now
        // bears two names.
        Assert.Equal("success", server.Outcome("/social/LinkSocialId", ann, Social(amysName, firstAccount)));
        Assert.Equal("Ann, Amy", server.Backend.Get<Identities>().NameOf(ann.Id));
        var (annsLaptop, amysLaptop) = (OnLaptop("Ann", annsName), OnLaptop("Amy", amysName));

        // The player of the shared computer tries again, because the reply was lost.
        Assert.Equal("success", server.Outcome("/account/DeleteId", ann));
        // The deletion ended the name "Amy", which ann's device had linked last. That device and
        // Amy's laptop are both logged out, while "Ann" still leads to the account.
        Assert.All([ann, amysLaptop], user => Assert.Equal(401, server.Send("POST /account/DeleteId", user.Key).Status));
        Assert.Equal("unknown user", Login(ann.Id, ann.Password));
        Assert.Equal("no match", SignIn("Amy", TestServer.Password));
        Assert.Equal(ann.Id, $"{server.Post("/social/GetSocialId", annsLaptop, Social(annsName))["userId"]}");

        // With its last name the account itself goes, so the laptop's password now gives
        // "deleted".
        Assert.Equal("success", server.Outcome("/account/DeleteId", annsLaptop));
        Assert.Equal("deleted", Login(ann.Id, annsLaptop.Password));

        // A guest proves the name, gets a password for the account linked to it, and logs in with
        // that as a further device.
        TestServer.User OnLaptop(string name, string id)
        {
            var guest = server.NewPlayer();
            server.SignIn(guest, name);
            return server.Login(ann.Id, $"{server.Post("/social/GetSocialId", guest, Social(id))["password"]}");
        }
    }

    /// <summary>
    /// "ANN" collides with "Ann" despite its case, "seven 7" has seven characters, and the third
    /// name holds an escape character. A wrong password and an unknown name give the same answer,
    /// so the reply does not tell which names exist.
    /// </summary>
    [Theory]
    [InlineData("ANN", "another password", true, "name taken")]
    [InlineData("Bob", "seven 7", true, "bad password")]
    [InlineData("Bob\u001b[2J", TestServer.Password, true, "bad name")]
    [InlineData("Ann", "another password", false, "no match")]
    [InlineData("Bob", TestServer.Password, false, "no match")]
    public void A_sign_in_that_is_refused_leaves_no_proof(string name, string password, bool create, string reason)
    {
        LinkAnn();
        string before = server.Dump();
        Assert.Equal(reason, SignIn(name, password, create));
        Assert.Equal(before, server.Dump());
    }

    [Fact]
    public void Five_wrong_passwords_shut_out_one_address_for_a_minute()
    {
        LinkAnn();
        // Six right passwords come first to show that successes do not count. Five wrong ones then
        // get "no match", and the twelfth try is refused although its password is right.
        string[] tries = [.. Enumerable.Repeat(TestServer.Password, 6), .. Enumerable.Repeat("a wrong one", 5), TestServer.Password];
        Assert.Equal([.. Enumerable.Repeat("success", 6), .. Enumerable.Repeat("no match", 5), "too many tries"],
            tries.Select(password => SignIn("Ann", password)).ToList());
        server.From = "10.0.0.2";
        Assert.Equal("success", SignIn("Ann", TestServer.Password));
        server.From = "10.0.0.1";
        server.Pass(60);
        Assert.Equal("success", SignIn("Ann", TestServer.Password));
    }

    [Fact]
    public void An_account_that_nobody_came_back_to_and_that_holds_nothing_goes_after_ninety_days()
    {
        const double Day = 86400;
        // Five of these have a reason to stay: a later login, a name, a team, a purchase and a
        // gift. The sixth is deleted by its owner and must still answer "deleted" at the end.
        var (back, named, member, payer, receiver, deleted) = (
            server.NewPlayer(), server.NewPlayer(), server.NewPlayer(), server.NewPlayer(), server.NewPlayer(), server.NewPlayer());
        server.SignIn(named, "Ann", create: true);
        server.Post("/teams/create", member, new { userName = "Ann", name = "Foxes", type = "Open" });
        server.Post("/payers/user/UpdatePurchase", payer, new { repoId = "lexiglade", purchaseItem = "coins", purchaseSum = "1" });
        server.Operate("gift", receiver.Id, "coin", "5");
        server.Post("/account/DeleteId", deleted);
        // A payer without a purchase and an entry on the boards do not save ann's account.
        server.Post("/payers/user/Create", ann);
        server.Post("/boards/players/update", ann, new { userId = ann.Id, name = "Ann", country = "" });

        // In all 1 + 88 + 2 = 91 days pass. ann was last seen on day 0 and goes. back came on day
        // 1, exactly 90 days before the end, and stays, as does bob, who came on day 89.
        server.Pass(Day);
        server.Login(back.Id, back.Password);
        server.Pass(88 * Day);
        Assert.Equal("success", Login(bob.Id, bob.Password));
        server.Pass(2 * Day);

        Assert.Equal(["unknown user", "success", "success", "success", "success", "success", "success", "deleted"],
            new[] { ann, bob, back, named, member, payer, receiver, deleted }.Select(user => Login(user.Id, user.Password)));
        Assert.DoesNotContain(ann.Id, server.Dump());
    }

    [Fact]
    public void An_address_makes_only_so_many_accounts_a_minute()
    {
        // ann and bob count as well, so 58 more make sixty for this address within the minute.
        Assert.Equal(58, Enumerable.Range(0, 100).Count(_ => server.Send("POST /account/CreateId").Status == 200));
        Assert.Equal("success", Login(ann.Id, ann.Password));
        server.Pass(60);
        Assert.Equal("success", server.Outcome("/account/CreateId"));
    }

    [Fact]
    public void Deleting_leaves_only_what_tells_the_accounts_own_devices()
    {
        // Gives the account a link, a save, shared data and a gift, so that the deletion has
        // something to remove in several places.
        string id = LinkAnn();
        server.SignIn(bob, "Ann");
        server.Post("/save/ReplaceDataIfNotEqual", ann, "deviceId=a&clientData[wallet]=5");
        server.Post("/shared/Update", ann, """{"intDataMap":{"a":1}}""");
        server.Operate("gift", ann.Id, "coin", "5");
        Assert.Equal("success", server.Outcome("/account/DeleteId", ann));

        // A line of the dump begins with its table and a colon. The two rows left let the server
        // answer "deleted" to ann's own password and "unknown user" to a wrong one.
        Assert.Equal(["accounts", "passwords"],
            server.Dump().Split('\n').Where(row => row.Contains(ann.Id) || row.Contains(id)).Select(row => row.Split(':')[0]));
        Assert.Equal(401, server.Send("POST /shared/Read", ann.Key).Status);
        Assert.Equal(("deleted", "unknown user"), (Login(ann.Id, ann.Password), Login(ann.Id, bob.Password)));
        // The name is free again, even with another password.
        Assert.Equal("success", SignIn("Ann", "a new password", create: true));
    }

    [Fact]
    public void A_password_whose_account_was_lost_in_a_repair_is_of_an_unknown_user()
    {
        // Removes the account's row directly and leaves its password behind, which no request here
        // would do.
        server.Backend.Data.Run("DELETE FROM accounts WHERE id = $1", ann.Id);
        Assert.Equal("unknown user", Login(ann.Id, ann.Password));
    }

    [Fact]
    public void Gifts_are_claimed_all_or_none_and_again_only_by_the_same_device()
    {
        string id = LinkAnn();
        server.SignIn(bob, "Ann");
        // The laptop is a second device in ann's account, let in by bob's proof of her name.
        var laptop = server.Login(ann.Id, $"{server.Post("/social/GetSocialId", bob, Social(id))["password"]}");
        server.Operate("gift", ann.Id, "coin", "5", "Enjoy");
        server.Operate("gift", ann.Id, "shop:big", "1");
        var items = server.Post("/gifts/LoadItems", laptop)["items"]!;
        // "shop:big" is split into the type "shop" and the item "big", while a plain "coin" gets
        // the type "inventory". A gift without a message gives an empty text.
        Assert.Equal(["inventory coin 5 Enjoy", "shop big 1 "],
            items.Select(item => $"{item["type"]} {item["itemId"]} {item["itemCount"]} {item["inGameNotiMsg"]}"));

        var (first, second) = ($"{items[0]!["_id"]}", $"{items[1]!["_id"]}");
        Assert.Equal("item not found", server.Outcome("/gifts/ReceiveItems", bob, new { itemId = second }));
        Assert.Equal("success", server.Outcome("/gifts/ReceiveItems", ann, new { itemId = second }));
        // ann's device already has the second gift, so the laptop's request for both fails as a
        // whole, and the first gift stays unclaimed.
        Assert.Equal("item not found", server.Outcome("/gifts/ReceiveMultipleItems", laptop, new { itemIds = new[] { first, second } }));
        Assert.Single(server.Post("/gifts/LoadItems", laptop)["items"]!);

        // A new session from the same password counts as the same device. It may therefore claim
        // the second gift again, as after a lost reply, and receives the first along with it.
        var restarted = server.Login(ann.Id, ann.Password);
        Assert.Equal("success", server.Outcome("/gifts/ReceiveMultipleItems", restarted, new { itemIds = new[] { first, second } }));
        Assert.Empty(server.Post("/gifts/LoadItems", laptop)["items"]!);
    }
}
