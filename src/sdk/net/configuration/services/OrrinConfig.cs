namespace Q7VXConfig;

/// <summary>The settings of the account service.</summary>
public sealed class OrrinConfig() : ServiceSettings<OrrinConfig>(ConfigKey.Orrin)
{
    public string? loginUrl { get; set; }
    public string? socialUrl { get; set; }
    public int timeOutSec { get; set; } = 15;

    public static string LoginUrl => Current?.loginUrl ?? "";
    public static string SocialUrl => Current?.socialUrl ?? "";
    public static int TimeOutSec => (Current ?? new()).timeOutSec;
}
