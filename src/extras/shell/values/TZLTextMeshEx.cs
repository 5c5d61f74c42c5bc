namespace Tessel;

/// <summary>The drawing order of a text.</summary>
public static class TZLTextMeshEx
{
    public static void SetSortingOrder(this Text textMesh, int order) => RendererOf(textMesh)?.Order = order;

    /// <summary>The second argument is not used.</summary>
    public static int GetSortingOrder(this Text textMesh, int order) => RendererOf(textMesh)?.Order ?? 0;

    /// <summary>Returns the text itself. If its object is gone, logs an error and returns null.</summary>
    private static Text? RendererOf(Text textMesh)
    {
        if (textMesh.Exists() && textMesh.Owner.Exists())
            return textMesh;

        Log.Error("SetSortingOrder: the text has no renderer.");
        return null;
    }
}
