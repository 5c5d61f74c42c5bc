using System.Data.Common;
using Lexiglade.Device;
using Lexiglade.Server;

namespace Lexiglade;

/// <summary>The server inside the game's process. It has no port. A worker handles the requests one after the other.</summary>
internal sealed class HomeServer : IAsyncDisposable
{
    /// <summary>How long a request is held at most. The time is long, so that nothing wakes a game at rest.</summary>
    private static readonly TimeSpan Heartbeat = TimeSpan.FromDays(1);

    /// <summary>How old the copy of the server's data can get. If the data is damaged, the changes since the copy are lost.</summary>
    private static readonly TimeSpan BetweenCopies = TimeSpan.FromMinutes(1);

    private readonly Lock gate = new();
    private readonly Timer copyTimer;
    private readonly TaskCompletionSource opened = new();
    private Task lastTurn;
    private string? folder;
    private Backend? backend;
    private FileSystemWatcher? operatorWatcher;
    private bool isCopyDue, isStartFailing;

    public HomeServer()
    {
        lastTurn = opened.Task;
        copyTimer = new Timer(_ => InTurn(RenewCopy));
    }

    public OwnServer Connection => new(ServerAddress.Home) { Inside = Send, Open = Open };

    /// <summary>Stops the server, after it has handled what the game sent as it closed.</summary>
    public async ValueTask DisposeAsync()
    {
        opened.TrySetResult();
        await InTurn(RenewCopy);
        await copyTimer.DisposeAsync();
        operatorWatcher?.Dispose();
        backend?.Dispose();
    }

    /// <summary>Lets the server check its held requests after each command of the operator, which runs in another process.</summary>
    private static FileSystemWatcher? WatchOperator(string folder, Backend server)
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
    /// <remarks>The server never keeps its data in memory instead: without accounts, it would make the player give up theirs.</remarks>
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
            operatorWatcher = WatchOperator(folder, backend);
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
