namespace Q7RPlatform.Tallyboard.Template;

/// <summary>Like the next two, it is found among the parents of whoever has something to tell.</summary>
public interface ILeaderboardGroupButtonListener
{
    void OnClickGroupButton(GroupButton button);
    void OnClickSubGroupButton(SubGroupButton button);
}

public interface ILeaderboardItemClickListener
{
    void OnClickLeaderboardItem(TallyboardItemData data, Vector2 position);
    void OnClickMyLeaderboardItem(TallyboardItemData data, Vector2 position);
}

public interface ILeaderboardStateListener
{
    void OnChangeLeaderboardState(LeaderboardState state);
}

/// <summary>A row with a place. No screen asks for it.</summary>
public interface ILeaderboardItemData
{
    int Rank { get; }
}

/// <summary>A source of one group's rows, with the player's own entry. No screen asks for it.</summary>
public interface ILeaderboardDataBridge
{
    Group Group { get; }

    Task<(List<TallyboardItemData>? Rows, TallyboardItemData? Mine)> GetLeaderboardData(SubGroup subGroup);
}
