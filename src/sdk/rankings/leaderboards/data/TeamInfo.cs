/*
 * Takes the id, name and metadata out of the dictionary once, in the constructor, and keeps the
 * dictionary for lookups of other keys. The badge is worked out from the metadata at each read.
 */
namespace Q7RPlatform.Tallyboard;

/// <summary>The team in a player's entry, as the service sends it.</summary>
public sealed class TeamInfo
{
    private readonly IReadOnlyDictionary<string, object?>? coreData;

    public TeamInfo(IReadOnlyDictionary<string, object?>? dict)
    {
        Debugger.Assert(dict != null, "Tallyboard :: TeamInfo :: constructor :: dict is null");
        (coreData, teamId, teamName, metaData) = (dict, dict.Words("teamId"), dict.Words("teamName"), dict.Map("metaData"));
    }

    public string teamId { get; }
    public string teamName { get; }
    public IReadOnlyDictionary<string, object?>? metaData { get; }

    /// <summary>-1 if the team has no badge.</summary>
    public int teamBadge
    {
        get
        {
            int? badge = metaData.Number(MetaData.BadgeKey);
            // Metadata without a badge is logged, while missing metadata gives -1 silently.
            if (badge == null && metaData != null)
                Debugger.Log("TeamInfo :: badgeIndex not found");

            return badge ?? -1;
        }
    }

    public object? GetObjectFromCoreData(string key) => coreData?.GetValueOrDefault(key);
}
