using System.Collections;

namespace Q7RPlatform.Tallyboard;

/// <summary>Enumerates a list by position. If a refresh clears the list meanwhile, the enumeration ends without an exception.</summary>
public sealed class CustomEnumerator<T>(List<TallyboardItemData>? datas) : IEnumerator<T> where T : TallyboardItemData
{
    private int position = -1;

    public T Current => IsInside ? (T)datas![position] : throw new InvalidOperationException("There is no entry at this position.");

    object IEnumerator.Current => Current;

    private bool IsInside => position >= 0 && position < datas?.Count;

    public bool MoveNext()
    {
        position++;
        return IsInside;
    }

    public void Reset() => position = -1;
    public void Dispose() { }
}
