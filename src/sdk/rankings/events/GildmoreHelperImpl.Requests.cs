using System.Globalization;
using Lexiglade.Accounts;

namespace Q7RPlatform.Gildmore;

// The requests, which ignore every cache, and the conversion of their replies.
public partial class GildmoreHelperImpl
{
    public async Task<RankingDocument[]?> GetRankings() =>
        await OrrinHelper.WaitReady() ? Accepted(await Backend.GetRankings(OrrinHelper.SessionKey), nameof(GetRankings))?.rankings : null;

    public async Task<LeaderboardData?> GetMyGroupRankingData(IGildmoreUser user)
    {
        if (await ConnectedTarget(Checked(user)) is not { } target)
            return null;

        var sent = Backend.GetMyGroup(OrrinHelper.SessionKey, new GetMyGroupParam(DeviceId, target.rankingId));
        return Accepted(await sent, nameof(GetMyGroupRankingData)) is { } reply && IsAbout(target, reply)
            ? StandingsIn(user, reply, reply.ranking)
            : null;
    }

    public async Task<RegisterResult?> Register(IGildmoreUser user, RankingDocument ranking)
    {
        Checked(user);
        if (!await OrrinHelper.WaitReady())
            return null;

        string tier = user.GetTier(ranking).ToString(CultureInfo.InvariantCulture);
        return await Backend.Register(OrrinHelper.SessionKey, new RegisterParam(DeviceId, ranking.rankingId, tier, user.Name));
    }

    public async Task<GetRankingDocumentsResult?> GetRankingDocuments() => await OrrinHelper.WaitReady()
        ? await Backend.GetRankingDocuments(OrrinHelper.SessionKey, new GetRankingDocumentsParam(DeviceId))
        : null;

    public async Task<UpdateDeviceIdResponse?> UpdateDeviceId() =>
        await OrrinHelper.WaitReady() ? await Backend.UpdateDeviceId(OrrinHelper.SessionKey, new UpdateDeviceIdRequest(DeviceId)) : null;

    /// <summary>Converts a group's entries, which the server sends in the order of their ranks. Returns null without entries.</summary>
    public LeaderboardData? TransformLeaderboardData(
        IGildmoreUser user, GroupDocument? group, Dictionary<string, LeaderboardValue?>? entries, int remainingTime, bool isOver)
    {
        if (entries == null)
            return null;

        Debugger.Log($"GildmoreHelper :: TransformLeaderboardData .. {Checked(user).Key} .. remainingTime : {remainingTime}");
        var standings = new LeaderboardData { isOver = isOver };
        standings.SetEndTime(remainingTime);
        foreach (var (key, value) in entries)
            standings.itemDatas.Add(user.CreateGildmoreItemData(key.Split('|')[0], value ?? new(), standings.itemDatas.Count + 1));

        if (group != null)
            (standings.tier, standings.groupId, standings.groupCreatedAt) = (group.tier, group._id ?? "", group.createdAt);

        return standings;
    }

    /// <summary>Returns null if the server has refused. If there is no reply, the client synchronises again later.</summary>
    private T? Accepted<T>(T? reply, string operation) where T : Response
    {
        if (reply == null)
            retry.Begin();

        if (reply?.result != ResponseMessages.Failure)
            return reply;

        Debugger.Log($"[gildmore-base] {operation} fail : reason : {reply.reason}");
        return null;
    }

    /// <summary>Whether the reply is about this season. The account may be in the next one already, through another device.</summary>
    private static bool IsAbout(RankingDocument target, GroupResponse reply) =>
        reply.group?.rankingId == null || reply.group.rankingUniqueId == target.rankingUniqueId;

    private LeaderboardData? StandingsIn(IGildmoreUser user, GroupResponse reply, Dictionary<string, LeaderboardValue?>? entries) =>
        TransformLeaderboardData(user, reply.group, entries, reply.remainingTime, reply.isOver);

    /// <summary>Sends the score. Points that come during a request share the next one, however many they are.</summary>
    private Task<LeaderboardData?> Send(IGildmoreUser user, GildmoreMyData myData, RankingDocument target, string operation) =>
        myData.Submits.Send(() => SendScore(user, myData, target, operation));

    private async Task<LeaderboardData?> SendScore(IGildmoreUser user, GildmoreMyData myData, RankingDocument target, string operation)
    {
        // The player may have signed in meanwhile, and this score does not belong to the new account.
        if (GetMyData(user) != myData || HoldsAnotherAccount)
            return null;

        int score = myData.score;
        var sent = Backend.Submit(OrrinHelper.SessionKey, new SubmitParam(DeviceId, target.rankingId, user.Name, score));
        var reply = Accepted(await sent, operation);
        if (GetMyData(user) != myData)
            return null;

        LeaderboardData? standings = null;
        if (reply != null)
        {
            myData.lastSubmittedScore = score;
            standings = StandingsIn(user, reply, reply.rankings);
            GetLeaderboardCache(user)?.ForceUpdate(standings);
        }

        myDataStorage.Save();
        return standings;
    }
}
