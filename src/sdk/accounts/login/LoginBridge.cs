namespace Lexiglade.Accounts;

/// <summary>Signs in with a provider. The account is then linked to the provider's id of the player.</summary>
public abstract class LoginBridge
{
    /// <summary>Keep the names, which are sent to the server, and the numbers, which are stored.</summary>
    public enum TYPE { NONE, FACEBOOK, APPLE, GOOGLE }

    public abstract string BridgeName { get; protected set; }
    public abstract bool IsReady { get; }
    public abstract bool IsCurrentPlatformSupported { get; }
    public abstract TYPE Type { get; }

    /// <summary>The provider's id of the player who is signed in.</summary>
    public abstract string? UniqueId { get; }

    /// <summary>True if the last <see cref="Login"/> failed because the player cancelled it.</summary>
    public bool WasCancelled { get; protected set; }

    /// <param name="callback">Called once, with whether a player is signed in now.</param>
    public abstract void Login(Action<bool>? callback);

    public abstract void Logout();

    /// <summary>Forgets who signed in, so that the next <see cref="Login"/> asks the provider again.</summary>
    public abstract void Reset();

    public virtual string GetDisplayName() => "Unknown";
    public virtual void GetFriends(Action<List<string>>? callback) => callback?.Invoke([]);
    public virtual string GetAccessToken() => "";

    public void SetCustomBridgeName(string name) => BridgeName = name;
}
