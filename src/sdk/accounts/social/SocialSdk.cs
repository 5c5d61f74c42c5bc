namespace Lexiglade.Accounts;

/// <summary>The social network's kit. The game has none so far, so it starts at once and reports to nobody.</summary>
public static class SocialSdk
{
    /// <summary>Starts the kit unless it runs already, then tells it that the game is in use.</summary>
    public static void InitAndActivateApp() { }
}
