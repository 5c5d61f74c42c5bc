namespace Lexiglade.Analytics;

/// <summary>Senders of one type count as the same, so the hub holds at most one of each.</summary>
public sealed class AnalyticsSenderComparer : IEqualityComparer<IAnalyticsSender>
{
    public bool Equals(IAnalyticsSender? x, IAnalyticsSender? y) => x?.AnalyticsType == y?.AnalyticsType;
    public int GetHashCode(IAnalyticsSender obj) => 0;
}
