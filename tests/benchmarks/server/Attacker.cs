using System.Net;
using System.Net.Sockets;
using System.Text;
using Lexiglade.Server;
using Newtonsoft.Json.Linq;

namespace Lexiglade.Benchmarks;

/// <summary>A stranger who tries to stop the server from one address, without a right to anything.</summary>
internal sealed class Attacker : IDisposable
{
    private const int Connections = 30;
    private const string League = "/hosted/db/new_rankings/1215/groups";

    private static readonly byte[] LargeBody = new byte[32 << 20];

    private readonly CancellationTokenSource end = new();
    private readonly HttpClient network;
    private readonly Task attack;
    private int answered;

    public Attacker(Uri server, Func<Attacker, Task> way)
    {
        network = new HttpClient(new SocketsHttpHandler { UseProxy = false, ConnectCallback = Connect }) { BaseAddress = server };
        attack = Task.Run(() => way(this));
    }

    /// <summary>How many of its requests the server has answered, if only with a refusal.</summary>
    public int Answered => answered;

    /// <summary>Ends the attack. Throws if it had already ended by itself.</summary>
    public void Dispose()
    {
        end.Cancel();
        attack.GetAwaiter().GetResult();
        network.Dispose();
        end.Dispose();
    }

    /// <summary>Fills the weekly league with rows, watches all of it, and goes on writing.</summary>
    public async Task FloodLeague()
    {
        var keys = await Repeat(3, () => KeyFrom("/hosted/signin", "token"));
        foreach (string key in keys)
        {
            var rows = Enumerable.Range(0, 8000).ToDictionary(i => $"{i / 40}/{key[..8]}-{i}/score", i => i);
            await Send(HttpMethod.Patch, League, key, Json.Write(rows));
        }

        await Task.WhenAll(keys.SelectMany(key => Enumerable.Range(0, 7).Select(i => Watch(i < 4 ? League : $"{League}/1", key))
            .Append(Forever(() => Send(HttpMethod.Put, $"{League}/1/{key[..8]}/score", key, $"{Random.Shared.Next()}")))));
    }

    /// <summary>Puts players with large shared values at the head of the leaderboard, which every game fetches.</summary>
    public async Task BloatLeaders()
    {
        var values = Enumerable.Range(0, 3500).ToDictionary(i => $"{i}", _ => new string('x', 500));
        var keys = await Repeat(10, async () =>
        {
            var account = JObject.Parse(await Send(HttpMethod.Post, "/account/CreateId", "", ""));
            string key = $"{account["session"]}";
            foreach (var some in values.Chunk(1500))
                await Send(HttpMethod.Post, "/shared/Update", key, Json.Write(new { stringDataMap = some.ToDictionary() }));

            await Send(HttpMethod.Post, "/shared/Update", key, Json.Write(new { stringDataMap = new { motto = new string('x', 500) } }));
            await Send(HttpMethod.Post, "/boards/players/update", key,
                Json.Write(new { userId = account["userId"], name = "Best", score1 = int.MaxValue, country = "" }));
            return key;
        });
        await Task.WhenAll(keys.Select(key => Forever(() => Send(HttpMethod.Post, "/boards/players/list", key, """{"country":""}"""))));
    }

    public Task SendLargeBodies() => Many(() => Send(HttpMethod.Put, "/hosted/files/x", "", new ByteArrayContent(LargeBody)));

    public Task OpenAccounts() => Many(() => Send(HttpMethod.Post, "/account/CreateId", "", ""));

    /// <summary>Joins the first team that has a free place, and talks without a pause.</summary>
    public async Task FloodChat()
    {
        var account = JObject.Parse(await Send(HttpMethod.Post, "/account/CreateId", "", ""));
        string userId = $"{account["userId"]}", key = $"{account["session"]}";
        var teams = JObject.Parse(await Send(HttpMethod.Post, "/teams/list", key, """{"search":""}"""));
        string teamId = $"{teams["teams"]!.First(team => (int)team["memberCount"]! < Server.Teams.Capacity)["_id"]}";
        await Send(HttpMethod.Post, "/teams/members/create", key, Json.Write(new { teamId, name = "Loud" }));

        var member = new Chatter(network, new Chatter.Account(userId, key, teamId));
        await member.Enter();
        await Many(async () =>
        {
            await member.Say(Chatter.Noise).WaitAsync(end.Token).ContinueWith(_ => { }, TaskScheduler.Default);
            Interlocked.Increment(ref answered);
        });
    }

    /// <summary>Binds to an address of this machine that no player uses.</summary>
    private static async ValueTask<Stream> Connect(SocketsHttpConnectionContext context, CancellationToken cancellation)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        socket.Bind(new IPEndPoint(IPAddress.Parse("127.0.0.2").MapToIPv6(), 0));
        await socket.ConnectAsync(context.DnsEndPoint, cancellation);
        return new NetworkStream(socket, ownsSocket: true);
    }

    private static async Task<List<T>> Repeat<T>(int times, Func<Task<T>> work)
    {
        List<T> results = [];
        while (results.Count < times)
            results.Add(await work());

        return results;
    }

    private Task Many(Func<Task> deed) => Task.WhenAll(Enumerable.Range(0, Connections).Select(_ => Forever(deed)));

    private async Task Forever(Func<Task> deed)
    {
        while (!end.IsCancellationRequested)
            await deed();
    }

    private Task Watch(string path, string key)
    {
        string tag = "";
        return Forever(async () =>
        {
            string reply = await Send(HttpMethod.Get, $"{path}?unless={tag}", key, "");
            tag = reply.StartsWith("{\"tag\"", StringComparison.Ordinal) ? reply.Split('"')[3] : "";
        });
    }

    private async Task<string> KeyFrom(string path, string member) => $"{JObject.Parse(await Send(HttpMethod.Post, path, "", ""))[member]}";

    private Task<string> Send(HttpMethod method, string path, string key, string body) =>
        Send(method, path, key, new ByteArrayContent(Encoding.UTF8.GetBytes(body)));

    /// <summary>Returns the reply, whatever it is. An attacker who is cut off comes back.</summary>
    private async Task<string> Send(HttpMethod method, string path, string key, HttpContent body)
    {
        using var request = new HttpRequestMessage(method, path) { Content = body, Headers = { { "apikey", key } } };
        try
        {
            using var response = await network.SendAsync(request, end.Token);
            Interlocked.Increment(ref answered);
            return await response.Content.ReadAsStringAsync(end.Token);
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException)
        {
            return "";
        }
    }
}
