/*
 * Holds the record of a player or friend and offers its values, with defaults where there is no
 * record. SetData checks the record's type and passes it to Fill, which leaves the entry untouched
 * if the check gave null.
 */
using Q7RPlatform.CommonDB;

namespace Q7RPlatform.Tallyboard;

/// <summary>The entry of a player or a friend: a name, two scores and perhaps a team.</summary>
public abstract class TallyboardPersonItemData : TallyboardItemData
{
    private PersonItemData? data;

    public string Name { get; set; } = "";

    /// <summary>0 without a team, and -1 for a team without a badge.</summary>
    public int TeamBadgeIndex { get; set; }

    public bool HasTeam { get; set; }
    public string? UserId => data?.userId;
    public int Score1 => data?.score1 ?? 0;
    public int Score2 => data?.score2 ?? 0;
    public string? Country => data?.country;
    public string? TeamId => teamInfo?.teamId;
    public string? TeamName => teamInfo?.teamName;
    /// <summary>
    /// Kept once it is built, so filling the same entry again would still show the earlier team.
    /// </summary>
    public TeamInfo? teamInfo => field ??= data?.metaData.Map("teamInfo") is { } team ? new TeamInfo(team) : null;

    /// <summary>
    /// Needs all three maps. If one is missing, the result is null.
    /// </summary>
    public CommonDBData? Common => field ??= data is { commonInt: { } ints, commonFloat: { } floats, commonString: { } texts }
        ? CommonDBData.Create(ints, floats, texts)
        : null;

    /// <summary>
    /// Without the null check, an entry with no record would match while the login has no user id
    /// either.
    /// </summary>
    public bool IsMine => data != null && UserId == Lexiglade.Accounts.OrrinHelper.UserId;

    protected void Fill(PersonItemData? record, int rank)
    {
        if (record == null)
            return;

        (Rank, data) = (rank, record);
        Name = string.IsNullOrEmpty(record.name) ? "AnonymousPlayer" : record.name;
        // Reads the record through teamInfo, so data must be set before this.
        TeamBadgeIndex = teamInfo?.teamBadge ?? 0;
        HasTeam = !string.IsNullOrWhiteSpace(TeamId);
    }
}

public sealed class TallyboardPlayerItemData : TallyboardPersonItemData
{
    public override void SetData(IResponseItemData? item, int rank) => Fill(Check<PlayerItemData>(item, rank), rank);
}

public sealed class TallyboardFriendItemData : TallyboardPersonItemData
{
    public override void SetData(IResponseItemData? item, int rank) => Fill(Check<FriendItemData>(item, rank), rank);
}
