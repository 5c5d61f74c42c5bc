namespace Lexiglade.Accounts;

/// <summary>A way to sign in with a social account; so far only their names.</summary>
public abstract class LoginBridge
{
    public enum TYPE { NONE, FACEBOOK, APPLE, GOOGLE }
}
