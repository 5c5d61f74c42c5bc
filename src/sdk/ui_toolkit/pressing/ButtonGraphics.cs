namespace Q7RModule.Utility;

/// <summary>A button that tints all it shows together: its target, and every graphic below that.</summary>
public class ButtonGraphics : Button
{
    private bool wasTinted;

    /// <summary>Searched at the first use. Includes inactive graphics, because they may be shown while the button is tinted.</summary>
    public IReadOnlyList<Graphic> Graphics => field ??= [.. Target?.Owner.GetAllBelow<Graphic>(includeInactive: true) ?? []];

    protected override void ApplyTint(Color tint)
    {
        // Do not search for graphics before the first real tint, because the button may still get more of them.
        wasTinted |= tint != Color.White;
        if (!wasTinted)
            return;

        for (int i = 0; i < Graphics.Count; i++)
            Graphics[i].Shade = tint;
    }
}
