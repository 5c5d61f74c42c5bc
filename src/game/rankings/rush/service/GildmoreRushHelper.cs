using Lexiglade.Accounts;
using Q7RPlatform.Core;
using Q7RPlatform.Gildmore;

namespace Q7RPlatform.GildmoreRush.Template;

/// <summary>Calls the client of the ranking events for the rush.</summary>
public static class GildmoreRushHelper
{
    private sealed class State
    {
        public readonly Multicast<Action<JoinResultType>> Joined = new();
        public readonly Multicast<Action<LeaderboardData?>> Submitted = new();
    }

    public static event Action<JoinResultType> OnReceiveJoinResponse
    {
        add => Own.Joined.Add(value);
        remove => Own.Joined.Remove(value);
    }

    public static event Action<LeaderboardData?> OnReceiveSubmitResponse
    {
        add => Own.Submitted.Add(value);
        remove => Own.Submitted.Remove(value);
    }

    public static IGildmoreUser User => GildmoreHelper.GetGildmoreUser(GildmoreRushUser.RushKey)!;

    private static State Own => Run.State<State>();
    private static GildmoreHelperImpl Client => GildmoreHelper.Instance;

    /// <summary>Returns the player's part in the season, or null if the player is in none.</summary>
    public static GildmoreMyData? GetMyData() => Client.GetMyData(User);

    public static Task<GildmoreMyData?> GetMyDataAsync() => Client.GetMyDataAsync(User);
    public static Task<RankingDocument?> GetTargetRanking() => Client.GetTargetRanking(User);

    /// <summary>Reads the seasons from the server, not from the cache.</summary>
    public static async Task<RankingDocument[]?> GetRankings() =>
        await OrrinHelper.WaitReady() ? (await Gildmore.Backend.GetRankings(OrrinHelper.SessionKey))?.rankings : null;

    public static async Task<JoinResultType> Join()
    {
        var result = await Client.Join(User);
        Own.Joined.Handlers?.Invoke(result);
        return result;
    }

    /// <summary>Adds one point. Returns true if the point has reached the server.</summary>
    public static Task<bool> Submit() => SubmitInternal();

    public static async Task<bool> SubmitInternal()
    {
        var standings = await Client.Submit(User);
        Own.Submitted.Handlers?.Invoke(standings);
        return standings != null;
    }

    public static Task SubmitWithoutIncreaseScore() => Client.SubmitWithoutIncreaseScore(User, ignoreGildmoreState: true);
    public static Task<LeaderboardData?> GetLeaderboardData() => Client.GetLeaderboardData(User);
    public static Task<Dictionary<string, Dictionary<string, int>>?> GetRewardsInfo() => Client.GetRewardsInfo(User);
    public static Task<ReceiveRewardResult?> ReceiveReward() => Client.ReceiveReward(User);
    public static void RemoveCache() => Client.RemoveCache(User);
    public static Task<bool> Confirm() => Client.Confirm(User);
    public static void Hurry() => Client.Hurry();
    public static void ReserveUpdateCache() => Client.ReserveUpdateCache(User);

    /// <summary>Reads the standings from the server. Returns null without a reply, and never standings from the cache.</summary>
    public static async Task<LeaderboardData?> GetFreshLeaderboardData()
    {
        await GetMyDataAsync();
        var known = Client.GetLeaderboardCache(User)?.CachedData;
        ReserveUpdateCache();
        return await GetLeaderboardData() is var standings && standings != known ? standings : null;
    }

    /// <summary>Makes the next read of the season and that of the standings ask the server.</summary>
    public static void ReserveUpdateAll()
    {
        Client.ReserveUpdateRankings();
        ReserveUpdateCache();
    }
}
