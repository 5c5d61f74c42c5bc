/*
 * Tests the purchase records of players through the routes under /payers/user, and the store
 * versions that the server announces for an app. xunit builds a new instance for each test case,
 * so a case has its own server and its own player, ann. Buy sends a purchase and returns the
 * outcome as text, which is "success" or the reason of a refusal.
 */
namespace Lexiglade.Server.Tests;

public sealed class PayerTests : IDisposable
{
    private const string App = "lexiglade";

    private readonly TestServer server = new();
    private readonly TestServer.User ann;

    public PayerTests() => ann = server.NewPlayer();

    public void Dispose() => server.Dispose();

    [Fact]
    public void Only_who_has_proved_a_name_reads_or_joins_its_records()
    {
        string socialId = server.SignIn(ann, "robin", create: true);
        Buy(ann, "4.99");
        Buy(ann, "1.99", "another");
        Assert.Equal("success", server.Outcome("/payers/user/UpdateSocial", ann, new { repoId = App, socialId }));

        var bob = server.NewPlayer();
        Buy(bob, "0.99");
        // Bob sends the right socialId without having signed in to it. Knowing the id is not
        // enough: the link is refused, and Read returns his own record alone.
        Assert.Equal("not signed in", server.Outcome("/payers/user/UpdateSocial", bob, new { repoId = App, socialId }));
        Assert.Equal([bob.Id], Readers(bob));
        Assert.Equal(1, Count(bob));

        server.SignIn(bob, "robin");
        Assert.Equal([ann.Id, bob.Id], Readers(bob));
        // Three purchases were sent in all, two by ann and one by bob, yet both counts are 2.
        Assert.Equal((2, 2), (Count(ann), Count(bob)));

        server.Post("/account/DeleteId", ann);
        Assert.DoesNotContain($"payers: {ann.Id}", server.Dump());

        IEnumerable<string> Readers(TestServer.User user) =>
            server.Post("/payers/user/Read", user, new { repoId = App, socialId })["user"]!.Select(record => $"{record["userId"]}");

        int Count(TestServer.User user) => (int)server.Post("/payers/user/ReadAll", user, new { socialId })["response"]!["purchaseCount"]!;
    }

    [Theory]
    [InlineData("4,99")]
    [InlineData("-1")]
    [InlineData("NaN")]
    [InlineData("1e38")]
    [InlineData(null)]
    public void A_price_that_is_none_is_not_recorded(string? price)
    {
        // Comparing whole dumps also catches a half-written record, which the outcome alone would
        // not show.
        string before = server.Dump();
        Assert.Equal("Invalid input", Buy(ann, price));
        Assert.Equal(before, server.Dump());
    }

    [Fact]
    public void A_player_replaces_no_record_but_their_own()
    {
        var bob = server.NewPlayer();
        Assert.Equal("not your record", Replace(new { userId = bob.Id, purchaseCount = 7 }));
        Assert.Equal("Invalid input", Replace(new { purchaseCount = -7 }));
        Assert.Equal("success", Replace(new { purchaseCount = 7 }));
        Buy(ann, "1");

        // Create returns the record that exists instead of resetting it: 7 from Replace plus 1
        // purchase is 8. Bob's 0 shows that nothing reached his record.
        Assert.Equal([8, 0], new[] { ann, bob }.Select(user => (int)server.Post("/payers/user/Create", user)["user"]!["purchaseCount"]!));

        string Replace(object newData) => server.Outcome("/payers/user/Replace", ann, new { repoId = App, newData });
    }

    [Fact]
    public void Each_app_is_told_the_versions_that_the_settings_name_for_it()
    {
        server.Backend.Settings.StoreVersions[App] = [new("1.2.0", 10200, 3, "New chapters")];
        Assert.Equal("""[{"version":"1.2.0","versionCode":10200,"priority":3,"message":"New chapters"}]""", Versions(App));
        // The last name decodes to ../settings.json, so a path in place of an app finds nothing,
        // just like an unknown or empty name.
        Assert.All(new[] { "other", "", "..%2Fsettings.json" }, app => Assert.Equal("[]", Versions(app)));

        string Versions(string app) => server.Send($"GET /api/storeupdate/{app}").Text;
    }

    private string Buy(TestServer.User user, string? purchaseSum, string repoId = App) =>
        server.Outcome("/payers/user/UpdatePurchase", user, new { repoId, purchaseItem = "bundle", purchaseSum });
}
