/*
 * Exercises the quest module with a small quest of its own: reports are kept during a game, turned
 * into progress by Achieve, and paid out by Claim at two steps. Begin builds a quest and its
 * controller and registers them with the static QuestManager, while Woods and LeafQuest supply the
 * rules and record the payments. Progress is stored in Preferences under the controller's name, so
 * calling Begin again after a kill shows what survives.
 */
using Q7RModule.QuestBook;

namespace Lexiglade.Tests;

public sealed class QuestBookTests
{
    private static readonly DateTime Start = new(2026, 3, 1);

    [Fact]
    public void Only_reports_for_the_quest_count_and_only_while_a_game_collects()
    {
        using var game = Game.Start();
        var (line, quest) = Begin();
        // The amounts are powers of two, so the total tells which reports were counted. Only the 2
        // falls between PrepareGameSetting and StopCollect with the right index and object.
        Report(1);
        QuestManager.PrepareGameSetting(null);
        Report(2);
        QuestManager.SendCollectInfo(QuestIndex.CollectClear, new CollectInfo("leaf", 4));
        QuestManager.SendCollectInfo(new QuestIndex(900), new CollectInfo("stone", 8));
        QuestManager.StopCollect();
        Report(16);
        Assert.Equal((2, 0, true), (quest.Data.KeepCount, quest.Data.CollectCount, line.IsAchieveAble));

        QuestManager.Achieve();
        // Achieving moves the kept units over once, so repeating it leaves 2.
        QuestManager.Achieve();
        Assert.Equal(2, quest.Data.CollectCount);

        // 2 + 10 would be 12, but progress stops at the goal of 10, and a full quest collects no
        // more.
        line.ImmediateAchieve(10);
        QuestManager.PrepareGameSetting(null);
        Assert.Equal((false, 10), (line.IsCollectAble, Preferences.Get("Woods_REMAINCOUNT_KEY", 0)));
    }

    [Fact]
    public void Each_package_is_paid_once_when_it_is_reached_and_stays_claimed()
    {
        using var game = Game.Start();
        var (line, quest) = Begin();
        line.ImmediateAchieve(4);
        line.Claim(null);
        line.Claim(null);
        Assert.Equal([4], quest.Paid);

        game.Kill();
        (line, quest) = Begin();
        // The claimed key has one digit per package, so "10" means that the first is claimed and
        // the second is not.
        Assert.Equal((true, false, "10"), (line.IsClaimedForIndex(0), line.IsClaimAbleStepReward, quest.GetClaimedKey()));
        // The stored 4 plus 6 reaches the last step at 10. The new quest's own list then holds
        // that package alone, so the first was not paid again.
        line.ImmediateAchieve(6);
        line.Claim(null);
        Assert.Equal((10, true), (Assert.Single(quest.Paid), line.IsAllClaimed));

        line.RemainDateReset();
        Assert.Equal((0, "00", DateTime.MinValue), (quest.Data.CollectCount, quest.GetClaimedKey(), line.GetLastActiveDateTime()));
    }

    /// <summary>
    /// Amounts are limited to 0 through 10, so 99 becomes 10 and -5 becomes 0. A stamp one second
    /// before the start drops the progress, while one at or after the end keeps it. An unreadable
    /// date also leaves the quest uninitialized.
    /// </summary>
    [Theory]
    [InlineData("03/02/2026 00:00:00", 99, 10, true)]
    [InlineData("03/01/2026 00:00:00", -5, 0, true)]
    [InlineData("02/28/2026 23:59:59", 7, 0, true)]
    [InlineData("03/05/2026 12:00:00", 7, 7, true)] // written while the clock was ahead
    [InlineData("no date", 7, 0, false)]
    public void Stored_progress_is_adopted_only_from_the_quests_own_period(string stamp, int stored, int adopted, bool isInitialized)
    {
        using var game = Game.Start();
        // Stored before Begin, because the progress is read while the quest is being set up.
        Preferences.Set("Woods_LASTUPDATE_KEY", stamp);
        Preferences.Set("Woods_REMAINCOUNT_KEY", stored);
        var (_, quest) = Begin();
        Assert.Equal((adopted, isInitialized), (quest.Data.CollectCount, quest.IsInitialized));
    }

    [Fact]
    public void What_is_collected_after_a_reset_survives_a_restart()
    {
        using var game = Game.Start();
        var (line, _) = Begin();
        line.Reset();
        line.PrepareGameSetting(null);
        line.ImmediateAchieve(3);
        game.Kill();
        Assert.Equal(3, Begin().Quest.Data.CollectCount);
    }

    /// <summary>
    /// The count already includes the kept units, so 12 with 3 kept was 9 before. Steps end at 4
    /// and 10, which makes the second one 6 long: 12 reads as 8/6 there, and 9 as 5/6. In the last
    /// row the kept units cross from the first step into the second, and two of the step ratios are
    /// NaN.
    /// </summary>
    [Theory]
    [InlineData(12, 3, "10/10 9/10 8/6 6/6 5/6 gold gold", 1f, .9f, 1f, 5 / 6f, 1f)]
    [InlineData(3, 2, "3/10 1/10 3/4 3/4 1/4 tin tin", .3f, .1f, .75f, .25f, .75f)]
    [InlineData(5, 3, "5/10 2/10 1/6 4/4 2/4 tin gold", .5f, .2f, float.NaN, float.NaN, 1f)]
    public void A_view_reads_the_progress_before_and_after_the_kept_units(int count, int kept, string texts, params float[] ratios)
    {
        using var game = Game.Start();
        var data = new LeafQuest().Data;
        (data.CollectCount, data.KeepCount) = (count, kept);

        Assert.Equal(texts, string.Join(' ', data.GetCurrentProgressText(), data.GetOldProgressText(), data.GetCurrentStepProgressText(),
            data.GetCurrentStepProgressTextToPast(), data.GetBeforeAchieveStepProgressText(),
            data.GetCurrentStepPackageRewardSpriteName(), data.GetBeforeAchieveStepSpriteName()));
        Assert.Equal(ratios, (float[])[data.GetCurrentRatio(), data.GetBeforeAchieveRatio(), data.GetCurrentStepRatio(),
            data.GetBeforeAchieveStepRatio(), data.GetCurrentStepProgressRatioToPast()]);
    }

    private static void Report(int count) => QuestManager.SendCollectInfo(QuestIndex.CollectEntity, new CollectInfo("leaf", count));

    private static (QuestController Line, LeafQuest Quest) Begin()
    {
        var quest = new LeafQuest();
        var line = new QuestController(new Woods(quest));
        QuestManager.AddController(line);
        // Registered twice on purpose: a report must still be counted once.
        QuestManager.AddController(line);
        return (line, quest);
    }

    /// <summary>
    /// Hands out the same quest for any date, so a test can inspect the object that the controller
    /// changes. Its time is fixed at nine hours into the quest's day, whatever the game's clock
    /// says.
    /// </summary>
    private sealed class Woods(Quest quest) : IQuestInitializer
    {
        public string QuestControllerName => "Woods";

        public Quest GetTodayQuest(DateTime dateTime) => quest;
        public Quest GetQuestForTime(DateTime dateTime) => quest;
        public DateTime GetCurrentTime() => Start.AddHours(9);
        public bool IsCollectAble(object? param) => true;
        public bool IsUnLockQuest(object? param) => true;
        public bool IsInPeriod(DateTime dateTime) => true;
    }

    private sealed class LeafQuest : Quest
    {
        /// <summary>
        /// The last package sits at the goal itself, so finishing the quest also reaches its final
        /// reward.
        /// </summary>
        public LeafQuest() : base(QuestIndex.CollectEntity) => Data = new QuestData
        {
            InitialGoalCount = 10,
            StartTime = Start,
            EndTime = Start.AddDays(1),
            rewardPackages = [new(4, "tin", []), new(10, "gold", [])],
        };

        /// <summary>
        /// Belongs to this object and is not stored, so it starts empty after a restart and shows
        /// only new payments.
        /// </summary>
        public List<int> Paid { get; } = [];

        public override bool Validate(CollectInfo collectInfo) => collectInfo.collectObject is "leaf";
        public override void OnClaim(string controllerName, IRewardPackageReader package, object? param) =>
            Paid.Add(package.conditionCount);
        public override void OnKeepCollect(int count) { }
        public override void OnAchieve(string controllerName, object? param) { }
        public override void ChangeData(object? param) { }
    }
}
