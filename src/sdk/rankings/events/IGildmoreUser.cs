namespace Q7RPlatform.Gildmore;

/// <summary>One kind of ranking that a game runs, and the player as it sees them.</summary>
public interface IGildmoreUser
{
    /// <summary>The kind's season and standings are filed under it.</summary>
    string Key { get; }

    /// <summary>What one submit adds.</summary>
    int SubmitScoreDelta { get; }

    /// <summary>How far the kept score may run ahead of the last one that the server took.</summary>
    int AllowedLocalServerScoreDiffWithBackup { get; }

    string Name { get; }

    /// <summary>A score that the game has stored, and that must count for the season. A kill can cut its submits short.</summary>
    int StoredScore => 0;

    int GetTier(RankingDocument ranking);
    RankingDocument? SelectRanking(RankingDocument[] rankings);
    bool IsTarget(RankingDocument ranking);
    GildmoreItemData CreateGildmoreItemData(string name, LeaderboardValue value, int rank);

    /// <summary>A season was joined or restored, and has the server's score. What the kind stores here is saved with it.</summary>
    void OnSeasonTaken(GildmoreMyData myData) { }

    /// <summary>The server has reported the player's row.</summary>
    void OnScoreReported(GildmoreMyData myData) { }

    /// <summary>The client is in line with the server again, after a request that had no reply.</summary>
    void OnRecovered() { }
}
