namespace Lexiglade.Accounts;

/// <summary>The player's way into the cloud save. With nothing to sign in to so far, nobody is invited and every sign-in fails.</summary>
public static class DataSyncManager
{
    public static void InviteSync() { }

    public static void Login(LoginBridge.TYPE type, bool isStartUp = false, Action<bool>? onComplete = null) => onComplete?.Invoke(false);
}
