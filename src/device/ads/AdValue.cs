namespace Lexiglade.Device;

public enum AdPrecision { Unknown, Estimated, PublisherProvided, Precise }

/// <summary>The revenue of one ad that was shown, in millionths of its currency.</summary>
public sealed record AdValue(long Micros, AdPrecision Precision, string CurrencyCode = "USD")
{
    public static AdValue Nothing => new(0, AdPrecision.Precise);
}
