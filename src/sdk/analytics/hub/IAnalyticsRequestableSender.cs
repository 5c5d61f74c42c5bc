namespace Lexiglade.Analytics;

/// <summary>A back end that uploads in rounds.</summary>
public interface IAnalyticsRequestableSender : IAnalyticsSender
{
    /// <summary>Milliseconds between two rounds.</summary>
    int Interval { set; }

    int RequestCountAtOnce { set; }
}
