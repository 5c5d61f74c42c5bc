using System.Globalization;

namespace Lexiglade.Net;

/// <summary>Our own time endpoint, which answers with fourteen digits and nothing else.</summary>
public sealed class CorvellaTimeGetter(string url) : BaseTimeGetter
{
    public static bool TryParse(string? reply, out DateTime time) =>
        DateTime.TryParseExact(reply, "yyyyMMddHHmmss", CultureInfo.InvariantCulture, DateTimeStyles.None, out time);

    public override async Task<FetchedTime> GetTime() => new(TryParse(await Fetch(url), out var time), time);
}
