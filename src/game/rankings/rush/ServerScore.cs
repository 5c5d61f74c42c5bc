using Lexiglade.Puzzle;

namespace Lexiglade.Rankings;

/// <summary>Keeps the weekend game's best score of each server apart, because it counts for the rush on that server.</summary>
/// <remarks>The score in use is always in the game's record. This class changes the stored record, before the game loads it.</remarks>
public static class ServerScore
{
    /// <summary>The best score on a server that the game does not use now.</summary>
    public const string Key = "WEEKEND_BEST_SCORE";

    private const string RecordKey = "Progress.game";

    private static Data.GameData.Record? Record
    {
        get
        {
            try
            {
                return JsonReader.Deserialize<Data.GameData.Record>(Preferences.Get(RecordKey, ""));
            }
            catch (JsonDeserializationException)
            {
                // The game reports a damaged record when it loads it.
                return null;
            }
        }
    }

    /// <summary>Copies the score to <see cref="Key"/>, with which it can be put aside.</summary>
    public static void Leave()
    {
        if (Record is { } record)
            Preferences.Set(Key, record.weekendBestScore);
    }

    /// <summary>Takes the score back from <see cref="Key"/>. On a new server the player has none.</summary>
    public static void Enter()
    {
        if (Record is not { } record)
            return;

        record.weekendBestScore = Preferences.Get(Key, -1);
        Preferences.Set(RecordKey, JsonWriter.Serialize(record));
        Preferences.Delete(Key);
    }
}
