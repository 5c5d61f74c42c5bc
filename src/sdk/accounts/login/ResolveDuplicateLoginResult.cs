namespace Lexiglade.Accounts;

/// <summary>Whose progress goes on in the account of the identity: this device's (the client), or the account's own (the server).</summary>
/// <remarks>NoReply means that the server did not answer, so a start asks again later instead of signing the player out.</remarks>
public enum ResolveDuplicateLoginResult { SelectClient, SelectServer, Error, NoReply }
