namespace Lexiglade.Accounts;

/// <summary>Which of two accounts goes on: this device's (the client), or the one that the identity is linked to (the server).</summary>
/// <remarks>NoReply means that the server did not answer, so a start asks again later instead of signing the player out.</remarks>
public enum ResolveDuplicateLoginResult { SelectClient, SelectServer, Error, NoReply }
