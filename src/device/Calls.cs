namespace Lexiglade.Device;

/// <summary>Records the calls of services that show nothing on the screen: the last 200 of each in this run. Thread-safe.</summary>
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
