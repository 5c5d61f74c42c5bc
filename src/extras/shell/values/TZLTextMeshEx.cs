namespace Tessel;

/// <summary>A loose text's place in the order of drawing.</summary>
public static class TZLTextMeshEx
{
    public static void SetSortingOrder(this Text textMesh, int order) => RendererOf(textMesh)?.Order = order;

    /// <summary>The second argument is not used.</summary>
    public static int GetSortingOrder(this Text textMesh, int order) => RendererOf(textMesh)?.Order ?? 0;

    /// <summary>A text draws itself, for as long as it lies on an object.</summary>
    private static Text? RendererOf(Text textMesh)
    {
        if (textMesh.Exists() && textMesh.Owner.Exists())
            return textMesh;

        Log.Error("SetSortingOrder: the text has no renderer.");
        return null;
    }
}
