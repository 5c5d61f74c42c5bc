using System.Data.Common;
using Lexiglade.Device;
using Lexiglade.Server;

namespace Lexiglade;

/// <summary>The server inside the game's window: no port and no timer, only a worker that takes the requests in order.</summary>
internal sealed class HomeServer : IAsyncDisposable
{
    /// <summary>It is never ticked, so that nothing wakes for it; a held request waits until it is touched.</summary>
    private static readonly TimeSpan Heartbeat = TimeSpan.FromDays(1);

    private readonly Lock gate = new();
    private readonly TaskCompletionSource opened = new();
    private Task lastTurn;
    private Lazy<Backend?>? backend;

    public HomeServer() => lastTurn = opened.Task;

    public OwnServer Door => new(ServerAddress.Home) { Inside = Send, Open = Open };

    /// <summary>What the game sent as it closed is still carried out.</summary>
    public async ValueTask DisposeAsync()
    {
        opened.TrySetResult();
        await InTurn(() => true);
        if (backend is { IsValueCreated: true })
            backend.Value?.Dispose();
    }

    // Not in memory instead: a server that knows no one would make the player give up their account.
    private static Backend? Start(string? folder)
    {
        try
        {
            return new Backend(new BackendSetup
            {
                Folder = folder,
                IsHome = true,
                Heartbeat = Heartbeat,
                Warn = Log.Warning,
                Fault = Log.Exception,
            });
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or DbException)
        {
            Log.Warning($"The server inside the game cannot start: {error.Message}");
            return null;
        }
    }

    private void Open()
    {
        // A second copy of the game keeps nothing, here as little as in the store.
        string? folder = Preferences.HeldByAnotherCopy ? null : Path.Combine(Run.DataFolder, "server");
        backend = new Lazy<Backend?>(() => Start(folder));
        opened.TrySetResult();
    }

    private async Task<HttpResponseMessage> Send(HttpRequestMessage request, CancellationToken cancellation)
    {
        var call = request.ToCall();
        var answer = InTurn(() => backend?.Value?.Answer(call, cancellation) ?? Task.FromResult(Reply.Failure("No server", 503)));
        return (await answer.Unwrap().WaitAsync(cancellation)).ToResponse(call);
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
