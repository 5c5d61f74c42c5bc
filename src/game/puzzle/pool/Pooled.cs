namespace Lexiglade.Puzzle;

/// <summary>The base of the components whose objects come from the <see cref="ObjectPoolManager"/>.</summary>
public abstract class Pooled : Component
{
    /// <summary>Stops all motion, and resets the object to how it was when new.</summary>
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
