using Q7RPlatform.CommonDB;
using Q7RPlatform.Gildmore;

namespace Q7RPlatform.GildmoreRush.Template.Rush;

/// <summary>One player in the standings of the rush, with their team.</summary>
public sealed class RushItemData : GildmoreItemData
{
    public int TeamBadgeIndex { get; private set; }
    public bool HasTeam { get; private set; }

    /// <summary>Always empty: the rush shows no shared values.</summary>
    public override CommonDBData Common => field ??= new();

    public override TeamInfo? TeamInfo => field ??= TeamInMetaData();

    /// <summary>True if a device of this player has reported the season's prize as paid.</summary>
    public bool IsRewarded => MetaData?.GetValueOrDefault("isRewarded") is true;

    public string? TeamId => TeamInfo?.teamId;
    public string? TeamName => TeamInfo?.teamName;

    public static RushItemData Create(string name, LeaderboardValue value, int rank)
    {
        var row = new RushItemData();
        row.SetData(name, value, rank);
        return row;
    }

    public override void SetData(string name, LeaderboardValue? value, int rank)
    {
        Debugger.Assert(value != null, "GildmoreRush :: RushItemData :: SetData : leaderboardValue is null !");
        Take(name, value ?? new(), rank);
        (TeamBadgeIndex, HasTeam) = (TeamInfo?.teamBadge ?? 0, !string.IsNullOrWhiteSpace(TeamId));
    }
}
