namespace Q7RModule.Utility;

/// <summary>
/// Anchors its object to the part of the screen that no notch covers. Extensions on the same object can change this area.
/// </summary>
public sealed class ExtensibleSafeArea : Component
{
    private AbstractSafeAreaExtension[] extensions = [];

    /// <summary>Whether an extension wants the area calculated again.</summary>
    public bool NeedUpdate() => Array.Exists(extensions, static extension => extension.NeedUpdate());

    public void UpdateAnchor()
    {
        var area = View.SafeArea;
        foreach (var extension in extensions)
            extension.ChangeSafeAreaInPixel(ref area);

        area = Rect.Between(area.Min / View.ScreenSize, area.Max / View.ScreenSize);
        foreach (var extension in extensions)
            extension.ChangeSafeAreaInRatio(ref area);

        (Owner.AnchorMin, Owner.AnchorMax) = (area.Min, area.Max);
    }

    protected override void OnFirstFrame()
    {
        extensions = [.. Owner.Components.OfType<AbstractSafeAreaExtension>()];
        UpdateAnchor();
    }

    protected override void OnUpdate()
    {
        if (NeedUpdate())
            UpdateAnchor();
    }
}
