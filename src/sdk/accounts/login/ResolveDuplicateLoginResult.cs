namespace Lexiglade.Accounts;

/// <summary>Which of two accounts goes on: this device's (the client), or the one that the identity is linked to (the server).</summary>
public enum ResolveDuplicateLoginResult { SelectClient, SelectServer, Error }
