using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Lexiglade.Accounts;

// The id and the password that the back end made for this device, and how they are kept.
public static partial class OrrinHelper
{
    public const string LoginInfoKey = "ORRIN_LOGIN_INFO";

    /// <summary>Begins a stored password that the key store has encrypted. Older versions stored plain text.</summary>
    private const string Sealed = "sealed:";

    private const double SecondsBetweenTries = 30;

    public sealed class LoginInfo
    {
        public string? userId { get; init; }
        public string? password { get; init; }
    }

    /// <summary>Null until the back end has made an account for this device.</summary>
    public static string? UserId => Info?.userId;

    /// <summary>Null if there is no account. Has no password while the key for it cannot be read.</summary>
    private static LoginInfo? Info => Own.Info ??= LoadInfo();

    private static LoginInfo? LoadInfo()
    {
        if (StoredRecord.Read<LoginInfo>(LoginInfoKey) is not { userId.Length: > 0, password.Length: > 0 } stored)
            return null;

        if (!stored.password.StartsWith(Sealed, StringComparison.Ordinal))
        {
            SaveInfo(stored).Forget();
            return stored;
        }

        try
        {
            return KeyStore.Unprotect(stored.password[Sealed.Length..]) is { } password
                ? new LoginInfo { userId = stored.userId, password = password }
                : null;
        }
        catch (IOException error)
        {
            Debugger.Warning($"The account cannot be used at the moment. {error.Message}");
            return new LoginInfo { userId = stored.userId };
        }
    }

    /// <summary>Stores the account with an encrypted password. Tries again while the key store has no key.</summary>
    private static async Task SaveInfo(LoginInfo info)
    {
        Own.Info = info;
        string? password;
        while ((password = KeyStore.Protect(info.password ?? "")) == null)
        {
            await Wait.UnscaledSeconds(SecondsBetweenTries);
            if (Own.Info != info)
                return;
        }

        PlayerPrefsUtil.SetObject(LoginInfoKey, new LoginInfo { userId = info.userId, password = Sealed + password });
        Preferences.Save();
    }
}
