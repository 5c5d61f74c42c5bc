using System.IO.Compression;
using System.Text;

namespace Lexiglade.Server.Tests;

/// <summary>A back end on a clock of its own, and the requests of its clients. An error inside it fails the test.</summary>
public sealed class TestServer : IDisposable
{
    public const string Password = "eight letters";

    private readonly Clock clock = new();
    private readonly List<Exception> faults = [];

    /// <param name="isHome">Whether it is the server inside a game.</param>
    public TestServer(string? folder = null, bool isHome = false) => Backend = new Backend(new BackendSetup
    {
        Folder = folder,
        IsHome = isHome,
        Time = clock,
        PasswordRounds = 10,
        Warn = Warnings.Add,
        Fault = faults.Add,
    });

    /// <summary>An account, or a hosted user.</summary>
    public sealed record User(string Id, string Key, string Password = "");

    public Backend Backend { get; }
    public List<string> Warnings { get; } = [];
    public string From { get; set; } = "10.0.0.1";

    public static byte[] Gzip(byte[] bytes)
    {
        using var packed = new MemoryStream();
        using (var stream = new GZipStream(packed, CompressionLevel.Fastest))
            stream.Write(bytes);

        return packed.ToArray();
    }

    public static JObject Read(Reply reply) => Json.Read<JObject>(reply.Text)!;

    /// <summary>The reply of a request that is not held, or no longer.</summary>
    public static Reply Now(Task<Reply> answer) => answer.IsCompleted ? answer.Result : throw new InvalidOperationException("It is held.");

    /// <param name="request">Like "POST /account/Login".</param>
    /// <param name="body">Bytes and texts go as they are, all else as JSON.</param>
    public Task<Reply> Begin(string request, string? key = null, object? body = null, string? header = null, CancellationToken? gone = null)
    {
        Dictionary<string, string> headers = key == null ? [] : new() { ["APIKEY"] = key };
        if (header?.Split(": ") is [var name, var value])
            headers[name] = value;

        byte[] bytes = body as byte[] ?? Encoding.UTF8.GetBytes(body == null ? "" : body as string ?? Json.Write(body));
        var call = new Call(request.Split(' ')[0], new Uri($"http://test{request.Split(' ')[1]}"), headers, bytes) { From = From };
        return Backend.Answer(call, gone ?? default);
    }

    public Reply Send(string request, string? key = null, object? body = null, string? header = null) =>
        Now(Begin(request, key, body, header));

    public JObject Post(string path, User? user = null, object? body = null) => Read(Send($"POST {path}", user?.Key, body));

    /// <summary>The reason of a reply, or else its result.</summary>
    public string Outcome(string path, User? user = null, object? body = null) =>
        Post(path, user, body) is var reply && $"{reply["reason"]}" is not "" and var reason ? reason : $"{reply["result"]}";

    public User NewPlayer()
    {
        var reply = Post("/account/CreateId");
        return new User($"{reply["userId"]}", $"{reply["session"]}", $"{reply["password"]}");
    }

    public User Login(string userId, string password) =>
        new(userId, $"{Post("/account/Login", body: new { userId, password })["session"]}", password);

    public User NewHostedUser()
    {
        var reply = Post("/hosted/signin");
        return new User($"{reply["uid"]}", $"{reply["token"]}");
    }

    /// <summary>Signs in, and returns the social id.</summary>
    public string SignIn(User user, string name, bool create = false) =>
        $"{Post("/provider/SignIn", user, new { name, password = Password, create })["id"]}";

    public string Operate(params string[] words) => string.Join('\n', Backend.Operate(words));

    public void Pass(double seconds)
    {
        clock.Passed += TimeSpan.FromSeconds(seconds);
        Backend.Tick();
    }

    /// <summary>Every row of every table.</summary>
    public string Dump() => string.Join('\n',
        from table in Backend.Data.Rows("SELECT name FROM sqlite_schema WHERE type = 'table'", row => row.GetString(0))
        from line in Backend.Data.Rows($"SELECT * FROM {table}",
            row => string.Join('|', Enumerable.Range(0, row.FieldCount).Select(row.GetValue)))
        select $"{table}: {line}");

    public void Dispose()
    {
        Backend.Dispose();
        Assert.Empty(faults);
    }

    private sealed class Clock : TimeProvider
    {
        public TimeSpan Passed { get; set; }
        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override long GetTimestamp() => Passed.Ticks;
        public override DateTimeOffset GetUtcNow() => new DateTimeOffset(2026, 3, 10, 12, 0, 0, TimeSpan.Zero) + Passed;
    }
}
