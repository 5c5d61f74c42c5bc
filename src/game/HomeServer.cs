using System.Data.Common;
using Lexiglade.Device;
using Lexiglade.Server;

namespace Lexiglade;

/// <summary>The server inside the game's window: no port, only a worker that takes the requests in order.</summary>
internal sealed class HomeServer : IAsyncDisposable
{
    /// <summary>Only the operator's bell ticks it, so that nothing wakes for it; a held request waits until it is touched.</summary>
    private static readonly TimeSpan Heartbeat = TimeSpan.FromDays(1);

    /// <summary>Damage to the server's files costs at most the changes of this time.</summary>
    private static readonly TimeSpan BetweenCopies = TimeSpan.FromMinutes(1);

    private readonly Lock gate = new();
    private readonly Timer copyTimer;
    private readonly TaskCompletionSource opened = new();
    private Task lastTurn;
    private string? folder;
    private Backend? backend;
    private FileSystemWatcher? bell;
    private bool isCopyDue, isStartFailing;

    public HomeServer()
    {
        lastTurn = opened.Task;
        copyTimer = new Timer(_ => InTurn(RenewCopy));
    }

    public OwnServer Door => new(ServerAddress.Home) { Inside = Send, Open = Open };

    /// <summary>What the game sent as it closed is still carried out.</summary>
    public async ValueTask DisposeAsync()
    {
        opened.TrySetResult();
        await InTurn(RenewCopy);
        await copyTimer.DisposeAsync();
        bell?.Dispose();
        backend?.Dispose();
    }

    /// <summary>Commands are carried out by another process, which cannot touch the requests that are held here.</summary>
    private static FileSystemWatcher? HearOperator(string folder, Backend server)
    {
        var watcher = new FileSystemWatcher(folder, Backend.BellFile) { NotifyFilter = NotifyFilters.LastWrite };
        watcher.Changed += (_, _) => server.Tick();
        try
        {
            watcher.EnableRaisingEvents = true;
            return watcher;
        }
        catch (IOException error)
        {
            Log.Info($"The operator's pushes will show at the next start: {error.Message}");
            watcher.Dispose();
            return null;
        }
    }

    /// <summary>Starts the server with the first request. After a failure, as on a full disk, each request tries again.</summary>
    /// <remarks>It never keeps its data in memory instead: a server that knows no one would make the player give up their account.</remarks>
    private Backend? Start()
    {
        if (backend != null || folder == null)
            return backend;

        try
        {
            backend = new Backend(new BackendSetup
            {
                Folder = folder,
                IsHome = true,
                Heartbeat = Heartbeat,
                Warn = Log.Warning,
                Fault = Log.Exception,
            });
            bell = HearOperator(folder, backend);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or DbException)
        {
            if (!isStartFailing)
                Log.Warning($"The server inside the game cannot start; trying again later: {error.Message}");

            isStartFailing = true;
        }

        return backend;
    }

    private void Open()
    {
        folder = Path.Combine(Run.DataFolder, "server");
        opened.TrySetResult();
    }

    private async Task<HttpResponseMessage> Send(HttpRequestMessage request, CancellationToken cancellation)
    {
        var call = request.ToCall();
        var answer = InTurn(() =>
        {
            CopySoon();
            return Start()?.Answer(call, cancellation) ?? Task.FromResult(Reply.Failure("No server", 503));
        });
        return (await answer.Unwrap().WaitAsync(cancellation)).ToResponse(call);
    }

    /// <summary>Only a request sets the timer, so that nothing wakes a game at rest.</summary>
    private void CopySoon()
    {
        if (!isCopyDue)
            copyTimer.Change(BetweenCopies, Timeout.InfiniteTimeSpan);

        isCopyDue = true;
    }

    private bool RenewCopy()
    {
        isCopyDue = false;
        backend?.RenewCopy();
        return true;
    }

    private Task<T> InTurn<T>(Func<T> work)
    {
        lock (gate)
        {
            var turn = lastTurn.ContinueWith(_ => work(), TaskScheduler.Default);
            lastTurn = turn;
            return turn;
        }
    }
}
