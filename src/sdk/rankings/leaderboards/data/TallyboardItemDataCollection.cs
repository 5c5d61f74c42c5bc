/*
 * Turns the records of a reply into ranked entries and remembers which one is the player's. Update
 * empties the collection and creates an entry for each record, and the subclass's IsMine decides
 * whether it becomes MyItemData. Enumeration runs by position over the list that was current when
 * it began.
 */
using System.Collections;

namespace Q7RPlatform.Tallyboard;

/// <summary>One list in the order of its ranks, and the player's own entry. A refresh keeps this object, so callers may store it.</summary>
public abstract class TallyboardItemDataCollection<T> : IEnumerable<T> where T : TallyboardItemData, new()
{
    /// <summary>
    /// Update calls IsMine before a subclass's constructor body has run, so IsMine must not rely on
    /// anything set there.
    /// </summary>
    protected TallyboardItemDataCollection(IResponseItemData?[]? items) => Update(items);

    /// <summary>A refresh clears this list, and creates another one.</summary>
    public List<TallyboardItemData>? Datas { get; private set; }

    public T? MyItemData { get; private set; }
    public bool HasData => Datas != null;
    public bool HasRank => MyItemData != null;

    public void Update(IResponseItemData?[]? items)
    {
        // Must come first, because creating the entries sets MyItemData.
        Reset();
        // The rank is the position plus one, so the record at index 0 gets rank 1. Null leaves
        // HasData false, but an empty array makes it true.
        Datas = items == null ? null : [.. items.Select((item, index) => CreateItemDataAndCheckMine(item, index + 1))];
    }

    public void Reset()
    {
        // Emptying the old list, not just dropping it, ends an enumeration that is still running
        // on it.
        Datas?.Clear();
        MyItemData = null;
    }

    public T CreateItemDataAndCheckMine(IResponseItemData? item, int rank)
    {
        var entry = new T();
        entry.SetData(item, rank);
        // If several entries match, the last one stays.
        if (IsMine(entry))
            MyItemData = entry;

        return entry;
    }

    public virtual IEnumerator<T> GetEnumerator() => new CustomEnumerator<T>(Datas);

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    protected abstract bool IsMine(T entry);

    protected bool IsGiven(T? entry)
    {
        if (entry == null)
            Debugger.Assert(false, $"{GetType().Name} :: IsMine : data is null");

        return entry != null;
    }
}

public sealed class TallyboardPlayerItemDataCollection(IResponseItemData?[]? items)
    : TallyboardItemDataCollection<TallyboardPlayerItemData>(items)
{
    protected override bool IsMine(TallyboardPlayerItemData entry) => IsGiven(entry) && entry.IsMine;
}

public sealed class TallyboardFriendItemDataCollection(IResponseItemData?[]? items)
    : TallyboardItemDataCollection<TallyboardFriendItemData>(items)
{
    protected override bool IsMine(TallyboardFriendItemData entry) => IsGiven(entry) && entry.IsMine;
}

public sealed class TallyboardTeamItemDataCollection(IResponseItemData?[]? items)
    : TallyboardItemDataCollection<TallyboardTeamItemData>(items)
{
    protected override bool IsMine(TallyboardTeamItemData entry) => IsGiven(entry) && entry.IsMine;
}
