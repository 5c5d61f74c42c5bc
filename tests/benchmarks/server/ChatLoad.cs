using System.Diagnostics;
using System.Text;
using System.Text.RegularExpressions;
using Lexiglade.Server;
using Newtonsoft.Json.Linq;

namespace Lexiglade.Benchmarks;

/// <summary>The server by itself, in a process of its own, with twenty teams that all chat at once. All are full but the last.</summary>
internal static class ChatLoad
{
    private const int TeamCount = 20, PerSecond = 100, Seconds = 10;

    /// <summary>The first seconds, in which the runtime compiles. Their messages can count as lost, but not as slow.</summary>
    private const int WarmUpSeconds = 3;

    public static void Measure(Table table) => Measure(table, attack: null);

    /// <param name="attack">Attacks the server during the whole measurement, from another address.</param>
    public static void Measure(Table table, Func<Attacker, Task>? attack)
    {
        // The benchmark is the proxy of its players, who each have an address of their own.
        var folder = Directory.CreateTempSubdirectory("lexiglade-");
        File.WriteAllText(Path.Combine(folder.FullName, "settings.json"), """{"proxy":"127.0.0.1"}""");
        var accounts = WriteTeams(folder.FullName);
        string program = Path.GetFullPath(
            $"../../Lexiglade.Server/{new DirectoryInfo(AppContext.BaseDirectory).Name}/Lexiglade.Server.dll", AppContext.BaseDirectory);
        using var server = Process.Start(
            new ProcessStartInfo("dotnet", [program, "--data", folder.FullName, "--listen", "http://127.0.0.1:0"])
            {
                RedirectStandardOutput = true,
            })!;
        try
        {
            var address = new Uri(Regex.Match(server.StandardOutput.ReadLine() ?? "", "http://[0-9.:]+").Value);
            using var attacker = attack == null ? null : new Attacker(address, attack);
            Task.Run(() => Chat(table, server, address, accounts, slowest: attack == null ? 100 : 250)).GetAwaiter().GetResult();
            server.Refresh();
            table.Figure("the server's highest resident memory", server.PeakWorkingSet64 / 1e6, goal: 400, "MB");
            if (attacker != null)
                table.Figure("replies to the attacker", attacker.Answered, goal: null, "");
        }
        finally
        {
            server.Kill();
            server.WaitForExit();
            folder.Delete(recursive: true);
        }
    }

    // Writes directly into the file. Over the network, the server would refuse so many accounts from one address.
    private static List<Chatter.Account> WriteTeams(string folder)
    {
        using var backend = new Backend(new BackendSetup { Folder = folder });
        List<Chatter.Account> accounts = [];
        string teamId = "";
        for (int i = 0; i < TeamCount * Server.Teams.Capacity - 1; i++)
        {
            var account = Post("/account/CreateId", "", new { });
            string key = $"{account["session"]}", name = $"Player {i}";
            if (i % Server.Teams.Capacity == 0)
                teamId = $"{Post("/teams/create", key, new { userName = name, name = $"Team {i}", type = "Open" })["teamId"]}";
            else
                Post("/teams/members/create", key, new { teamId, name });

            Post("/boards/players/update", key, new { userId = account["userId"], name, score1 = i, country = "" });
            accounts.Add(new Chatter.Account($"{account["userId"]}", key, teamId));
        }

        return accounts;

        JObject Post(string path, string key, object body) => JObject.Parse(backend.Answer(new Call("POST", new Uri($"http://server{path}"),
            new Dictionary<string, string> { ["apikey"] = key }, Encoding.UTF8.GetBytes(Json.Write(body)))).Result.Text);
    }

    private static async Task Chat(Table table, Process server, Uri address, List<Chatter.Account> accounts, double slowest)
    {
        using var network = new HttpClient(new SocketsHttpHandler { UseProxy = false, UseCookies = false }) { BaseAddress = address };
        var players = accounts.ConvertAll(account => new Chatter(network, account));
        foreach (var some in players.Chunk(Server.Teams.Capacity))
            await Task.WhenAll(some.Select(player => player.Enter()));

        var random = new Random(1);
        int first = WarmUpSeconds * PerSecond;
        long[] sentAt = new long[first + Seconds * PerSecond];
        var (clock, busyBefore, sendings) = (Stopwatch.StartNew(), TimeSpan.Zero, new List<Task>());
        var said = players.Select(player => player.TeamId).Distinct().ToDictionary(team => team, _ => new List<int>());
        for (int number = 0; number < sentAt.Length; number++)
        {
            if (TimeSpan.FromSeconds(number / (double)PerSecond) - clock.Elapsed is { Ticks: > 0 } early)
                await Task.Delay(early);

            if (number == first)
                busyBefore = server.TotalProcessorTime;

            var speaker = players[random.Next(players.Count)];
            said[speaker.TeamId].Add(number);
            sentAt[number] = Stopwatch.GetTimestamp();
            sendings.Add(speaker.Say(number));
        }

        var busy = server.TotalProcessorTime - busyBefore;
        await Task.WhenAll(sendings);
        await Task.Delay(TimeSpan.FromSeconds(2));

        var heard = players.ConvertAll(player => (player.TeamId, Messages: player.Heard));
        double[] times =
        [
            .. heard.SelectMany(player => player.Messages).Where(message => message.Number >= first)
                .Select(message => Stopwatch.GetElapsedTime(sentAt[message.Number], message.At).TotalMilliseconds).Order(),
        ];
        int lost = heard.Sum(player => said[player.TeamId].Except(player.Messages.Select(message => message.Number)).Count());
        int astray = heard.Sum(player => player.Messages.Zip(player.Messages.Skip(1)).Count(two => two.First.Stored >= two.Second.Stored));

        table.Figure("deliveries in ten seconds", times.Length, goal: null, "");
        table.Figure("lost", lost, goal: 0, "");
        table.Figure("doubled or out of order", astray, goal: 0, "");
        table.Figure("from sending to hearing, median", times[times.Length / 2], goal: null, "ms");
        table.Figure("from sending to hearing, slowest hundredth", times[times.Length * 99 / 100], slowest, "ms");
        table.Figure("the server's share of a core", 100 * busy.TotalSeconds / Seconds, goal: null, "%");
    }
}
