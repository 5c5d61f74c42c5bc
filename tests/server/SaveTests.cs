/*
 * Tests the cloud copy of a player's game, the upload limits and the shared values. A copy
 * consists of named sets, a stamp and the device registered for it. ReplaceDataIfNotEqual sends
 * sets as clientData and may replace the copy, UpdateData sends them as maps and adds to it, and
 * LoadDataIfNotEqual compares the caller's stamp, device and number of sets with the server's.
 * Tests pass the stamp from one reply into the next call, so the order of calls within a test
 * matters.
 */
using System.Text;

namespace Lexiglade.Server.Tests;

public sealed class SaveTests : IDisposable
{
    private readonly TestServer server = new();
    private readonly TestServer.User ann;

    public SaveTests() => ann = server.NewPlayer();

    public void Dispose() => server.Dispose();

    /// <summary>
    /// The form is compressed just as it is given, so a test must percent-encode special characters
    /// in the values itself.
    /// </summary>
    private JObject Upload(string route, string form) => TestServer.Read(
        server.Send($"POST /save/{route}", ann.Key, TestServer.Gzip(System.Text.Encoding.UTF8.GetBytes(form)), "Content-Encoding: gzip"));

    /// <summary>
    /// Returns the stamp of the copy after the call, or empty text if the reply has none, as after
    /// a refusal.
    /// </summary>
    private string Replace(string sets, string stamp = "NONE") =>
        $"{Upload("ReplaceDataIfNotEqual", $"deviceId=a&lastUpdatedAt={stamp}&{sets}")["lastUpdatedAt"]}";

    private JObject Load(string lastUpdatedAt = "NONE", string deviceId = "a", int keyCounts = 2) =>
        server.Post("/save/LoadDataIfNotEqual", ann, new { deviceId, lastUpdatedAt, keyCounts });

    [Fact]
    public void A_copy_is_equal_only_in_stamp_device_and_count_and_is_the_callers_own()
    {
        Assert.Equal("firstSync", $"{Load()["result"]}");
        string stamp = Replace("clientData[game]=%7B%22a%22%3A%22b+%26%3D%C3%A9%22%7D&clientData[day@3]=2026-03-01T00:00:00Z");
        // The first call matches in everything. Each of the others differs in one point: the
        // stamp, the device, or a count of 3 where the copy has 2 sets.
        Assert.Equal([true, false, false, false],
            new[] { Load(stamp), Load(), Load(stamp, "b"), Load(stamp, "a", 3) }.Select(reply => (bool)reply["isEqual"]!));
        // Values come back as the text that was sent, after form decoding: the plus sign is a
        // space, and neither the JSON nor the date is parsed and rewritten.
        Assert.Equal("""{"game":"{\"a\":\"b &=é\"}","day@3":"2026-03-01T00:00:00Z"}""", Json.Write(Load(stamp)["serverData"]));
        // The userId in the body names ann, but the key decides whose copy is read, and the new
        // player has none.
        Assert.Equal("firstSync", server.Outcome("/save/LoadDataIfNotEqual", server.NewPlayer(), new { deviceId = "a", userId = ann.Id }));
    }

    [Fact]
    public void Only_the_registered_device_adds_to_the_copy_and_replacing_another_devices_drops_the_rest()
    {
        string first = Replace("clientData[game]=1&clientData[wallet]=2");
        // The same sets in another order are no change.
        Assert.Equal("No Need for Data Sync",
            $"{Upload("ReplaceDataIfNotEqual", $"deviceId=a&lastUpdatedAt={first}&clientData[wallet]=2&clientData[game]=1")["result"]}");
        Assert.Equal("Unauthorized device", $"{Upload("UpdateData", "deviceId=b&maps[wallet]=3")["reason"]}");
        // This hands the copy over to device b. From here on, device a may no longer add to it.
        server.Post("/save/UpdateDeviceId", ann, new { deviceId = "b" });
        Assert.Equal("Unauthorized device", $"{Upload("UpdateData", "deviceId=a&maps[wallet]=4")["reason"]}");

        string second = $"{Upload("UpdateData", "deviceId=b&maps[wallet]=5")["lastUpdatedAt"]}";
        Assert.NotEqual(first, second);
        Assert.Equal("""{"game":"1","wallet":"5"}""", Json.Write(Load()["serverData"]));

        // An older game that goes on with the copy sends all sets that it knows.
        Assert.Equal(second, Replace("clientData[game]=1", second));
        // The stamp is still the current one, so the sender knows the copy and the set it leaves
        // out, wallet, survives.
        Assert.NotEqual(second, Replace("clientData[game]=6", second));
        Assert.Equal("""{"game":"6","wallet":"5"}""", Json.Write(Load()["serverData"]));
        // The call above gave the copy a new stamp, so this one is outdated. The upload now
        // replaces the whole copy, and wallet is gone.
        Replace("clientData[game]=7", second);
        Assert.Equal("""{"game":"7"}""", Json.Write(Load()["serverData"]));
    }

    [Fact]
    public void A_copy_that_has_changed_since_it_was_read_is_not_replaced()
    {
        Replace("clientData[game]=1&stamp=one");
        Upload("UpdateData", "deviceId=a&maps[game]=2&stamp=two");
        // The field replaced names the stamp of the copy that the sender has read. The copy is at
        // two by now, so an upload based on one would wipe out a change that the sender never saw.
        Assert.Equal("Changed since", $"{Upload("ReplaceDataIfNotEqual", "deviceId=b&clientData[game]=3&replaced=one")["reason"]}");
        Assert.Equal("success", $"{Upload("UpdateData", "deviceId=a&maps[day]=4&stamp=three")["result"]}");
        Assert.Equal("success", $"{Upload("ReplaceDataIfNotEqual", "deviceId=b&clientData[game]=3&replaced=three")["result"]}");
    }

    [Fact]
    public void A_copy_gets_the_stamp_of_its_upload()
    {
        // The sender chooses the stamp here, and the server must keep it instead of making its
        // own.
        Replace("clientData[game]=1&stamp=one");
        Assert.Equal("one", $"{Load()["lastUpdatedAt"]}");
        Assert.Equal("two", $"{Upload("UpdateData", "deviceId=a&maps[game]=2&stamp=two")["lastUpdatedAt"]}");
        Assert.Equal("two", $"{Load()["lastUpdatedAt"]}");
    }

    [Fact]
    public void An_account_that_is_full_keeps_what_it_had()
    {
        // Two sets of this size fit, 1.8 million characters, and a third would make 2.7 million.
        // The last check shows that stamp and number of sets are those from before the refusal.
        string much = new('x', 900_000);
        Replace($"clientData[a]={much}");
        string stamp = $"{Upload("UpdateData", $"deviceId=a&maps[b]={much}")["lastUpdatedAt"]}";
        Assert.Equal("Storage is full", $"{Upload("UpdateData", $"deviceId=a&maps[c]={much}")["reason"]}");
        Assert.True((bool)Load(stamp)["isEqual"]!);
    }

    [Fact]
    public void An_account_has_two_hundred_sets_at_most()
    {
        string Sets(int first, int count) => string.Concat(Enumerable.Range(first, count).Select(i => $"&maps[{i}]=1"));
        Replace("clientData[a]=1");
        // The set a counts too. 201 sets are too many for one upload; 199 more make exactly 200;
        // the next new name finds the account full. Empty text means that no reason was given,
        // because the upload succeeded.
        Assert.Equal(["Invalid input", "", "Storage is full"],
            new[] { Sets(0, 201), Sets(0, 199), Sets(199, 1) }.Select(sets => $"{Upload("UpdateData", $"deviceId=a{sets}")["reason"]}"));
    }

    [Fact]
    public void An_address_sends_so_much_a_day_however_it_is_packed_and_small_bodies_do_not_count()
    {
        server.Backend.Settings.MegabytesADay = 1;
        int Send(int length) => server.Send("POST /save/UpdateData", ann.Key,
            TestServer.Gzip(Encoding.UTF8.GetBytes($"deviceId=a&maps[a]={new string('x', length)}")), "Content-Encoding: gzip").Status;
        // Together these are 1.2 million bytes, more than the day's megabyte, yet all pass because
        // bodies of this size are not counted.
        Assert.All(Enumerable.Repeat(60_000, 20), length => Assert.Equal(200, Send(length)));
        // The repeated letter packs to very little, so a refusal at the second 700,000 proves that
        // the unpacked size counts.
        Assert.Equal((200, 429, 200), (Send(700_000), Send(700_000), Send(60_000)));
        Assert.Equal("success", server.Outcome("/account/Login", body: new { userId = ann.Id, password = ann.Password }));
        server.From = "10.0.0.2";
        // The account is the same, but the other address has its own allowance.
        Assert.Equal(200, Send(700_000));
        server.From = "10.0.0.1";
        server.Pass(86_400);
        Assert.Equal(200, Send(700_000));
    }

    [Fact]
    public void Shared_values_are_merged_or_replaced_and_cannot_sign_a_reader_out()
    {
        const string Phrase = "Invalid authentication credentials";
        server.Post("/shared/Update", ann, """{"intDataMap":{"a":1,"b":2},"floatDataMap":{"a":0.5}}""");
        server.Post("/shared/Update", ann, new { intDataMap = new { b = 3 }, stringDataMap = new { motto = Phrase } });
        var read = server.Send("POST /shared/Read", ann.Key);
        // The raw reply must not contain the phrase, though the parsed value below equals it. The
        // server therefore has to write it with JSON escapes.
        Assert.DoesNotContain(Phrase, read.Text);
        Assert.EndsWith($$$"""{"a":1,"b":3},"floatDataMap":{"a":0.5},"stringDataMap":{"motto":"{{{Phrase}}}"}}""",
            Json.Write(TestServer.Read(read)["common"]));

        var bob = server.NewPlayer();
        // The userId in the body must not direct the change to ann's values, whose reply stays the
        // same to the letter.
        server.Post("/shared/Replace", bob, new { userId = ann.Id, intDataMap = new { z = 0 } });
        Assert.Equal(read.Text, server.Send("POST /shared/Read", ann.Key).Text);
        // Unlike Update, which merged key by key above, Replace also empties the maps that are not
        // sent.
        server.Post("/shared/Replace", ann, new { intDataMap = new { c = 4 } });
        Assert.EndsWith("""{"c":4},"floatDataMap":{},"stringDataMap":{}}}""", server.Send("POST /shared/Read", ann.Key).Text);
    }
}
