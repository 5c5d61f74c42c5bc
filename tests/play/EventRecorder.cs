using System.Globalization;
using Lexiglade.Analytics;

namespace Lexiglade.Play;

/// <summary>A sender that gets every analytics event and keeps it, across restarts, until it is taken.</summary>
public sealed class EventRecorder : AnalyticsMockSender
{
    private readonly List<string> lines = [];

    public EventRecorder(HeadlessHost host) => host.Watching += () => AnalyticsHelper.AddSender(this);

    /// <summary>The events since the last time: the name, then each value as <c>key=value</c>, in order.</summary>
    public IReadOnlyList<string> Take()
    {
        string[] taken = [.. lines];
        lines.Clear();
        return taken;
    }

    public override void SendLog(string eventName, EventParameters eventParameters) => lines.Add(string.Join(' ',
        eventParameters.dict.Select(entry => string.Create(CultureInfo.InvariantCulture, $"{entry.Key}={entry.Value}"))
            .Prepend(eventName)));
}
