namespace Q7VXConfig;

/// <summary>The settings of the account service, which lives at two addresses.</summary>
public sealed class OrrinConfig() : ServiceSettings<OrrinConfig>(ConfigKey.Orrin)
{
    public static string LoginUrl => Config?.loginUrl ?? "";
    public static string SocialUrl => Config?.socialUrl ?? "";
    public static int TimeOutSec => (Config ?? new()).timeOutSec;

    public string? loginUrl { get; set; }
    public string? socialUrl { get; set; }
    public int timeOutSec { get; set; } = 15;
}
