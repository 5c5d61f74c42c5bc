using System.Globalization;
using Lexiglade.Puzzle;
using Lexiglade.Teams;
using Q7RPlatform.Core;

namespace Lexiglade.Shell;

/// <summary>The player's level, for many screens, and the price and the cool-down of a team.</summary>
/// <remarks>No screen uses the cool-down, so a player who leaves a team can found or join another at once.</remarks>
public static class CommonFunctions
{
    public const string LastJoinKey = "last_create_covey_date";

    private static TimeSpan? CoolDown =>
        Preferences.GetPastDate(LastJoinKey, Run.Clock.Now) is var joined && joined > DateTime.MinValue ? restTimeFromNow(joined) : null;

    /// <summary>The number on the home page's play button, from 1. The number falls when the player replays an old level.</summary>
    public static int GetMyLevel() =>
        RoreZururo.GetLevel(Root.Data.gameData.record.currPackIndex, Root.Data.gameData.record.currLevelIndex);

    /// <summary>The number of the first level that the player has not cleared, from 1. Other players see this number.</summary>
    public static int GetFurthestLevel()
    {
        var (pack, level) = RoreZururo.FurthestPlace;
        return RoreZururo.GetLevel(pack, level);
    }

    /// <summary>The rest of a cool-down that began at this date. Negative once it is over.</summary>
    public static TimeSpan restTimeFromNow(DateTime date) =>
        date - Run.Clock.Now + (Profile.IsEnableCheat ? TimeSpan.FromMinutes(5) : TimeSpan.FromDays(1));

    public static string GetLastDate() => CoolDown is { } left ? $"{left.Hours:D2}:{left.Minutes:D2}:{left.Seconds:D2} Left" : "";

    public static void SetDateUserJoin()
    {
        Preferences.Set(LastJoinKey, Run.Clock.Now.ToString(CultureInfo.InvariantCulture));
        Preferences.Save();
    }

    public static bool IsAvailableJoin() => CoolDown is not { Ticks: > 0 };

    public static int GetTeamCreatePrice() => CoveyCustom.TeamCreatePrice;
}
