using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lexiglade.Device;

/// <summary>A tree of JSON values on the server, which all players share. A missing value is null.</summary>
/// <remarks>
/// Reads and writes wait in one queue, and run in order. Without a connection, the queue waits and tries again. A call only fails, with a
/// <see cref="HostedException"/>, if the server's rules or limits refuse it.
/// </remarks>
public static class HostedDatabase
{
    private const string UnsentFile = "hosted-unsent";
    private const int TransactionTries = 25;
    private const double LongestHeartbeat = 86_400;

    private sealed record Write(string Method, string Path, string Json);
    private sealed record Snapshot(string Tag, JToken? Value, double Heartbeat);
    private sealed record Turn(Func<Task> Work, Write? Write);

    private sealed class State
    {
        public readonly List<Turn> Queue = [];
        public bool IsWorking;

        /// <summary>The unsent writes of each server. Null until <see cref="KeepUnsent"/> was called.</summary>
        public Dictionary<string, List<Write>>? Unsent;
    }

    private static State Own => Run.State<State>();

    public static Task<JToken?> Read(string path) => InTurn(async () => (await Fetch(path)).Value);

    /// <summary>Sets a value. Null removes it. A text is stored as a JSON text, so parse JSON before passing it.</summary>
    public static Task Set(string path, JToken? json) => Enqueue(new Write("PUT", path, JsonConvert.SerializeObject(json)));

    /// <summary>Sets several values, or none of them if one is refused. Their names are paths below this one.</summary>
    public static Task Update(string path, JObject children) => Enqueue(new Write("PATCH", path, JsonConvert.SerializeObject(children)));

    /// <summary>Replaces a value by one that is made from it. Repeats this if another player has changed the value meanwhile.</summary>
    /// <param name="change">Returns the new value. If it returns null, the value stays, and the result is false.</param>
    public static Task<bool> Transact(string path, Func<JToken?, JToken?> change) => InTurn(async () =>
    {
        for (int tries = 0; tries < TransactionTries; tries++)
        {
            var seen = await Fetch(path);
            if (change(seen.Value) is not { } made)
                return false;

            if (await TryReplace(path, seen.Tag, made))
                return true;
        }

        throw new HostedException(HostedError.Conflict, $"{path} keeps changing.");
    });

    /// <summary>Calls back with the present value, and after each change, until the result is disposed or the server refuses.</summary>
    public static IDisposable Watch(string path, Action<JToken?> changed, Action<HostedException>? refused = null)
    {
        var watching = new Watching();
        Follow(path, changed, refused ?? (error => Log.Warning($"{path} cannot be watched: {error.Message}")), watching.Token).Forget();
        return watching;
    }

    /// <summary>Stores all writes in a file until the server has received them. Sends those of earlier runs first.</summary>
    public static void KeepUnsent()
    {
        if (Own.Unsent != null)
            return;

        Own.Unsent = DeviceFile.Read<Dictionary<string, List<Write>>>(UnsentFile, servers => servers.Values.All(
            writes => writes?.All(write => write is { Method: "PUT" or "PATCH", Path: not null, Json: not null }) == true));
        Own.Queue.InsertRange(Own.IsWorking ? 1 : 0,
            Own.Unsent.GetValueOrDefault(ServerAddress.Current, []).Select(write => new Turn(() => SendLeftOver(write), write)));
        Remember();
        Work().Forget();
    }

    private static Task Enqueue(Write write) => InTurn(() => HostedRequest.Persist(() => Send(write)), write);

    private static Task<T> InTurn<T>(Func<Task<T>> work, Write? write = null)
    {
        var outcome = new TaskCompletionSource<T>();
        Own.Queue.Add(new Turn(async () =>
        {
            try
            {
                outcome.SetResult(await work());
            }
            catch (Exception error)
            {
                outcome.SetException(error);
            }
        }, write));
        if (write != null)
            Remember();

        Work().Forget();
        return outcome.Task;
    }

    private static async Task Work()
    {
        if (Own.IsWorking)
            return;

        // At the end of the run, the request under way fails. Throw here, so that its write stays in the file.
        for (Own.IsWorking = true; Own.Queue is [var turn, ..];)
        {
            await turn.Work();
            Run.Ending.ThrowIfCancellationRequested();
            Own.Queue.RemoveAt(0);
            if (turn.Write != null)
                Remember();
        }

        Own.IsWorking = false;
    }

    private static void Remember()
    {
        List<Write> writes = [.. Own.Queue.Select(turn => turn.Write).OfType<Write>()];
        if (Own.Unsent is not { } unsent || writes.SequenceEqual(unsent.GetValueOrDefault(ServerAddress.Current, [])))
            return;

        unsent[ServerAddress.Current] = writes;
        DeviceFile.Write(UnsentFile, unsent);
    }

    private static async Task SendLeftOver(Write write)
    {
        try
        {
            await HostedRequest.Persist(() => Send(write));
        }
        catch (HostedException error)
        {
            Log.Warning($"A write from an earlier run was refused: {error.Message}");
        }
    }

    private static async Task<bool> Send(Write write, string query = "")
    {
        var request = new HostedRequest(write.Method, $"db/{HostedRequest.Escape(write.Path)}{query}", Encoding.UTF8.GetBytes(write.Json));
        return HostedRequest.Read(await request.Send())["result"] is JValue { Value: "success" } ? true : throw HostedRequest.Garbled();
    }

    private static async Task<bool> TryReplace(string path, string tag, JToken made)
    {
        var write = new Write("PUT", path, JsonConvert.SerializeObject(made));
        int sent = 0;
        try
        {
            return await HostedRequest.Persist(() =>
            {
                sent++;
                return Send(write, $"?if={Uri.EscapeDataString(tag)}");
            });
        }
        catch (HostedException error) when (error.Kind == HostedError.Conflict)
        {
            // If a reply was lost, the change that came first may be our own.
            return sent > 1 && JToken.DeepEquals((await Fetch(path)).Value, made);
        }
    }

    /// <param name="known">If given, the server waits with its reply until the value differs from this one, or a heartbeat has
    /// passed.</param>
    private static Task<Snapshot> Fetch(string path, Snapshot? known = null, CancellationToken cancellation = default) =>
        HostedRequest.Persist(async () =>
        {
            string query = known == null ? "" : $"?unless={Uri.EscapeDataString(known.Tag)}";
            var request = new HostedRequest("GET", $"db/{HostedRequest.Escape(path)}{query}")
            {
                Patience = HostedRequest.UsualPatience + (known?.Heartbeat ?? 0),
            };
            var reply = HostedRequest.Read(await request.Send(cancellation));
            return (reply["tag"], reply["value"], reply["heartbeat"]) is (JValue { Value: string tag }, { } value, JValue beat)
                ? new Snapshot(tag, value.Type == JTokenType.Null ? null : value, SecondsOf(beat))
                : throw HostedRequest.Garbled();
        }, cancellation);

    private static double SecondsOf(JValue beat) =>
        beat.Value is long or double && (double)beat is >= 0 and <= LongestHeartbeat and var seconds ? seconds : LongestHeartbeat;

    private static async Task Follow(string path, Action<JToken?> changed, Action<HostedException> refused, CancellationToken ended)
    {
        try
        {
            for (Snapshot? known = null; ;)
            {
                var seen = await Fetch(path, known, ended);
                ended.ThrowIfCancellationRequested();
                if (seen.Tag != known?.Tag)
                    Log.Guard(changed, seen.Value);

                known = seen;
            }
        }
        catch (HostedException error) when (!ended.IsCancellationRequested)
        {
            refused(error);
        }
    }

    private sealed class Watching : IDisposable
    {
        private readonly CancellationTokenSource ended = new();

        public CancellationToken Token => ended.Token;

        public void Dispose() => ended.Cancel();
    }
}
