using Q7RModule.Utility;

namespace Tessel;

/// <summary>The game's button for what is not made of raised paper: it darkens a little under the mouse, and more when pressed.</summary>
public sealed class TZLButtonGraphics : ButtonGraphics
{
    /// <summary>Warm, so that cream does not turn grey. What is locked does not react, and has a look of its own.</summary>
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
