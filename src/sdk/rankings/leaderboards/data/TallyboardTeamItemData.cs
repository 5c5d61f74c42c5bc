/*
 * Wraps one team record as a row. SetData stores the record and its rank, and the properties then
 * read through to that record, giving null or 0 before there is one.
 */
namespace Q7RPlatform.Tallyboard;

/// <summary>The entry of a team.</summary>
public sealed class TallyboardTeamItemData : TallyboardItemData
{
    private TeamItemData? data;

    public int TeamBadgeIndex { get; set; }
    public string? TeamId => data?.teamId;
    public string? Name => data?.name;
    public int Score => data?.score ?? 0;
    public int MemberCount => data?.memberCount ?? 0;
    public string? Country => data?.country;
    public bool IsMine => data != null && TallyboardHelper.ExFunctions is { } hooks && TeamId == hooks.MyTeamId;

    public override void SetData(IResponseItemData? item, int rank)
    {
        if (Check<TeamItemData>(item, rank) is not { } record)
            return;

        (Rank, data) = (rank, record);
        // Must follow the assignment of data, because the lookup reads the new record's metadata.
        TeamBadgeIndex = GetMetaDataToIntSafely(MetaData.BadgeKey, 0);
    }

    public int GetMetaDataToIntSafely(string key, int defaultValue) => data?.metaData.Number(key) ?? defaultValue;
}
