using Lexiglade.Puzzle;
using Lexiglade.Rankings;
using Q7RModule.Core;

namespace Lexiglade.Events;

/// <summary>Sends the weekend game's best score to the rush, or to the league before it, and returns the player's place.</summary>
public static class WeekendScore
{
    /// <summary>The player's last known place, as a text for the screen.</summary>
    public static string Place
    {
        get
        {
            int place = WeekendEventMigrationHelper.IsShownNotice
                ? RushButton.Instance?.GetCurrentProgress() ?? -1
                : Preferences.Get(Standings.PlaceKey, 0);
            return $"<size=55>#<size=75>{(place < 0 ? "--" : place)}";
        }
    }

    /// <summary>Saves a score that beats the best at once, and returns the routine that hands it to the ranking. Any other changes nothing.</summary>
    public static IEnumerator<Wait> Record(int score)
    {
        var progress = Root.Data.gameData;
        int best = progress.record.weekendBestScore;
        if (score > best)
        {
            Preferences.Set("RANKING_PREV_SCORE", best);
            progress.record.weekendBestScore = score;
            progress.SaveContext();
            Preferences.Save();
        }

        return Submit(best, score);
    }

    private static IEnumerator<Wait> Submit(int best, int score)
    {
        if (score <= best)
            yield break;

        if (!WeekendEventMigrationHelper.IsShownNotice)
        {
            FirebaseRanking.WriteScore(score);
            yield break;
        }

        try
        {
            yield return RushTally.Count(from: Math.Max(best, 0), to: score);
        }
        finally
        {
            ScreenLock.Unlock();
        }
    }
}
