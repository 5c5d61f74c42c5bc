namespace Lexiglade.Engine;

/// <summary>The layout step of the frame: rows, columns, grids and fitting.</summary>
/// <remarks>
/// There is no event for a changed object. So each tree of groups has a fingerprint of its sizes and settings, and is laid out when that
/// changes. Positions are not part of it: a child that a tween moves is left alone until something else changes.
/// </remarks>
internal sealed class LayoutSystem
{
    /// <summary>How often groups are laid out in one frame at most. Two groups that resize each other would otherwise never end.</summary>
    private const int MostRounds = 8;

    private bool changed;

    public List<LayoutComponent> Running { get; } = [];

    public static bool IsPlacedByParent(SceneObject target) => LayoutGroup.Of(target.Parent) != null && LayoutGroup.IsMember(target);

    /// <summary>
    /// Lays out an object and the groups below it. Widths come first, because a text's height depends on its width. Along each axis,
    /// parents first fit their size to their children, and then place them.
    /// </summary>
    public static void LayOut(SceneObject top)
    {
        if (Leader(top) is not { } leader)
            return;

        for (int axis = 0; axis < 2; axis++)
        {
            Fit(top, axis);
            Arrange(top, axis);
        }

        leader.Fingerprint = FingerprintOf(top);
    }

    public void Step()
    {
        changed = true;
        for (int round = 0; round < MostRounds && changed; round++)
        {
            changed = false;
            for (int i = 0; i < Running.Count; i++)
                Log.Guard(static each => each.System.LayOutIfChanged(each.Component), (System: this, Component: Running[i]));
        }
    }

    private void LayOutIfChanged(LayoutComponent component)
    {
        var top = component.Owner;
        if (component != Leader(top) || IsPlacedByParent(top) || component.Fingerprint == FingerprintOf(top))
            return;

        LayOut(top);
        changed = true;

        // A scroll view reacts to the new size of its content in the next frame.
        Run.WakeIn(0);
    }

    /// <summary>Returns the layout component of an object that stores the fingerprint.</summary>
    private static LayoutComponent? Leader(SceneObject target) => (LayoutComponent?)LayoutGroup.Of(target) ?? SizeFitter.Of(target);

    private static void Fit(SceneObject target, int axis)
    {
        if (LayoutGroup.Of(target) is { } group)
        {
            foreach (var member in group.Members())
                Fit(member, axis);
        }

        SizeFitter.Of(target)?.Fit(axis);
    }

    private static void Arrange(SceneObject target, int axis)
    {
        if (LayoutGroup.Of(target) is not { } group)
            return;

        group.Arrange(axis);
        foreach (var member in group.Members())
            Arrange(member, axis);
    }

    private static int FingerprintOf(SceneObject target)
    {
        var print = new HashCode();
        print.Add((target.Id, target.Arrivals, target.SizeDelta, target.Pivot));
        SizeFitter.Of(target)?.Describe(ref print);
        if (LayoutGroup.Of(target) is { } group)
        {
            group.Describe(ref print);
            foreach (var member in group.Members())
                print.Add(FingerprintOf(member));
        }

        return print.ToHashCode();
    }
}
