namespace Q7RModule.Utility;

/// <summary>A button that tints all it shows together: its target, and every graphic below that.</summary>
public class ButtonGraphics : Button
{
    /// <summary>Found at first use, hidden ones too: they may be shown while the button is tinted.</summary>
    public IReadOnlyList<Graphic> Graphics => field ??= [.. Target?.Owner.GetAllBelow<Graphic>(includeInactive: true) ?? []];

    protected override void ApplyTint(Color tint)
    {
        for (int i = 0; i < Graphics.Count; i++)
            Graphics[i].Shade = tint;
    }
}
