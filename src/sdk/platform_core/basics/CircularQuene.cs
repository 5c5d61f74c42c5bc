using System.Collections.ObjectModel;

namespace Q7RPlatform.Core;

/// <summary>A list that keeps only the newest <see cref="MaxCount"/> entries, the oldest first.</summary>
public class CircularQuene<T>(int maxCount) : Collection<T>
{
    public int MaxCount { get; set; } = maxCount;

    /// <summary>Removes and returns the newest entry. Throws if the list is empty.</summary>
    public T Pop()
    {
        var newest = this[^1];
        RemoveAt(Count - 1);
        return newest;
    }

    protected override void InsertItem(int index, T item)
    {
        base.InsertItem(index, item);
        if (Count > MaxCount)
            RemoveAt(0);
    }
}
