namespace Lexiglade.Accounts;

/// <summary>The state of the account's login.</summary>
public enum LoginState { Connected, DuplicateLogin, Disconnected, TryConnect, SessionExpired }
