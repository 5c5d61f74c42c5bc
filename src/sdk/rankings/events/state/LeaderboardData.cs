namespace Q7RPlatform.Gildmore;

/// <summary>One group's standings as the device holds them.</summary>
public sealed class LeaderboardData
{
    /// <summary>By the device's clock, however wrong that is: it is counted from the seconds that the server said were left.</summary>
    public DateTime localEndTime;

    public bool isOver;

    /// <summary>The first has rank 1.</summary>
    public List<GildmoreItemData> itemDatas = [];

    public string groupId = "";
    public int tier;
    public DateTime groupCreatedAt;

    public void SetEndTime(int remainingTime) => localEndTime = Run.Clock.Now.AddSeconds(remainingTime);
}
