using System.Globalization;

namespace Lexiglade.Net;

/// <summary>Asks our own time service, whose reply consists of fourteen digits.</summary>
public sealed class CorvellaTimeGetter(string url) : BaseTimeGetter
{
    public static bool TryParse(string? reply, out DateTime time) =>
        DateTime.TryParseExact(reply, "yyyyMMddHHmmss", CultureInfo.InvariantCulture, DateTimeStyles.None, out time);

    public override async Task<FetchedTime> GetTime() => new(TryParse(await Fetch(url), out var time), time);
}
