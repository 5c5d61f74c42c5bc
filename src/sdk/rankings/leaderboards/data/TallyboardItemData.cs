namespace Q7RPlatform.Tallyboard;

/// <summary>An entry of a leaderboard with its rank, ready to be drawn.</summary>
public abstract class TallyboardItemData
{
    /// <summary>The first place is 1. 0 if the entry has no record.</summary>
    public virtual int Rank { get; set; }

    public abstract void SetData(IResponseItemData? item, int rank);

    /// <summary>Asserts that the rank and the record are valid. Returns the record, or null if it has another type.</summary>
    protected T? Check<T>(IResponseItemData? item, int rank) where T : class
    {
        Expect(rank >= 1, "rank is wrong (rank < 1)");
        Expect(item != null, "responseItemData is null");
        Expect(item is T, "data is null");
        return item as T;
    }

    private void Expect(bool holds, string complaint)
    {
        if (!holds)
            Debugger.Assert(false, $"Tallyboard :: {GetType().Name} :: SetData : {complaint}");
    }
}
