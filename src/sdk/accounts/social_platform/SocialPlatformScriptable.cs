namespace Lexiglade.Social;

/// <summary>The game's achievements and leaderboards, as the resource holds them.</summary>
public sealed class SocialPlatformScriptable
{
    public SocialPlatformContext.PlatformID platform;
    public bool GpgsEnableSavedGames, GpgsRequireGooglePlus;
    public SocialPlatformContext.SeAchievementDescription[] achievements = [];
    public SocialPlatformContext.SeLeaderboard[] leaderboards = [];
}
