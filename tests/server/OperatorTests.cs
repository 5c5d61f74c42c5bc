/*
 * Tests the operator's commands, the settings file and the care taken of the data folder,
 * including damaged, missing and locked files. Each test has its own temporary folder, and several
 * open a second TestServer on it to stand for a command run beside a running server or for a later
 * start. Those servers must be closed before Dispose deletes the folder. With isHome a server
 * recovers from a damaged database by itself; without it, it refuses to start and leaves the files
 * as they are.
 */
using System.Data.Common;
using System.Security.Cryptography;
using System.Text;

namespace Lexiglade.Server.Tests;

public sealed class OperatorTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lexiglade-server-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// Asks for a profile as the game does: the query is encrypted with AES in CBC mode and sent as
    /// Base64, and the reply is read back the same way. The channel key serves as the initial
    /// vector too, so it has to be 16 bytes long.
    /// </summary>
    private static JObject Profile(TestServer server, string vid)
    {
        using var cipher = Aes.Create();
        cipher.Key = Encoding.ASCII.GetBytes(server.Backend.Settings.ChannelKey);
        string query = Convert.ToBase64String(cipher.EncryptCbc(Encoding.UTF8.GetBytes($"protocolVer=2.1&vid={vid}"), cipher.Key));
        string reply = server.Send($"GET /api/v1/profile?data={Uri.EscapeDataString(query)}").Text;
        return JObject.Parse(Encoding.UTF8.GetString(cipher.DecryptCbc(Convert.FromBase64String(reply), cipher.Key)));
    }

    [Fact]
    public void Flags_and_thirty_days_of_messages_reach_one_vendor_id_also_from_beside_a_running_server()
    {
        using var server = new TestServer(folder);
        // The second server is closed before the first is asked, so the flags and the message must
        // travel through the shared folder.
        using (var beside = new TestServer(folder))
        {
            beside.Operate("flags", "v1", "7");
            beside.Operate("message", "v1", "1 + 1", "coin", "2");
        }

        var profile = Profile(server, "v1");
        var message = Assert.Single(profile["message"]!);
        // The message text arrives percent-encoded, so "1 + 1" becomes 1%20%2B%201.
        Assert.Equal("7 1%20%2B%201 coin 2", $"{profile["userLv"]} {message["desc"]} {message["item"]} {message["amount"]}");
        // A vendor id without flags or messages gets the level 1024 and an empty list.
        Assert.Equal("""{"protocolVer":"2.1","userLv":1024,"message":[]}""", Json.Write(Profile(server, "v2")));
        server.Pass(30 * 86400);
        Assert.Empty(Profile(server, "v1")["message"]!);
    }

    /// <summary>
    /// USER stands for the id of a new player, which is known only at run time. Such a player is an
    /// account of the game, not a hosted user, so "push" does not find it.
    /// </summary>
    [Theory]
    [InlineData("dance", "the commands are")]
    [InlineData("gift nobody coin 5", "no player")]
    [InlineData("gift USER coin -5", "no whole number")]
    [InlineData("gift USER bulb 5", "no item 'bulb'. The items are:\ncoin (Coin), magic (Wand), board (Magnifier), answer (Bulb), GainLevel")]
    [InlineData("gift USER shop:nothing 1", "shop:starterbundle, ")]
    [InlineData("gift USER shop:200coins 1001", "from 1 to 1000")]
    [InlineData("message v1 Hello shuffle 1", "no item 'shuffle'")]
    [InlineData("message v1 Hello coin", "usage")]
    [InlineData("push USER Title Text", "no hosted user")]
    public void A_wrong_command_says_why(string command, string why)
    {
        using var server = new TestServer();
        string[] words = command.Replace("USER", server.NewPlayer().Id).Split(' ');
        // Line endings are made alike because the list of items spans lines and the expected text
        // uses "\n".
        Assert.Contains(why, Assert.Throws<OperatorError>(() => server.Operate(words)).Message.ReplaceLineEndings("\n"));
    }

    [Fact]
    public void A_players_name_cannot_steer_the_terminal()
    {
        using var server = new TestServer();
        var ann = server.NewPlayer();
        // U+202E reverses the direction of the text after it in a terminal, so it must be printed
        // as "?".
        server.Post("/social/LinkSocialId", ann, new { socialType = "APPLE", socialId = server.SignIn(ann, "A\u202Enn", create: true) });
        Assert.Equal($"USER {ann.Id}  2026-03-10 12:00  A?nn", server.Operate("players"));
    }

    /// <summary>
    /// The cases break the file in different ways: cut-off JSON, a list instead of an object, a
    /// wrong type, and values out of range.
    /// </summary>
    [Theory]
    [InlineData("{")]
    [InlineData("[]")]
    [InlineData("""{"rate":"fast"}""")]
    [InlineData("""{"channelKey":"short"}""")]
    [InlineData("""{"country":"Germany"}""")]
    [InlineData("""{"connections":0}""")]
    public void Settings_are_read_again_when_they_change_and_broken_ones_leave_the_last(string broken)
    {
        using var server = new TestServer(folder);
        string file = Path.Combine(folder, "settings.json");
        // A first start writes an empty settings file.
        Assert.Equal("{}\n", File.ReadAllText(file));
        // Both rounds expect the same answers: the first shows that the good file is read while
        // the server runs, the second that the broken one does not replace it.
        foreach (string text in new[] { """{"remoteConfig":{"promotion":"on"},"timeJumpSeconds":60,"publishers":null}""", broken })
        {
            File.WriteAllText(file, text);
            Assert.Equal("""[{"name":"promotion","value":"on"}]""",
                Json.Write(server.Post("/config/getConfig", body: new { platform = "android" })["data"]));
            // The jump of 60 seconds shows up as a "diff" of 60,000 milliseconds and leaves "now"
            // as it is.
            Assert.Equal("""{"now":1773144000000,"diff":60000}""", server.Send("GET /getTime").Text);
        }

        // The null in the file must become an empty list, not a null that later code would trip
        // over.
        Assert.Empty(server.Backend.Settings.Publishers);
        // Two requests met the broken file, but it is reported once, and not in the words of the
        // JSON library.
        Assert.DoesNotContain("Error setting value", Assert.Single(server.Warnings));
    }

    [Fact]
    public void In_a_file_with_all_settings_only_changed_ones_count_as_written()
    {
        const string Former = """
            {
              "remoteConfig": {}, "hostedValues": {}, "storeVersions": {}, "ecpmCaps": {}, "country": "DE", "timeJumpSeconds": 0,
              "channelKey": "LexigladeChannel", "sheetId": "", "publishers": [], "seasonDays": 7, "tiers": [], "highestLevel": 309,
              "highestRushScore": 3000, "rate": 600, "proxy": "", "connections": 200, "megabytesADay": 200, "accountsADay": 2000,
              "mostMegabytes": 10000
            }
            """;
        // Values equal to a default, present or former, count as not written, so just the country
        // and the rate are left.
        Assert.Equal("""{"country":"DE","rate":600}""", Json.Write(SettingsFile.WrittenIn(Former)));
        Assert.Equal("""{"rate":1200}""", Json.Write(SettingsFile.WrittenIn("""{"rate":1200,"tiers":null}""")));

        // An empty proxy counts as not written either, so the default address applies.
        File.WriteAllText(Path.Combine(folder, "settings.json"), """{"proxy":""}""");
        using var server = new TestServer(folder);
        Assert.Equal("127.0.0.1", server.Backend.Settings.Proxy);
    }

    [Fact]
    public void One_server_uses_a_folder_at_a_time_and_commands_work_beside_it()
    {
        // The lock keeps a second server out, but a command opens the folder without asking for
        // it.
        using (DataFolder.Lock(folder))
        {
            Assert.Contains("Another server", Assert.Throws<OperatorError>(() => DataFolder.Lock(folder)).Message);
            using var beside = new TestServer(folder);
            beside.Operate("players");
        }

        // Once released, the lock can be taken again.
        DataFolder.Lock(folder).Dispose();
    }

    [Fact]
    public void Commands_that_only_read_take_no_write_lock()
    {
        using var running = new TestServer(folder);
        running.NewPlayer();
        // The "sheet" command needs a sheet by this name to find.
        running.Backend.Data.Run("INSERT INTO sheets (book, name) VALUES ('a', 'Levels')");
        // This takes SQLite's write lock and holds it, so a command that tried to write, even
        // while opening the file, would fail.
        running.Backend.Data.Run("BEGIN IMMEDIATE");
        using (var beside = new TestServer(folder))
        {
            foreach (string[] command in new string[][] { ["players"], ["events"], ["logs", $"{folder}/logs"], ["sheet", "Levels"] })
                beside.Operate(command);
        }

        running.Backend.Data.Run("ROLLBACK");
    }

    [Fact]
    public void A_bell_that_cannot_be_written_is_no_failure_of_the_command()
    {
        // A folder in the place of the bell file makes writing it fail. The test passes if Ring
        // does not throw.
        Directory.CreateDirectory(Path.Combine(folder, Backend.BellFile));
        DataFolder.Ring(folder);
    }

    [Fact]
    public void Only_the_servers_user_can_read_its_files_and_a_folder_that_was_there_keeps_its_rights()
    {
        if (OperatingSystem.IsWindows())
            return;

        // Open is 755 in octal, readable by everyone, and Private is 600.
        const UnixFileMode Open = (UnixFileMode)0b111_101_101, Private = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        File.SetUnixFileMode(folder, Open);
        File.WriteAllText(Path.Combine(folder, "settings.json"), "{}");
        // The settings file exists before the server does and is too open, so its rights have to
        // be narrowed, unlike those of the folder.
        File.SetUnixFileMode(Path.Combine(folder, "settings.json"), Open);

        using var only = DataFolder.Lock(folder);
        using var server = new TestServer(folder);
        server.NewPlayer();
        string[] files = Directory.GetFiles(folder);
        // The count makes sure that the loop below does not pass because files are absent.
        Assert.Equal(5, files.Length);
        foreach (string file in files)
            Assert.Equal(Private, File.GetUnixFileMode(file));

        Assert.Equal(Open, File.GetUnixFileMode(folder));
    }

    [Fact]
    public void A_higher_level_or_rush_score_than_the_settings_allow_counts_as_the_highest_also_if_it_is_stored()
    {
        using var server = new TestServer(folder);
        var ann = server.NewPlayer();
        // One object holds the fields of several requests, so it can be sent to each of them.
        var claim = new
        {
            userId = ann.Id, name = "Ann", userName = "Ann", country = "", type = "Open", score1 = int.MaxValue, score2 = int.MaxValue,
            deviceId = "a", rankingId = "rush", tier = "1", score = int.MaxValue,
        };
        string teamId = $"{server.Post("/teams/create", ann, claim)["teamId"]}";
        server.Post("/rankings/Register", ann, claim);
        // Reads the score back from the three places that show it: the player board, the team and
        // the rush group.
        string Highest() => string.Join(' ',
            server.Post("/boards/players/list", ann, claim)["global"]![0]!["score1"],
            server.Post("/teams/read", ann, new { teamId })["members"]![0]!["score1"],
            server.Post("/rankings/GetMyGroup", ann, claim)["ranking"]!.First!.First!["score"]);

        server.Post("/boards/players/update", ann, claim);
        server.Post("/rankings/Submit", ann, claim);
        Assert.Equal("309 309 3000", Highest());
        // The higher scores are stored by now, so the lower limits have to be applied when
        // reading.
        File.WriteAllText(Path.Combine(folder, "settings.json"), """{"highestLevel":100,"highestRushScore":50}""");
        Assert.Equal("100 100 50", Highest());
    }

    [Fact]
    public void A_data_file_from_before_a_column_was_added_goes_on()
    {
        TestServer.User ann;
        using (var first = new TestServer(folder))
        {
            ann = first.NewPlayer();
            // Dropping the column gives the file the shape it had before "made" existed; the next
            // start has to add it.
            first.Backend.Data.Run("ALTER TABLE accounts DROP COLUMN made");
        }

        using var second = new TestServer(folder);
        second.NewPlayer();
        // After a hundred days the account without a recorded date must still be there.
        second.Pass(100 * 86400);
        Assert.Equal("success", second.Outcome("/account/Login", body: new { userId = ann.Id, password = ann.Password }));
    }

    [Fact]
    public void A_first_start_that_was_cut_off_can_be_repeated()
    {
        // With a folder in the place of its log, SQLite cannot make the tables.
        var obstacle = Directory.CreateDirectory(Path.Combine(folder, $"{Database.FileName}.new-wal"));
        // The tables are made in a file with ".new" in its name, so a failed start leaves no
        // half-made database under the real name.
        Assert.ThrowsAny<DbException>(() => new TestServer(folder));
        obstacle.Delete();

        new TestServer(folder).Dispose();
        Assert.Empty(Directory.GetFiles(folder, "*.new*"));
    }

    [Theory]
    [InlineData("first page")]
    [InlineData("later pages")]
    [InlineData("empty")]
    [InlineData("missing, but not its log")]
    public void By_itself_a_server_refuses_a_damaged_file_and_leaves_all_files_alone(string how)
    {
        string file = Path.Combine(folder, Database.FileName);
        TestServer.User ann;
        using (var first = new TestServer(folder))
        {
            ann = first.NewPlayer();
            // This moves the first player into the main file and empties the log. The second
            // player, made next, is then in the log alone.
            first.Backend.Data.Run("PRAGMA wal_checkpoint(TRUNCATE)");
            first.NewPlayer();
            // The copies are taken while the server is open, since closing it would merge the log
            // into the main file and delete it.
            foreach (string ending in new[] { "", "-wal" })
                File.Copy(file + ending, $"{file}{ending}.killed");
        }

        // With the copies back in place, the folder looks as if the server had been killed.
        File.Move(file + "-wal.killed", file + "-wal");
        File.Move(file + ".killed", file, overwrite: true);
        byte[] whole = File.ReadAllBytes(file), damaged = [.. whole];
        // The first 4096 bytes are the first page with the file's header. For "later pages" that
        // page stays whole and the rest is overwritten.
        damaged.AsSpan(how == "later pages" ? 4096.. : ..4096).Fill(0x5A);
        if (how.StartsWith("missing"))
            File.Delete(file);
        else
            File.WriteAllBytes(file, how == "empty" ? [] : damaged);

        var before = Contents();
        string message = Assert.Throws<OperatorError>(() => new TestServer(folder)).Message;
        Assert.Contains(file, message);
        Assert.Contains("\"Backups\"", message);
        // Refusing must not touch the files, or the log that is needed for a repair could be lost.
        Assert.Equal(before, Contents());

        // With the whole file back, the untouched log still fits and the player is found.
        File.WriteAllBytes(file, whole);
        using var again = new TestServer(folder);
        Assert.Equal("success", again.Outcome("/shared/Read", ann));

        // SQLite makes the "-shm" file anew for each start.
        Dictionary<string, string> Contents() => Directory.GetFiles(folder).Where(each => !each.EndsWith("-shm"))
            .ToDictionary(each => each, each => Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(each))));
    }

    [Fact]
    public void A_server_by_itself_closes_when_it_finds_a_damaged_page()
    {
        using var server = new TestServer(folder);
        var ann = server.NewPlayer();
        // Moves the pages out of the log, so that damage to the main file is what the server
        // reads.
        server.Backend.Data.Run("PRAGMA wal_checkpoint(TRUNCATE)");
        using (var file = new FileStream(Path.Combine(folder, Database.FileName), FileMode.Open, FileAccess.Write, FileShare.ReadWrite))
        {
            // The first page stays whole, so the file still opens as a database and the damage
            // shows only when a later page is read.
            file.Position = 4096;
            file.Write(new byte[file.Length - 4096]);
        }

        // Frees SQLite's page cache; otherwise the login could be answered from memory.
        server.Backend.Data.Run("PRAGMA shrink_memory");
        Assert.Equal(503, server.Send("POST /account/Login", body: new { userId = ann.Id, password = ann.Password }).Status);
        // After the damage is found, even a request for the time is refused.
        Assert.Equal(503, server.Send("GET /getTime").Status);
        Assert.Contains("\"Backups\"", server.Backend.Damage!.Message);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3 * 4096)]
    public void Inside_a_game_a_damaged_file_is_put_aside_and_the_server_goes_on(int damagedFrom)
    {
        TestServer.User ann;
        using (var first = new TestServer(folder, isHome: true))
            ann = first.NewPlayer();

        // A second start shows that the file was good before it is damaged.
        using (var second = new TestServer(folder, isHome: true))
            Assert.Equal("success", second.Outcome("/shared/Read", ann));

        string file = Path.Combine(folder, Database.FileName);
        byte[] bytes = File.ReadAllBytes(file);
        bytes.AsSpan(damagedFrom, 4096).Fill(0x5A);
        File.WriteAllBytes(file, bytes);

        using var third = new TestServer(folder, isHome: true);
        Assert.Contains("put aside", Assert.Single(third.Warnings));
        // The damaged file is kept byte for byte under another name, so its contents can still be
        // examined.
        Assert.Equal(bytes, File.ReadAllBytes(Assert.Single(Directory.GetFiles(folder, "*.damaged-*"))));
        // The server goes on with an empty database, so the old account is gone but new ones work.
        Assert.Equal("unknown user", third.Outcome("/account/Login", body: new { userId = ann.Id, password = ann.Password }));
        Assert.Equal("success", third.Outcome("/shared/Read", third.NewPlayer()));
    }

    [Theory]
    [InlineData("missing", true)]
    [InlineData("damaged", true)]
    [InlineData("damaged like its copy", false)]
    [InlineData("killed, and its log is missing", true)]
    public void Inside_a_game_a_copy_takes_the_place_of_a_file_that_is_missing_or_damaged(string how, bool isKnown)
    {
        string file = Path.Combine(folder, Database.FileName), copy = file + ".copy";
        TestServer.User ann;
        using (var first = new TestServer(folder, isHome: true))
        {
            ann = first.NewPlayer();
            // From here the copy holds the player, so it can stand in for the main file.
            first.Backend.RenewCopy();
            if (how.StartsWith("killed"))
            {
                // Copies the main file while the server is open, without its log, and then removes
                // the copy made above. The player must be known all the same.
                File.Copy(file, file + ".killed");
                File.Delete(copy);
            }
        }

        if (how.StartsWith("killed"))
            File.Move(file + ".killed", file, overwrite: true);
        else if (how == "missing")
            File.Delete(file);
        else
            File.WriteAllText(file, "damaged");

        // With both files damaged nothing is left to restore, so the server starts without the
        // player.
        if (!isKnown)
            File.WriteAllText(copy, "damaged");

        using var second = new TestServer(folder, isHome: true);
        Assert.Equal(isKnown ? "success" : "unknown user",
            second.Outcome("/account/Login", body: new { userId = ann.Id, password = ann.Password }));
    }

    [Fact]
    public void A_full_disk_refuses_requests_until_there_is_room()
    {
        using var server = new TestServer(folder);
        // SQLite does not go below the file's present size, so this stops growth. A few accounts
        // still fit into free space on existing pages.
        server.Backend.Data.Run("PRAGMA max_page_count = 1");
        // Distinct keeps the order of first appearance, so 200 has to come before 503.
        int[] statuses = [.. Enumerable.Range(0, 50).Select(_ => server.Send("POST /account/CreateId").Status).Distinct()];
        Assert.Equal([200, 503], statuses);

        // With room again the same server must work without a restart.
        server.Backend.Data.Run("PRAGMA max_page_count = 100000");
        Assert.Equal("success", server.Outcome("/shared/Read", server.NewPlayer()));
    }
}
