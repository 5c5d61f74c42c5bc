namespace Q7RPlatform.Tallyboard.Template;

/// <summary>Receives the clicks on the choices above a list. The sender looks for the listener among its parents.</summary>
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

/// <summary>A row with a rank. No screen uses this.</summary>
public interface ILeaderboardItemData
{
    int Rank { get; }
}

/// <summary>A source of one group's rows and the player's own entry. No screen uses this.</summary>
public interface ILeaderboardDataBridge
{
    Group Group { get; }

    Task<(List<TallyboardItemData>? Rows, TallyboardItemData? Mine)> GetLeaderboardData(SubGroup subGroup);
}
