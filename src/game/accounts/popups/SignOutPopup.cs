namespace Lexiglade.Accounts;

/// <summary>Marks an object and does nothing: signing out is the work of <see cref="SyncSignOutPopup"/>.</summary>
public sealed class SignOutPopup : Component;
