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
