using System.Runtime.CompilerServices;
using Lexiglade.Accounts;
using Lexiglade.Net;
using Environment = Q7VXConfig.Environment;

namespace Q7RPlatform.Gildmore;

public enum GildmoreState { TryInitialize, Ready, FailInitialize }

/// <summary>The client of the ranking events: joins, submits and reads standings. Returns null or false after a failure.</summary>
public sealed partial class GildmoreHelperImpl
{
    private static readonly TimeSpan RankingsLast = TimeSpan.FromSeconds(1), StandingsLast = TimeSpan.FromSeconds(30);

    private readonly Dictionary<string, TimerCache<LeaderboardData>> leaderboardCaches = [];
    private readonly TimerCache<RankingDocument[]> rankingsCache;
    private readonly GildmoreMyDataStorage myDataStorage;
    private readonly Retry retry;

    internal GildmoreHelperImpl(Environment environment)
    {
        myDataStorage = new GildmoreMyDataStorage(environment);
        retry = new Retry(UpdateAgain);
        rankingsCache = new TimerCache<RankingDocument[]>(RankingsLast, GetRankings);
        rankingsCache.OnUpdateCache += all => Array.ForEach(all, ranking => MyDataIn(ranking)?.UpdateWithRankingDocument(ranking));
    }

    /// <summary>After a start that has failed, this stays <see cref="GildmoreState.FailInitialize"/> until a later try succeeds.</summary>
    public GildmoreState CurrentState { get; private set; }

    /// <summary>Whether the seasons on this device belong to another account than the present one.</summary>
    internal bool HoldsAnotherAccount => myDataStorage.UserId is { } userId && userId != OrrinHelper.UserId;

    private static string DeviceId => GildmoreHelper.DeviceId;

    /// <summary>Returns the stored season, whatever <see cref="CurrentState"/> is. Null if the player has not joined one.</summary>
    public GildmoreMyData? GetMyData(IGildmoreUser user) => myDataStorage.GetMyData(Checked(user).Key);

    public async Task<GildmoreMyData?> GetMyDataAsync(IGildmoreUser user)
    {
        Checked(user);
        await IsReady();
        return GetMyData(user);
    }

    public async Task<RankingDocument?> GetTargetRanking(IGildmoreUser user)
    {
        Checked(user);
        if (await IsReady())
            return SelectTargetRanking(user, await rankingsCache.GetDataAsync());

        Debugger.Log("------------ GetTargetRanking :: current state is not Ready");
        return null;
    }

    public RankingDocument? SelectTargetRanking(IGildmoreUser user, RankingDocument[]? rankings) =>
        rankings == null ? null : user.SelectRanking(rankings);

    public async Task<JoinResultType> Join(IGildmoreUser user)
    {
        Checked(user);
        if (!await IsReady())
            return JoinResultType.FailInitialize;

        if (await rankingsCache.GetDataAsync() is not { } rankings)
            return JoinResultType.FailGetRankingsIsNull;

        if (user.SelectRanking(rankings) is not { } target)
            return JoinResultType.FailCouldNotFindTargetRanking;

        // The player may have changed to another account meanwhile, which has not joined.
        string? account = OrrinHelper.UserId;
        if (await Register(user, target) is not { } reply || OrrinHelper.UserId != account)
            return JoinResultType.FailRegisterIsNull;

        var joined = new JoinResult(reply, StandingsIn(user, reply, reply.rankingGroup));
        if (joined.leaderboardData == null)
            return joined.result;

        // The request names no season. The server may have started the next one since the rankings were read.
        var myData = GildmoreMyData.Create(target);
        myData.rankingUniqueId = reply.group is { rankingId: not null } group ? group.rankingUniqueId : target.rankingUniqueId;
        CreateLeaderboardCache(user, myData).ForceUpdate(joined.leaderboardData);

        using var together = Preferences.SaveTogether();
        myDataStorage.Add(user.Key, myData);
        user.OnSeasonTaken(myData);
        myDataStorage.Save();
        return joined.result;
    }

    /// <summary>Returns standings that are at most half a minute old, or older ones if the server does not answer.</summary>
    public async Task<LeaderboardData?> GetLeaderboardData(IGildmoreUser user)
    {
        Checked(user);
        return await IsReady() && GetLeaderboardCache(user) is { } cache ? await cache.GetDataAsync() : null;
    }

    /// <summary>Adds the kind's step to the stored score at once, and sends the sum. The step stays even if that fails.</summary>
    public async Task<LeaderboardData?> Submit(IGildmoreUser user)
    {
        if (GetMyData(Checked(user)) is not { } myData)
            return null;

        if (myData.score - myData.lastSubmittedScore < user.AllowedLocalServerScoreDiffWithBackup)
            myData.AppendScore(user.SubmitScoreDelta);

        if (await ConnectedTarget(user) is { } target)
            return await Send(user, myData, target, nameof(Submit));

        myDataStorage.Save();
        return null;
    }

    /// <param name="ignoreGildmoreState">True only for the start itself, which would otherwise wait for its own end.</param>
    public async Task<LeaderboardData?> SubmitWithoutIncreaseScore(IGildmoreUser user, bool ignoreGildmoreState)
    {
        if (GetMyData(Checked(user)) is not { } myData || !await OrrinHelper.WaitReady())
            return null;

        if (!ignoreGildmoreState && !await IsReady())
        {
            myDataStorage.Save();
            return null;
        }

        return SelectTargetRanking(user, await rankingsCache.GetDataAsync()) is { } target
            ? await Send(user, myData, target, nameof(SubmitWithoutIncreaseScore))
            : null;
    }

    public async Task<Dictionary<string, Dictionary<string, int>>?> GetRewardsInfo(IGildmoreUser user) =>
        (await GetTargetRanking(Checked(user)))?.rewardInfo;

    public async Task<ReceiveRewardResult?> ReceiveReward(IGildmoreUser user) =>
        await ConnectedTarget(Checked(user)) is { } target
        && await Backend.ReceiveReward(OrrinHelper.SessionKey, new ReceiveRewardRequest(DeviceId, target.rankingId)) is { } reply
            ? new ReceiveRewardResult(reply)
            : null;

    /// <summary>Tells the server that the player has finished with an ended season.</summary>
    public async Task<bool> Confirm(IGildmoreUser user) =>
        await ConnectedTarget(Checked(user)) is { } target
        && await Backend.Confirm(OrrinHelper.SessionKey, new ConfirmRequest(DeviceId, target.rankingId))
            is { result: ResponseMessages.Success };

    /// <summary>Removes the kind's season, so that the player can join the next one.</summary>
    public void RemoveCache(IGildmoreUser user)
    {
        leaderboardCaches.Remove(Checked(user).Key);
        rankingsCache.ReserveUpdate();
        myDataStorage.Remove(user.Key);
        myDataStorage.Save();
    }

    public void RemoveAllCaches()
    {
        foreach (var user in GildmoreHelper.GildmoreUsers.Values)
            RemoveCache(user);
    }

    public void ReserveUpdateCache(IGildmoreUser user) => leaderboardCaches.GetValueOrDefault(Checked(user).Key)?.ReserveUpdate();

    /// <summary>Repeats a failed start at once, for a screen that needs the season.</summary>
    public void Hurry() => retry.Hurry();

    public void ReserveUpdateRankings() => rankingsCache.ReserveUpdate();

    /// <summary>Returns null if the player has not joined a season of this kind.</summary>
    public TimerCache<LeaderboardData>? GetLeaderboardCache(IGildmoreUser user) =>
        leaderboardCaches.GetValueOrDefault(Checked(user).Key)
        ?? (GetMyData(user) is { } myData ? CreateLeaderboardCache(user, myData) : null);

    public TimerCache<LeaderboardData> CreateLeaderboardCache(IGildmoreUser user, GildmoreMyData myData)
    {
        var cache = new TimerCache<LeaderboardData>(StandingsLast, () => GetMyGroupRankingData(user));
        leaderboardCaches[Checked(user).Key] = cache;
        cache.OnUpdateCache += standings =>
        {
            myData.UpdateWithLeaderboardData(standings);
            if (GetMyData(user) == myData)
                user.OnScoreReported(myData);
        };
        return cache;
    }

    private static IGildmoreUser Checked(IGildmoreUser? user, [CallerMemberName] string operation = "")
    {
        if (user == null)
            Debugger.Assert(false, $"Gildmore :: GildmoreHelper :: {operation} : user is null !");

        return user!;
    }

    /// <summary>Waits until the start has ended, and returns whether it succeeded.</summary>
    private async Task<bool> IsReady()
    {
        await Wait.Until(() => CurrentState != GildmoreState.TryInitialize);
        return CurrentState == GildmoreState.Ready;
    }

    private async Task<RankingDocument?> ConnectedTarget(IGildmoreUser user) =>
        await OrrinHelper.WaitReady() ? await GetTargetRanking(user) : null;

    private GildmoreMyData? MyDataIn(RankingDocument ranking) =>
        myDataStorage.GetKeyByRankingUniqueId(ranking.rankingUniqueId) is { } key ? myDataStorage.GetMyData(key) : null;
}
