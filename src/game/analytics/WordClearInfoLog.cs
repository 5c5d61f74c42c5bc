using System.Globalization;
using Lexiglade.Puzzle;

namespace Lexiglade.Analytics;

/// <summary>Reports a level with its play time, which continues when the player returns to an unfinished board.</summary>
public sealed class WordClearInfoLog
{
    /// <summary>The preference with the play time of the board that was saved last.</summary>
    public const string PlayTimeKey = "SavePlayTime";

    private const string EventName = "Clearinfo";

    private static readonly Color Red = new(1, 0, 0);

    private DateTime startTime;

    private static DateTime Now => Run.Clock.Now;

    private static TimeSpan SavedPlayTime =>
        TimeSpan.TryParse(Preferences.Get(PlayTimeKey, ""), CultureInfo.InvariantCulture, out var time)
        && time.Ticks > 0 && time.Ticks < Now.Ticks ? time : TimeSpan.Zero;

    public static void ResetPlayTime() => Preferences.Set(PlayTimeKey, TimeSpan.Zero.ToString());

    /// <summary>Starts to measure the play time, from 0 or from the saved time.</summary>
    public void ReadySendClearInfo(bool isLoadTime)
    {
        startTime = Now - (isLoadTime ? SavedPlayTime : TimeSpan.Zero);
        Log.Info($"ReadySendClearInfo st : {startTime.ToExactString()}");
    }

    public void SavePlayTime()
    {
        Preferences.Set(PlayTimeKey, (Now - startTime).ToString());
        Preferences.Save();
    }

    public void SendClearInfo(int clearState, int score, int swipeCount, int answerCount, int packIndex, int levelIndex)
    {
        string playTime = WordCustomLogger.Seconds(Now - startTime);
        string stage = RoreZururo.GetStageName(packIndex, levelIndex);
        WordCustomLogger.Instance.SendLog(Red, EventName, clearState, playTime, stage, "", score, swipeCount, answerCount, "", score);
    }
}
