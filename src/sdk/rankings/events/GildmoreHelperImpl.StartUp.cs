using Lexiglade.Accounts;

namespace Q7RPlatform.Gildmore;

// The start: compares the stored seasons with the server's, and sends the scores that the server lacks.
public partial class GildmoreHelperImpl
{
    /// <summary>The number of the latest start. An earlier one may be about another account, and must change nothing.</summary>
    private int starts;

    internal void Init()
    {
        myDataStorage.Load();
        UpdateAll().Forget();
    }

    /// <summary>Starts again. All calls that need a season wait until this has ended.</summary>
    internal Task UpdateAll()
    {
        CurrentState = GildmoreState.TryInitialize;
        return Update();
    }

    /// <summary>Repeats a start that has failed, and sends scores that did not arrive. Runs in the background.</summary>
    private async Task UpdateAgain()
    {
        await Wait.Until(static () => OrrinHelper.CurrentState == LoginState.Connected);
        if (!await Update())
            return;

        foreach (var user in GildmoreHelper.GildmoreUsers.Values)
            user.OnRecovered();
    }

    private async Task<bool> Update()
    {
        var (start, isDone) = (++starts, false);
        try
        {
            isDone = await Synchronise(start);
        }
        finally
        {
            // A client that was ready stays ready, because its next request may succeed.
            if (start == starts && (isDone || CurrentState == GildmoreState.TryInitialize))
                CurrentState = isDone ? GildmoreState.Ready : GildmoreState.FailInitialize;

            if (!isDone)
                retry.Begin();
        }

        return isDone;
    }

    private async Task<bool> Synchronise(int start)
    {
        if (await OrrinHelper.WaitReady())
            ForgetAnotherAccount();

        if (await UpdateDeviceId() is not { result: ResponseMessages.Success })
        {
            Debugger.Log("GildmoreHelper :: UpdateAll : update device id fail");
            return false;
        }

        var seasons = myDataStorage.GetAllRankingUniqueIds();
        var reply = await GetRankingDocuments();
        if (reply == null)
            Debugger.LogWarning("GildmoreHelper :: UpdateAll : GetRankingDocuments fail");

        if (reply?.result == ResponseMessages.Failure)
            return reply.reason == "user not found";

        // If the player has joined or finished a season meanwhile, the reply is out of date.
        bool isCurrent = start == starts && seasons.SequenceEqual(myDataStorage.GetAllRankingUniqueIds());
        if (!isCurrent || reply is not { rankings: { } rankings, groups: { } groups })
            return false;

        using (Preferences.SaveTogether())
        {
            myDataStorage.TrimWithGetRankingDocumentsResponse(reply);
            List<IGildmoreUser> restored = [.. rankings.Select(UpdateOrRestoreMyData).OfType<IGildmoreUser>()];
            foreach (var group in groups)
                TakeGroup(group, rankings, reply.serverTime);

            restored.ForEach(user => user.OnSeasonTaken(GetMyData(user)!));
            myDataStorage.Save();
        }

        await Task.WhenAll([.. GildmoreHelper.GildmoreUsers.Values.Select(SubmitIfNeeded)]);
        myDataStorage.Save();
        return true;
    }

    /// <summary>Drops the seasons of another account. Those of the present account can hold points that have not arrived yet.</summary>
    private void ForgetAnotherAccount()
    {
        if (HoldsAnotherAccount)
            RemoveAllCaches();

        myDataStorage.UserId = OrrinHelper.UserId;
    }

    /// <summary>Updates the season of a ranking. Restores one that the device did not know, and returns its kind, else null.</summary>
    private IGildmoreUser? UpdateOrRestoreMyData(RankingDocument ranking)
    {
        if (MyDataIn(ranking) is { } known)
        {
            known.UpdateWithRankingDocument(ranking);
            return null;
        }

        string id = ranking.rankingUniqueId;
        var user = GildmoreHelper.GildmoreUsers.Values.FirstOrDefault(each => each.IsTarget(ranking));
        if (user != null)
            myDataStorage.Add(user.Key, GildmoreMyData.Create(ranking));
        else
            Debugger.Error($"GildmoreHelper :: RestoreMyData fail. could not found target GildmoreUser. rankingUniqueId : {id}");

        return user;
    }

    private void TakeGroup(GroupDocument group, RankingDocument[] rankings, DateTime serverTime)
    {
        if (myDataStorage.GetKeyByRankingUniqueId(group.rankingUniqueId) is not { } key
            || GildmoreHelper.GetGildmoreUser(key) is not { } user
            || user.SelectRanking(rankings) is not { } target)
        {
            return;
        }

        int secondsLeft = (int)(target.endTime - serverTime).TotalSeconds;
        GetLeaderboardCache(user)?.ForceUpdate(TransformLeaderboardData(user, group, group.leaderboard, secondsLeft, group.isOver));
    }

    private Task SubmitIfNeeded(IGildmoreUser user)
    {
        if (GetMyData(user) is not { } myData)
            return Task.CompletedTask;

        if (myData.isAlive && myData.score < user.StoredScore)
            (myData.score, myData.isNeedSubmit) = (user.StoredScore, true);

        if (!myData.isNeedSubmit)
            return Task.CompletedTask;

        var submit = SubmitWithoutIncreaseScore(user, ignoreGildmoreState: true);
        myData.isNeedSubmit = false;
        return submit;
    }
}
