namespace Lexiglade.Engine;

/// <summary>Draws art before it is shown.</summary>
public static class ArtExtensions
{
    /// <summary>Has workers draw the pictures of an object and of all below it, so that its first frame is a short one.</summary>
    public static void PrepareArt(this SceneObject tree, bool includeInactive = false)
    {
        foreach (var art in tree.GetAllBelow<ArtGraphic>(includeInactive))
            art.Prepare().Forget();
    }
}
