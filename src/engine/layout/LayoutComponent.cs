namespace Lexiglade.Engine;

/// <summary>A component that sets places or sizes in the layout step. Switched off, it leaves all as it is.</summary>
public abstract class LayoutComponent : Component
{
    /// <summary>All that the last layout depended on, as one number.</summary>
    internal int? Fingerprint { get; set; }

    /// <summary>Adds everything that the layout depends on to the fingerprint.</summary>
    internal abstract void Describe(ref HashCode print);

    protected override void OnEnabled()
    {
        Fingerprint = null;
        Run.State<LayoutSystem>().Running.Add(this);
    }

    protected override void OnDisabled() => Run.State<LayoutSystem>().Running.Remove(this);
}
