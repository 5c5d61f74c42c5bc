/*
 * Fills the dialog from the current mission and lets its button either claim the reward or just
 * close. OnWillEnter derives the whole look from two facts, whether the mission is complete and
 * whether a claim is waiting, so it can run again when OnUpdate finds a new day.
 */
using Lexiglade.Puzzle;
using Q7RModule.QuestBook;
using Tessel;
using static Lexiglade.Rewards.DailyMissionQuestInstance;

namespace Lexiglade.Rewards;

/// <summary>Shows today's mission, and pays its reward. Closes with "Claim" after paying, and otherwise with true.</summary>
public sealed partial class DailyMissionPopup : TZLPopupHandler
{
    private static QuestController Line => DailyQuestInstance;
    private static bool IsClaimWaiting => Line is { IsCompleted: true, IsAllClaimed: false };

    public override void OnWillEnter(object? param)
    {
        bool isWon = Line.IsCompleted;
        titleText.Value = Mission.TitleText ?? "";
        desText.Value = isWon ? "Congratulations!" : Mission.DescriptionText ?? "";
        desText.FontSize = isWon ? 34 : 25;
        missionObj.Ready().Forget();
        coinBar.Set();

        mainIconImage.Sprite = Mark();
        progressIconImage.Sprite = Mark("_small");
        foreach (var image in mirrorImages)
            image.Sprite = Mark("_mirror");

        (timeText.Active, finishedText.Active, leaves.Active) = (!isWon, isWon, isWon);
        effectObj.Active = IsClaimWaiting;
        (button.Label.Value, button.Tone) = IsClaimWaiting ? ("CLAIM", Look.Tone.Marigold) : ("CONTINUE", Look.Tone.Leaf);
    }

    public void OnButton(SceneObject pressed)
    {
        ButtonAction(pressed.Name);
        TZLSound.Play("btn");
    }

    /// <summary>
    /// Both names lead to the same choice, so closing the dialog also pays a waiting reward.
    /// Presses while the popup is closing are ignored.
    /// </summary>
    public void ButtonAction(string name)
    {
        if (name is not ("Close" or "Continue") || IsClosing)
            return;

        if (IsClaimWaiting)
            StartRoutine(Reward());
        else
            Hide(true);
    }

    protected override void OnClose() => OnButton(closeButton);

    /// <summary>Shows the next mission after the server's midnight, unless the present one is complete.</summary>
    protected override void OnUpdate()
    {
        if (Line.IsCompleted || Mission.StartTime == ServerTimeRef.GetServerTime().Date)
            return;

        // The mission has to change first, since OnWillEnter reads its texts and icons.
        missionObj.KeepCurrent();
        OnWillEnter(null);
    }

    private IEnumerator<Wait> Reward()
    {
        // Pays before the coins fly, so the reward does not depend on the animation reaching its
        // end.
        missionObj.Claim();
        yield return Wait.For(coinBar.Collect(rewardObj));

        coinBar.Set();
        Hide("Claim");
    }
}
