namespace Lexiglade.Accounts;

/// <summary>Where the account's login stands.</summary>
public enum LoginState { Connected, DuplicateLogin, Disconnected, TryConnect, SessionExpired }
