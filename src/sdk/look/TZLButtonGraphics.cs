using Q7RModule.Utility;

namespace Tessel;

/// <summary>Makes a piece without raised paper a button, which darkens a little under the mouse and more when pressed.</summary>
public sealed class TZLButtonGraphics : ButtonGraphics
{
    /// <summary>
    /// Warm tints, so that cream does not turn grey. A disabled button is not tinted, because the screen gives it another look.
    /// </summary>
    private static readonly Tints Warm = new()
    {
        Highlighted = new Color(.98f, .96f, .92f),
        Pressed = new Color(.9f, .86f, .78f),
        Disabled = Color.White,
    };

    protected override void OnAttached()
    {
        Tints ??= Warm;
        Target = Owner.Get<Graphic>() ?? Owner.Add<HitArea>();
    }
}
