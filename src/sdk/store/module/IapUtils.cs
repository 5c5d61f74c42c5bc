namespace Lexiglade.Store;

/// <summary>Reads the failures that the store tells as texts.</summary>
public static class IapUtils
{
    private static readonly ArgumentCheck Check = new(nameof(IapUtils));

    /// <summary>Only names count: an error text of "0" must not pass for a success.</summary>
    public static Reason Str2Reason(string? str)
    {
        Check.NotEmpty(str);
        return Enum.GetValues<Reason>()
            .FirstOrDefault(reason => reason.ToString().Equals(str, StringComparison.OrdinalIgnoreCase), Reason.Unknown);
    }
}
