using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>Places the active children of its object. Anchors them to its upper left corner, and keeps their pivots.</summary>
public abstract class LayoutGroup : LayoutComponent, IMeasurable
{
    private readonly List<SceneObject> members = [];

    public Padding Padding { get; set; }

    /// <summary>Where the children gather when there is room to spare: one of <see cref="Anchors"/>.</summary>
    public Vector2 Alignment { get; set; } = Anchors.TopLeft;

    public float PreferredWidth => Measure(Members(), 0) + Padding.Total.X;
    public float PreferredHeight => Measure(Members(), 1) + Padding.Total.Y;

    internal static LayoutGroup? Of(SceneObject? target) => target?.Get<LayoutGroup>() is { Enabled: true } group ? group : null;
    internal static bool IsMember(SceneObject child) => child.Active && LayoutElement.Of(child) is not { Ignore: true };

    /// <summary>Returns the children that the group places. The next call reuses the list.</summary>
    internal List<SceneObject> Members()
    {
        members.Clear();
        foreach (var child in Owner.ChildList)
        {
            if (IsMember(child))
                members.Add(child);
        }

        return members;
    }

    internal void Arrange(int axis) => Arrange(Members(), axis, Room(axis));

    internal override void Describe(ref HashCode print) => print.Add((Owner.Size, Padding, Alignment));

    private protected abstract float Measure(List<SceneObject> children, int axis);
    private protected abstract void Arrange(List<SceneObject> children, int axis, float room);

    private protected float Room(int axis) => Owner.Size[axis] - Padding.Total[axis];

    /// <summary>Returns how much of the spare room lies before the children.</summary>
    private protected float Lead(int axis, float spare) => spare * (axis == 0 ? Alignment.X : 1 - Alignment.Y);

    /// <param name="start">From the left or upper edge of the room inside the padding.</param>
    private protected void Place(SceneObject child, int axis, float start, float length)
    {
        child.Anchored(Anchors.TopLeft, child.Pivot).SetLength(axis, length);
        start += Padding.Leading[axis];
        var position = child.AnchoredPosition;
        position[axis] = axis == 0 ? start + length * child.Pivot.X : -start - length * (1 - child.Pivot.Y);
        child.AnchoredPosition = position;
    }
}
