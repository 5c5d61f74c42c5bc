namespace Lexiglade.Puzzle;

/// <summary>Spares the first level the cost of the JSON layer getting to know the records.</summary>
public static class ProgressWarmUp
{
    /// <summary>Touches no state, so a worker thread can do it at the start.</summary>
    public static void Rehearse()
    {
        object[] samples =
        [
            new Data.GameData.Record(),
            new Data.Pack.Record(),
            new Data.Level.Record { bonusWordList = ["WORD"] },
            new GameData { answerHintCountList = [0] },
        ];
        foreach (object sample in samples)
            new JsonReader(JsonWriter.Serialize(sample)).Deserialize(sample.GetType());
    }
}
