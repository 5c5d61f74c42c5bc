using Lexiglade.Look;

namespace Q7RPlatform.Tallyboard.Template;

/// <summary>A player's row: place, name over team, and level.</summary>
public class LeaderboardPlayerItem : LeaderboardItem
{
    private const int LastRankTold = 1000;

    private RowPlace rank = null!;
    private RowWho who = null!;
    private Pill levelCount = null!;

    protected override bool HasTeam => Data is TallyboardPersonItemData { HasTeam: true };

    public void SetUserName(string name) => who.PlayerName = name;

    protected override void Layout() =>
        (rank, who, levelCount) = (Row.Place(0, last: LastRankTold), Row.Who(88, 380), Row.RowScore("", leastWidth: 104));

    protected override void Draw(TallyboardItemData data)
    {
        var player = (TallyboardPersonItemData)data;
        (Row.Mine, rank.Value, levelCount.Value) = (player.IsMine, player.Rank, $"{player.Score1}");
        who.Show(player.Name, player.HasTeam ? player.TeamName : null, player.TeamBadgeIndex);
    }
}

/// <summary>A friend's row looks like a player's.</summary>
public sealed class LeaderboardFriendItem : LeaderboardPlayerItem;
