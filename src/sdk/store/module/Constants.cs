using Lexiglade.Device;

namespace Lexiglade.Store;

/// <summary>Words in the store module's preferences and events.</summary>
internal static class Constants
{
    public const string FAIL = "fail";
    public const string SUCCESS = "success";
    public const string YES = "yes";
    public const string NO = "no";
    public const string TRY = "try";
    public const string IS_RICH_KEY = $"{Phone.BundleIdentifier}.isRich";
}
