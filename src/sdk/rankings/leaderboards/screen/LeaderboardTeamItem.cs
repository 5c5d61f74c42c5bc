/*
 * Shows one team's row of a leaderboard. Layout creates the row's widgets with empty texts, and
 * Draw only writes values into them, so Layout must run first: until then the fields hold null.
 */
using Lexiglade.Look;

namespace Q7RPlatform.Tallyboard.Template;

/// <summary>A team's row: place, badge, name, how full it is, and score.</summary>
public sealed class LeaderboardTeamItem : LeaderboardItem
{
    private const int LastRankTold = 100;

    private RowPlace rank = null!;
    private TeamBadge teamBadge = null!;
    private Text teamName = null!, capacityText = null!;
    private Pill scoreText = null!;

    protected override bool HasTeam => true;

    protected override void Layout()
    {
        rank = Row.Place(0, last: LastRankTold);
        teamBadge = Owner.TeamBadge("Badge", 0, 58).At(110 - Size.X / 2, -1);
        teamName = Row.RowText("Name", "", 150, 26).Fit(250);
        teamName.Tags = false;
        capacityText = Row.RowText("Members", "", Size.X - 174, 22, Palette.Soft, TextAlign.Center);
        scoreText = Row.RowScore("", x: 14, leastWidth: 112);
    }

    protected override void Draw(TallyboardItemData data)
    {
        // The cast throws for other kinds of row data. A null name is drawn as an empty text, and
        // 12 members with a capacity of 50 read "12/50".
        var team = (TallyboardTeamItemData)data;
        (Row.Mine, rank.Value, teamBadge.Index, teamName.Value) = (team.IsMine, team.Rank, team.TeamBadgeIndex, team.Name ?? "");
        (capacityText.Value, scoreText.Value) = ($"{team.MemberCount}/{LeaderboardDataHelper.TeamCapacity}", $"{team.Score}");
    }
}
