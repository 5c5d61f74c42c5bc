using Lexiglade.Puzzle;
using Lexiglade.Rankings;
using Lexiglade.Shell;
using Q7RModule.Core;

namespace Lexiglade.Events;

/// <summary>Where the weekend game meets its ranking, the rush or the league before it: the best score goes in, a place comes out.</summary>
public static class WeekendScore
{
    private const string PlaceKey = "PLAYER_RANK_ORDER";

    /// <summary>The player's place as it was last known, ready to be shown.</summary>
    public static string Place
    {
        get
        {
            int place = WeekendEventMigrationHelper.IsShownNotice ? GildmoreRushHelper.GetRank() : Preferences.Get(PlaceKey, 0);
            return $"<size=55>#<size=75>{(place < 0 ? "--" : place)}";
        }
    }

    /// <summary>Keeps a score that beats the best, and hands it to the ranking. Any other changes nothing.</summary>
    public static IEnumerator<Wait> Record(int score)
    {
        var progress = Root.Data.gameData;
        int best = progress.record.weekendBestScore;
        if (score <= best)
            yield break;

        Preferences.Set("RANKING_PREV_SCORE", best);
        progress.record.weekendBestScore = score;
        progress.SaveContext();
        Preferences.Save();
        if (WeekendEventMigrationHelper.IsShownNotice)
            yield return Wait.For(Submit(from: Math.Max(best, 0), to: score));
        else
            FirebaseRanking.WriteScore(score);
    }

    /// <summary>The rush takes one point at a time. They are counted up on the lock, so that the wait reads as a tally.</summary>
    private static IEnumerator<Wait> Submit(int from, int to)
    {
        ScreenLock.Lock("Loading...");
        try
        {
            for (int points = from + 1; points <= to; points++)
            {
                yield return Wait.NextFrame;
                yield return Wait.NextFrame;
                GildmoreRushHelper.Submit();
                ScreenLock.Text = $"New best\n<size=64>{points}";
                yield return Wait.NextFrame;
                yield return Wait.NextFrame;
            }
        }
        finally
        {
            ScreenLock.Unlock();
        }
    }
}
