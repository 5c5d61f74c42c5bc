namespace Lexiglade.Engine;

/// <summary>Layout for code that cannot wait for the layout step.</summary>
public static class LayoutExtensions
{
    /// <summary>Lays out the rows, columns, grids and fitters on an object and below it at once, even while it is not shown.</summary>
    public static void LayOutNow(this SceneObject top)
    {
        foreach (var each in top.SelfAndBelow())
        {
            if (each == top || !LayoutSystem.IsPlacedByParent(each))
                LayoutSystem.LayOut(each);
        }
    }

    internal static void SetLength(this SceneObject target, int axis, float length)
    {
        var delta = target.SizeDelta;
        delta[axis] = length - (target.Size[axis] - delta[axis]);
        target.SizeDelta = delta;
    }
}
