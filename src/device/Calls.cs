namespace Lexiglade.Device;

/// <summary>What the services without a face were asked in this run: the last 200 calls of each, in order. Any thread may call.</summary>
public static class Calls
{
    private const int Kept = 200;

    private sealed class State
    {
        public readonly Dictionary<string, Queue<string>> ByService = [];
    }

    public static void Note(string service, string call)
    {
        var all = Run.State<State>().ByService;
        lock (all)
        {
            if (!all.TryGetValue(service, out var calls))
                all[service] = calls = new Queue<string>();

            if (calls.Count == Kept)
                calls.Dequeue();

            calls.Enqueue(call);
        }
    }

    public static string[] Of(string service)
    {
        var all = Run.State<State>().ByService;
        lock (all)
            return [.. all.GetValueOrDefault(service) ?? []];
    }
}
