namespace Lexiglade.Net;

/// <summary>The reply of a time source: the UTC time, and the seconds by which a developer's clock is ahead of it.</summary>
public readonly record struct FetchedTime(bool success, DateTime time, float jumpSec = 0);

/// <summary>A source of the true time.</summary>
public interface ITimeGetter
{
    Task<FetchedTime> GetTime();
}

/// <summary>A source of the time that fetches once at a time: a new fetch, or the end of the source, cancels the one under way.</summary>
public abstract class BaseTimeGetter : ITimeGetter, IDisposable
{
    private const float TimeOut = 5;

    private CancellationTokenSource? cancelTokenSrc;

    public abstract Task<FetchedTime> GetTime();

    public void Dispose()
    {
        (var running, cancelTokenSrc) = (cancelTokenSrc, null);
        running?.Cancel();
    }

    /// <summary>Returns the body of the reply, whatever its status, or null if no reply came.</summary>
    protected async Task<string?> Fetch(string url)
    {
        Dispose();
        cancelTokenSrc = new CancellationTokenSource();
        var (error, body) = await WebRequestHelper.Get(url, TimeOut).WaitAsync(cancelTokenSrc.Token);
        return error.isNetworkError ? null : body;
    }
}
