namespace Lexiglade.Accounts;

/// <summary>How a login ended; without an account service so far it cannot fail.</summary>
public enum LoginResult { Success }
