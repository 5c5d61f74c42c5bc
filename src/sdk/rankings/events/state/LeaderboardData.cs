namespace Q7RPlatform.Gildmore;

/// <summary>One group's standings, as the device stores them.</summary>
public sealed class LeaderboardData
{
    /// <summary>In the device's time, even if its clock is wrong: now, plus the seconds that the server says are left.</summary>
    public DateTime localEndTime;

    public bool isOver;

    /// <summary>In the order of their ranks, from 1.</summary>
    public List<GildmoreItemData> itemDatas = [];

    public string groupId = "";
    public int tier;
    public DateTime groupCreatedAt;

    public void SetEndTime(int remainingTime) => localEndTime = Run.Clock.Now.AddSeconds(remainingTime);
}
