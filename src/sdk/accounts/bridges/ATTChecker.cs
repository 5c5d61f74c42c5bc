using Lexiglade.Device;

namespace Lexiglade.Accounts;

public enum ATTrackingAuthorizationStatus { NOT_DETERMINED, RESTRICTED, DENIED, AUTHORIZED }

/// <summary>Whether the social kit may track the player. This platform does not ask, and gives it no advertising id.</summary>
public static class ATTChecker
{
    public static ATTrackingAuthorizationStatus GetAuthorizationStatus() => ATTrackingAuthorizationStatus.AUTHORIZED;

    public static string? GetIdentifierForAdvertising()
    {
        Log.Info($"OrrinFacebook :: Platform '{Phone.Platform}' not supported");
        return null;
    }
}
