namespace Lexiglade.Device;

public enum AdPrecision { Unknown, Estimated, PublisherProvided, Precise }

/// <summary>What one showing of an ad has earned, in millionths of its currency.</summary>
public sealed record AdValue(long Micros, AdPrecision Precision, string CurrencyCode = "USD")
{
    public static AdValue Nothing => new(0, AdPrecision.Precise);
}
