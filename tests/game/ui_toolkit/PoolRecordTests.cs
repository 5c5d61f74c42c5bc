/*
 * Checks the pool's recorder, which follows the number of objects under each name and writes a
 * detailed or a simple profile, and the warm-up that takes such records. The constructor defines
 * two poolable templates on a bare game with a set clock, because times and file names come from
 * that clock. Tests that want a recorder turn on its configuration key before they touch the pool,
 * and call WriteProfile before they read a file.
 */
using Lexiglade.Tests.PlatformCore;
using Q7RModule.ConfigurationSystem;
using Q7RModule.CXPool;

namespace Lexiglade.Tests.UiToolkit;

public sealed class PoolRecordTests : IDisposable
{
    private readonly Game game = BarePlatform.Start(at: "2024-08-05T15:04:05");

    public PoolRecordTests()
    {
        foreach (string name in new[] { "Coin", "Star" })
            Resources.Define(name, new Template(name, root => root.Add<CXRecycler>()));
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_detailed_profile_follows_every_object_and_no_file_is_overwritten()
    {
        Configuration.Set(Pool.RecordModeToDeviceKey, true);
        Pool.WarmUpItem("Coin", 2);
        game.Wait(1.1);
        Pool.GetItem("Star");
        game.Wait(1.1);
        Pool.AbandonImmediate(Pool.GetItem("Coin")!);
        Pool.GetRecorder()!.WriteProfile();
        Pool.WarmUpItem("Coin", 3);
        Pool.Clear();
        Pool.GetRecorder()!.WriteProfile();

        // Each line is the state after one event: the warm-up gives Coin 0,1 and 0,2, and a new
        // Star counts as free (0,1) before it is taken (1,0). The clock has twelve hours, so 15:04
        // is written as 03:04.
        Assert.Equal(
            [
                "date,itemName,activeCount,inactiveCount", "03:04:05,Coin,0,1", "03:04:05,Coin,0,2", "03:04:06,Star,0,1",
                "03:04:06,Star,1,0", "03:04:07,Coin,1,1", "03:04:07,Coin,0,2",
            ],
            Lines("pool_deep_profile_20240805.csv"));
        Assert.Equal("03:04:07,Star,0,0", Lines("pool_deep_profile_20240805_1.csv")[^1]);
        // Coin reached 3 in the second warm-up, and the summary keeps that peak although the pool
        // was cleared afterwards.
        Assert.Equal([new("Coin", 3), new("Star", 1)], PoolRecordManager.ReadLatestSummary());

        // File names carry the day, so on the next day there is nothing to read, which is both
        // thrown and logged.
        game.SetClock("2024-08-06T00:00");
        Assert.Throws<FileNotFoundException>(PoolRecordManager.ReadLatestSummary);
        Assert.Single(game.TakeErrors());
    }

    [Fact]
    public void The_simple_profile_keeps_the_extremes()
    {
        Configuration.Set(Pool.RecordModeToDeviceKey, true);
        Configuration.Set(Pool.RecordSimpleModeKey, true);
        Pool.GetItem("Coin");
        Pool.AbandonImmediate(Pool.GetItem("Coin")!);
        // This takes the object just returned, so no third is made and the maximum stays 2.
        Pool.GetItem("Coin");
        ((IPoolEvent)Pool.GetRecorder()!).OnAbandon("Stray");
        Pool.GetRecorder()!.WriteProfile();
        // Stray was returned without having been taken, so it falls to -1; its maximum is 0, and
        // the summary leaves it out.
        Assert.Equal(["itemName,minTotal,maxTotal", "Coin,0,2", "Stray,-1,0"], Lines("pool_simple_profile_20240805.csv"));
        Assert.Equal([new("Coin", 2)], PoolRecordManager.ReadLatestSummary());
    }

    [Fact]
    public void A_warm_up_by_record_makes_new_objects_whatever_is_there_and_counts_the_unknown()
    {
        Assert.Null(Pool.GetRecorder());
        Pool.WarmUpItem("Coin", 5);
        var progress = new Reports();
        // A record adds to what is there, so Coin goes from 5 to 7. "Nothing" has no template and
        // makes no object, but it still counts in the total of 2 + 1 + 1 = 4, so progress reaches
        // its end.
        var warming = Pool.WarmUpByRecordAsync([new("Coin", 2), new("Nothing", 1), new("Star", 1)], progress);
        game.Until(() => warming.IsCompletedSuccessfully);
        Assert.Equal([(0, 4), (1, 4), (2, 4), (3, 4), (4, 4)], progress);
        Assert.Equal((7, 1), (Pool.GetPreparedItemCount("Coin"), Pool.GetPreparedItemCount("Star")));
        Assert.Contains(game.TakeErrors(), line => line.Contains("Nothing"));
    }

    [Fact]
    public void A_recorded_list_warms_up_the_games_own_pieces_before_a_screen_has_made_any()
    {
        using var played = Game.Start();
        string[] names =
        [
            "UIBlocker", "RewardDrawer", "RushItem", "Covey_UIBlocker", "Covey_MessageBoxAnim", "Covey_TeamListItem",
            "Covey_TeamMemberListItem", "Covey_BadgeSelectButton", "Covey_TeamChatListItem", "Covey_ChatNormal_Me",
            "Tallyboard_UIBlocker", "Tallyboard_LeaderboardPlayerItem", "GildmoreRush_UIBlocker",
        ];
        var warming = Pool.WarmUpByRecordAsync([.. names.Select(name => new PoolSetting.WarmUpInfo(name, 2))]);
        played.Until(() => warming.IsCompletedSuccessfully);
        Assert.All(names, name => Assert.Equal(2, Pool.GetPreparedItemCount(name)));
    }

    private string[] Lines(string file) => File.ReadAllLines(Path.Combine(game.Host.DataFolder, file));

    private sealed class Reports : List<(int, int)>, IProgress<(int, int)>
    {
        /// <summary>
        /// Adds within the call, so the order is that of the reports; the library's Progress class
        /// would post them for later.
        /// </summary>
        public void Report((int, int) value) => Add(value);
    }
}
