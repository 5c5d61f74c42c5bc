namespace Lexiglade.Accounts;

/// <summary>A way to sign in with a provider, whose id of the player the account is then linked to.</summary>
public abstract class LoginBridge
{
    /// <summary>The names go over the wire, the numbers into the preference store.</summary>
    public enum TYPE { NONE, FACEBOOK, APPLE, GOOGLE }

    public abstract string BridgeName { get; protected set; }
    public abstract bool IsReady { get; }
    public abstract bool IsCurrentPlatformSupported { get; }
    public abstract TYPE Type { get; }

    /// <summary>Who is signed in, as the provider knows them.</summary>
    public abstract string? UniqueId { get; }

    /// <summary>The last <see cref="Login"/> answered false because the player backed out.</summary>
    public bool WasCancelled { get; protected set; }

    /// <param name="callback">Called once, with whether someone is signed in now.</param>
    public abstract void Login(Action<bool>? callback);

    public abstract void Logout();

    /// <summary>Forgets who signed in, so that the next <see cref="Login"/> asks the provider again.</summary>
    public abstract void Reset();

    public virtual string GetDisplayName() => "Unknown";
    public virtual void GetFriends(Action<List<string>>? callback) => callback?.Invoke([]);
    public virtual string GetAccessToken() => "";

    public void SetCustomBridgeName(string name) => BridgeName = name;
}
