namespace Lexiglade.Accounts;

/// <summary>Does nothing. <see cref="SyncSignOutPopup"/> signs the player out.</summary>
public sealed class SignOutPopup : Component;
