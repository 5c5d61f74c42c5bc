/*
 * Draws people: Layout makes the parts and Draw fills them from a TallyboardPersonItemData, whose
 * cast throws for another kind of entry. The friend's row extends both through base calls, and
 * moves the name by overriding NameLeft, which the base Layout reads.
 */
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

    protected virtual float NameLeft => 88;
    protected virtual string? CountIcon => null;

    public void SetUserName(string name) => who.PlayerName = name;

    /// <summary>
    /// The two numbers given to Who add up to 468: 88 and 380 for a player, 152 and 316 for a
    /// friend.
    /// </summary>
    protected override void Layout()
    {
        (rank, who) = (Row.Place(0, last: LastRankTold), Row.Who(NameLeft, 468 - NameLeft));
        levelCount = Row.RowScore("", CountIcon, leastWidth: 104);
    }

    protected override void Draw(TallyboardItemData data)
    {
        var player = (TallyboardPersonItemData)data;
        (Row.Mine, rank.Value, levelCount.Value) = (player.IsMine, player.Rank, $"{player.Score1}");
        who.Show(player.Name, player.HasTeam ? player.TeamName : null, player.TeamBadgeIndex);
    }
}

/// <summary>A friend's row also has their portrait, and a star beside the level.</summary>
public sealed class LeaderboardFriendItem : LeaderboardPlayerItem
{
    private Image userProfile = null!;

    protected override float NameLeft => 152;
    protected override string CountIcon => "star";

    protected override void Layout()
    {
        base.Layout();
        // Turns 112 from the left edge into an offset from the centre: 112 - 624 / 2 = -200.
        userProfile = Owner.Face("Face", "", 58).At(112 - Size.X / 2, 0);
    }

    protected override void Draw(TallyboardItemData data)
    {
        base.Draw(data);
        userProfile.Sprite = Kit.FaceOf(((TallyboardPersonItemData)data).UserId ?? "");
    }
}
