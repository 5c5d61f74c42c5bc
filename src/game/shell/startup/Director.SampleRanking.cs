/*
 * Keeps a made-up ranking stable between calls: GetDummyData prefers the rows stored as JSON in
 * Preferences and draws random ones only when none can be read. ForgetDummyData stores a marker
 * instead, so the next call draws again.
 */
using Lexiglade.Events;
using Newtonsoft.Json;
using Q7RModule.SimpleJsonBase;

namespace Lexiglade.Shell;

// The made-up rivals of the weekend game's tutorial.
public partial class Director
{
    private const string SampleRowsKey = "DUMMY_RANKING_INFOS";
    private const string NoSampleRows = "NONE";
    private const int HighestPlayerNumber = 9998;

    /// <summary>
    /// The bands rise in score and give 1 + 6 + 1 + 1 + 1 = 10 rows. Within the band of six, scores
    /// are unsorted and may repeat.
    /// </summary>
    private static readonly (int Rows, int Least, int Most)[] SampleScores =
        [(1, 31, 39), (6, 41, 69), (1, 71, 79), (1, 81, 89), (1, 101, 110)];

    /// <summary>Returns the made-up rows. They are made once, and then stored.</summary>
    public List<RankingInfo> GetDummyData()
    {
        if (StoredSampleRows() is { } stored)
            return stored;

        // ToList fixes the random draws; a lazy query would draw again when enumerated, so the
        // stored and returned rows would differ.
        var rows = SampleScores.SelectMany(band => Enumerable.Range(0, band.Rows).Select(_ => SampleRow(band.Least, band.Most))).ToList();
        Preferences.Set(SampleRowsKey, SimpleJsonConverter.Serialize(rows));
        return rows;
    }

    public static void ForgetDummyData() => Preferences.Set(SampleRowsKey, NoSampleRows);

    private static RankingInfo SampleRow(int least, int most) =>
        new(null, Run.Random.Range(least, most + 1), $"Player{Run.Random.Range(1, HighestPlayerNumber + 1):0000}");

    /// <summary>
    /// Null, for an absent key, the marker or malformed JSON, makes GetDummyData draw new rows and
    /// overwrite the stored text.
    /// </summary>
    private static List<RankingInfo>? StoredSampleRows()
    {
        string json = Preferences.Get(SampleRowsKey, NoSampleRows);
        try
        {
            return json == NoSampleRows ? null : SimpleJsonConverter.Deserialize<List<RankingInfo>>(json);
        }
        catch (JsonException error)
        {
            Debugger.Warning($"{SampleRowsKey} cannot be read, so new rows are made: {error.Message}");
            return null;
        }
    }
}
