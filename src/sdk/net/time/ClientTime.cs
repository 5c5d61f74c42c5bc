namespace Lexiglade.Net;

/// <summary>Server time with a further jump that a developer keeps on the device.</summary>
public static class ClientTime
{
    public const string JumpSecKey = "ClientTime_JumpSec";

    public static int JumpSec
    {
        get => Preferences.Get(JumpSecKey, 0);
        set => Preferences.Set(JumpSecKey, value);
    }

    public static DateTime GetClientTime(bool ignoreServerJumpSec = false) =>
        ServerTime.Instance.GetServerTime(ignoreServerJumpSec).AddSeconds(ServerTime.Instance.IsCheater ? JumpSec : 0);
}
