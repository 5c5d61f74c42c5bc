namespace Lexiglade.Net;

/// <summary>Server time, plus the seconds by which a developer has set the clock ahead on this device.</summary>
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
