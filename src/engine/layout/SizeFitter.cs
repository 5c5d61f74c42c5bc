namespace Lexiglade.Engine;

/// <summary>Gives its object the size that its group, text or picture prefers. The pivot stays where it is.</summary>
public sealed class SizeFitter : LayoutComponent
{
    public bool FitsWidth { get; set; }
    public bool FitsHeight { get; set; }

    internal static SizeFitter? Of(SceneObject target) => target.Get<SizeFitter>() is { Enabled: true } fitter ? fitter : null;

    internal void Fit(int axis)
    {
        if (Wanted(axis) is { } length)
            Owner.SetLength(axis, length);
    }

    internal override void Describe(ref HashCode print)
    {
        print.Add(Owner.Size);

        // A group adds its own settings, so it need not be measured here.
        var element = LayoutElement.Of(Owner);
        print.Add(LayoutGroup.Of(Owner) == null ? (Wanted(0), Wanted(1)) : (element?.Width, element?.Height));
        print.Add((FitsWidth, FitsHeight));
    }

    private float? Wanted(int axis) => (axis == 0 ? FitsWidth : FitsHeight) ? LayoutElement.Preferred(Owner, axis) : null;
}
