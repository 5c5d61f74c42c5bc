namespace Lexiglade.Device;

/// <summary>How the sign-in sheet ended.</summary>
/// <param name="Who">None when it failed or was cancelled.</param>
/// <param name="AccessToken">It only carries the id, and opens nothing.</param>
public sealed record SignInResult(SignedIn? Who, string? AccessToken, bool Cancelled);

/// <summary>A player's name at the server, and the id that the server made for it.</summary>
public sealed record SignedIn(string Id, string Name);
