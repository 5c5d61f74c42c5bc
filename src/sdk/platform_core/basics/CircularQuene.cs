using System.Collections.ObjectModel;

namespace Q7RPlatform.Core;

/// <summary>A history of bounded length: each new entry beyond it pushes out the oldest, which is the first.</summary>
public class CircularQuene<T>(int maxCount) : Collection<T>
{
    public int MaxCount { get; set; } = maxCount;

    /// <summary>Takes the newest entry; there must be one.</summary>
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
