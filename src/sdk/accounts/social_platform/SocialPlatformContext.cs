namespace Lexiglade.Social;

/// <summary>Holds the records of achievements and leaderboards. As a component it is obsolete: nothing reads its fields.</summary>
public sealed class SocialPlatformContext : Component
{
    public PlatformID platform;
    public bool GpgsEnableSavedGames, GpgsRequireGooglePlus;
    public SeAchievementDescription[] achievements = [];
    public SeLeaderboard[] leaderboards = [];

    [Obsolete("The module is SocialPlatformInstance, and its records are in SocialPlatformScriptable.")]
    public SocialPlatformContext() { }

    public enum PlatformID { PlayerPrefs, AppleGameCenter, Facebook, GooglePlayGames, Mock }

    /// <param name="icon">The name of a sprite.</param>
    public sealed record SeAchievementDescription(
        string id, string title, string unAchievedDesc, string achievedDesc, bool hidden, int points, string? icon, string? googleKey);

    public sealed record SeLeaderboard(
        string id, string? icon, string title, string scoreSuffix_single, string scoreSuffix_plural, string? googleKey);

    private sealed class State
    {
        public SocialPlatformInstance? Instance;
    }

    /// <summary>The module, as it was when this was first read.</summary>
    public static SocialPlatformInstance? Instance => Run.State<State>().Instance ??= SocialPlatformInstance.Instance;
}
