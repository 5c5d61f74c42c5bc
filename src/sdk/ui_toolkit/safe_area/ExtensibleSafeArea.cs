namespace Q7RModule.Utility;

/// <summary>Anchors its object to what no notch covers, after the extensions on that object have had their say, in their order.</summary>
public sealed class ExtensibleSafeArea : Component
{
    private AbstractSafeAreaExtension[] extensions = [];

    /// <summary>Those after the first that says yes are not asked.</summary>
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
