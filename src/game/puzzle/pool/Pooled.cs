namespace Lexiglade.Puzzle;

/// <summary>A piece that is borrowed from the <see cref="ObjectPoolManager"/>, and goes back to it empty.</summary>
public abstract class Pooled : Component
{
    /// <summary>Ends what it is doing, and makes it as it was when new.</summary>
    public abstract void Init();

    public void Release()
    {
        Init();
        ObjectPoolManager.Instance.Release(Owner);
    }

    /// <summary>Releases all pieces of a list, and empties it.</summary>
    public static void ReleaseAll<T>(List<T> pieces) where T : Pooled
    {
        foreach (var piece in pieces)
            piece.Release();

        pieces.Clear();
    }
}
