namespace Q7RModule.CommonLog;

/// <summary>The names of the values in lower case, as the events contain them.</summary>
public static class ExtString
{
    public static string ToLowerString(this Classification classification) => classification.ToString().ToLowerInvariant();
    public static string ToLowerString(this How how) => how.ToString().ToLowerInvariant();
}
