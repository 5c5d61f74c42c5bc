namespace Lexiglade.Rewards;

/// <summary>A page's link to the daily mission. Missions are off so far: reports go no further than <see cref="KeySent"/>.</summary>
public sealed class DailyMissionPlay : Component
{
    /// <summary>How many items the player has collected in levels and not handed in yet.</summary>
    public const string KeptItemsKey = "PLAYER_KEEPCOUNT";

    public event Action<DAILY_MISSIONS>? KeySent;

    public void SendKey(DAILY_MISSIONS key) => KeySent?.Invoke(key);

    public void QuestReset() { }
    public void GameStart() { }
    public void GameEnd_Success() { }
    public void GameEnd_Pending() { }
}
