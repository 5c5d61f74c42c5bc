namespace Lexiglade.Device;

/// <summary>The result of the sign-in sheet.</summary>
/// <param name="Who">Null if the sign-in has failed or was cancelled.</param>
/// <param name="AccessToken">Contains only the player's id, and gives access to nothing.</param>
public sealed record SignInResult(SignedIn? Who, string? AccessToken, bool Cancelled);

/// <summary>A player's name at the server, and the id that the server made for it.</summary>
public sealed record SignedIn(string Id, string Name);
