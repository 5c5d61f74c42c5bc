namespace Q7RPlatform.Tallyboard;

/// <summary>An entry of a leaderboard with its rank, ready to be drawn.</summary>
public abstract class TallyboardItemData
{
    /// <summary>From 1; 0 for an entry that came without a record.</summary>
    public virtual int Rank { get; set; }

    public abstract void SetData(IResponseItemData? item, int rank);

    /// <summary>Complains of what is wrong with it, and answers with the record if it is of the right kind.</summary>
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
