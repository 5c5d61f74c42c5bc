namespace Lexiglade.Puzzle;

/// <summary>A node with a progress record, of whichever type.</summary>
public interface IContextHolder
{
    bool LoadContext();

    void SaveContext(bool ignoreOnSaveContext = false);
}
