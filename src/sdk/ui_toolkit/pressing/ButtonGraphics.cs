namespace Q7RModule.Utility;

/// <summary>A button that tints all it shows together: its target, and every graphic below that.</summary>
public class ButtonGraphics : Button
{
    private bool wasTinted;

    /// <summary>Found at first use, hidden ones too: they may be shown while the button is tinted.</summary>
    public IReadOnlyList<Graphic> Graphics => field ??= [.. Target?.Owner.GetAllBelow<Graphic>(includeInactive: true) ?? []];

    protected override void ApplyTint(Color tint)
    {
        // A button that is shown while it is still being filled must not settle on its first parts.
        wasTinted |= tint != Color.White;
        if (!wasTinted)
            return;

        for (int i = 0; i < Graphics.Count; i++)
            Graphics[i].Shade = tint;
    }
}
