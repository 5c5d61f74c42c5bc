/*
 * Turns a quest's progress into a bar, a label and a check mark. Make creates these parts, while a
 * view added without it leaves them null, so the drawing methods do nothing and only OnAchieve has
 * an effect.
 */
using Lexiglade.Look;
using Q7RModule.QuestBook;

namespace Lexiglade.Rewards;

/// <summary>Shows the mission's progress in a bar. On a page there is no bar, and this only stores the progress for later.</summary>
public sealed class DailyMissionView : QuestView
{
    public ProgressBar? progress { get; private init; }
    public Image? progressIconImage { get; private init; }

    private SceneObject? progress_max { get; init; }

    public static DailyMissionView Make(SceneObject parent, float width)
    {
        var bar = parent.ProgressBar("Progress", width, 42, Tone.Marigold);
        return bar.Owner.Add(new DailyMissionView
        {
            progress = bar,
            progressIconImage = bar.Owner.Icon("Mark", "mission", 70).At(4 - width / 2, 0).Turned(-8),
            progress_max = bar.Owner.Icon("Complete", "check", 56).At(width / 2 - 6, 0).Hidden().Owner,
        });
    }

    public override Task UpdateViewAsync(IQuestDataReader dataReader, object? param = null)
    {
        Show(dataReader.GetCurrentRatio(), dataReader.InitialGoalCount);
        ShowFull(DailyMissionQuestInstance.DailyQuestInstance.IsCompleted);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Needs no bar, so units counted on a game page leave their share for CollectItemPopup to read
    /// later.
    /// </summary>
    public override void OnAchieve(IQuestDataReader dataReader, object? param) =>
        Preferences.Set(DailyMissionPlay.ReachedShareKey, dataReader.GetCurrentRatio());

    public void Show(float share, int goal)
    {
        if (progress == null)
            return;

        progress.Share = share;
        // The share is turned back into units: .3 of a goal of 10 reads "3/10". Rounding hides
        // float errors and the fractions between animation steps.
        progress.Label.Value = $"{MathF.Round(progress.Share * goal)}/{goal}";
    }

    public void ShowFull(bool isFull)
    {
        progress?.Tone = isFull ? Tone.Leaf : Tone.Marigold;
        progress_max?.Active = isFull;
    }
}
