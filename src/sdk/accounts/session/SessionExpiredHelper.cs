namespace Lexiglade.Accounts;

/// <summary>Tells the player that the login has run out. No login does so far, so there is no popup for it.</summary>
public static class SessionExpiredHelper
{
    public static Task Show() => Task.CompletedTask;
}
