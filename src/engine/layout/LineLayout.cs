namespace Lexiglade.Engine;

/// <summary>How a row or column sizes its children along one axis.</summary>
public enum ChildSize
{
    /// <summary>The children keep their present size.</summary>
    Own,

    /// <summary>The children get their preferred size, but across the line no more room than there is.</summary>
    Preferred,

    /// <summary>Across the line the children get all the room; along it their preferred size and an equal share of the rest.</summary>
    Fill,
}

/// <summary>Base class of rows and columns: places the children one after the other along one axis.</summary>
public abstract class LineLayout : LayoutGroup
{
    private readonly int along;

    private protected LineLayout(int along) => this.along = along;

    public float Spacing { get; set; }
    public ChildSize ChildWidth { get; set; }
    public ChildSize ChildHeight { get; set; }

    internal override void Describe(ref HashCode print)
    {
        base.Describe(ref print);
        print.Add((Spacing, ChildWidth, ChildHeight));
        foreach (var child in Members())
        {
            var element = LayoutElement.Of(child);
            print.Add((element?.Width, element?.Height, element?.Grow));
            if (Of(child) == null)
                print.Add((Wanted(child, 0), Wanted(child, 1)));
        }
    }

    private protected override float Measure(List<SceneObject> children, int axis)
    {
        float length = axis == along ? Spacing * Math.Max(0, children.Count - 1) : 0;
        foreach (var child in children)
            length = axis == along ? length + Wanted(child, axis) : Math.Max(length, Wanted(child, axis));

        return length;
    }

    private protected override void Arrange(List<SceneObject> children, int axis, float room)
    {
        if (axis == along)
        {
            ArrangeAlong(children, room);
            return;
        }

        foreach (var child in children)
        {
            float length = Sizing(axis) switch
            {
                ChildSize.Fill => room,
                ChildSize.Preferred => Math.Min(room, Wanted(child, axis)),
                _ => Wanted(child, axis),
            };
            Place(child, axis, Lead(axis, room - length), length);
        }
    }

    private void ArrangeAlong(List<SceneObject> children, float room)
    {
        float spare = room - Measure(children, along), shares = 0;
        foreach (var child in children)
            shares += Share(child);

        float at = shares > 0 ? 0 : Lead(along, spare);
        foreach (var child in children)
        {
            float length = Math.Max(0, Wanted(child, along) + (shares > 0 ? spare * Share(child) / shares : 0));
            Place(child, along, at, length);
            at += length + Spacing;
        }
    }

    private ChildSize Sizing(int axis) => axis == 0 ? ChildWidth : ChildHeight;

    private float Share(SceneObject child) => LayoutElement.Of(child) is { Grow: > 0 } element ? element.Grow
        : Sizing(along) == ChildSize.Fill ? 1 : 0;

    // A stretched child must not be measured by its present size. That is the result of the last layout, and could only grow.
    private float Wanted(SceneObject child, int axis)
    {
        if (Sizing(axis) == ChildSize.Fill || (axis == along && Share(child) > 0))
            return LayoutElement.Preferred(child, axis) ?? 0;

        float? wanted = Sizing(axis) == ChildSize.Preferred ? LayoutElement.Preferred(child, axis)
            : axis == 0 ? LayoutElement.Of(child)?.Width : LayoutElement.Of(child)?.Height;
        return wanted ?? child.Size[axis];
    }
}
