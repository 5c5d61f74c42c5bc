/*
 * Fetches a JSON reply and turns its milliseconds into a UTC time and a jump in seconds; a reply
 * without a time, or one that cannot be read, gives the default value, whose success is false.
 */
using Newtonsoft.Json;
using Q7RModule.SimpleJsonBase;

namespace Lexiglade.Net;

/// <summary>An endpoint that tells the time, and a developer's jump, as JSON in milliseconds.</summary>
public sealed class CustomTimeGetter(string url) : BaseTimeGetter
{
    private sealed record Reply(long? now, long? diff);

    public override async Task<FetchedTime> GetTime()
    {
        string? body = await Fetch(url);
        try
        {
            // A diff of 1500 becomes a jump of 1.5 seconds, and a missing one becomes 0.
            return SimpleJsonConverter.Deserialize<Reply>(body ?? "") is { now: { } now } reply
                ? new FetchedTime(true, now.ToDateTime(), (reply.diff ?? 0) * .001f)
                : default;
        }
        catch (Exception error) when (error is JsonException or ArgumentOutOfRangeException)
        {
            Debugger.Log($"The time reply cannot be read: {error.Message}");
            return default;
        }
    }
}
