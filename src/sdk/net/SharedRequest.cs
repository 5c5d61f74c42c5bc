namespace Lexiglade.Net;

/// <summary>Sends one request at a time. All calls that come during a request share the next one. For the main thread.</summary>
public sealed class SharedRequest<T>
{
    private Task<T>? current, next;

    /// <param name="send">
    /// Starts the request, from the newest data. Not called if another call has already planned the next request.
    /// </param>
    public Task<T> Send(Func<Task<T>> send) =>
        next ?? (current is { IsCompleted: false } ? next = SendAfter(current, send) : current = send());

    private async Task<T> SendAfter(Task<T> earlier, Func<Task<T>> send)
    {
        await Task.WhenAny(earlier);
        next = null;
        return await (current = send());
    }
}
