namespace Lexiglade.Analytics;

/// <summary>Chooses the two newest dumps for an upload.</summary>
public sealed class LogStorage : LogStorageBase
{
    private const int Sent = 2;

    public override string[] SelectLogFiles(IEnumerable<string> logFiles)
    {
        // Five dumps give the newest two, one dump gives that one, and none gives an empty array
        // without a log line.
        string[] all = NewestFirst(logFiles), chosen = [.. all.Take(Sent)];
        if (all.Length > 0)
            Log.Info($"total log files({all.Length}) : the first is {all[0]}, result count {chosen.Length}");

        return chosen;
    }
}
