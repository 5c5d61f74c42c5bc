namespace Q7RPlatform.Gildmore;

/// <summary>One kind of ranking that a game runs, and the player's part in it.</summary>
public interface IGildmoreUser
{
    /// <summary>The season and its standings are stored under this key.</summary>
    string Key { get; }

    /// <summary>How much one submit adds to the score.</summary>
    int SubmitScoreDelta { get; }

    /// <summary>How far the stored score may be above the last one that reached the server.</summary>
    int AllowedLocalServerScoreDiffWithBackup { get; }

    string Name { get; }

    /// <summary>A score that the game has stored itself. It counts for the season even if a kill has prevented its submit.</summary>
    int StoredScore => 0;

    int GetTier(RankingDocument ranking);
    RankingDocument? SelectRanking(RankingDocument[] rankings);
    bool IsTarget(RankingDocument ranking);
    GildmoreItemData CreateGildmoreItemData(string name, LeaderboardValue value, int rank);

    /// <summary>Called when a season was joined or restored. Preferences that are set here are saved with the season.</summary>
    void OnSeasonTaken(GildmoreMyData myData) { }

    /// <summary>Called when the server has sent the player's row.</summary>
    void OnScoreReported(GildmoreMyData myData) { }

    /// <summary>Called when the client has synchronised again, after a request without a reply.</summary>
    void OnRecovered() { }
}
