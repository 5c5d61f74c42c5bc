namespace Lexiglade.UiToolkit;

/// <summary>The screen size that the canvas on this object was designed for. Used only to convert positions; it scales nothing.</summary>
public sealed class CanvasScaler : Component
{
    /// <summary>The size that a canvas without a scaler was designed for.</summary>
    public static Vector2 Stage => new(720, 1280);

    public Vector2 ReferenceResolution { get; set; } = Stage;

    /// <summary>0 when the layout follows the screen's width, 1 when it follows its height.</summary>
    public float MatchWidthOrHeight { get; set; } = 1;
}
