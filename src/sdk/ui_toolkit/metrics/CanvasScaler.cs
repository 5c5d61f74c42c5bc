namespace Lexiglade.UiToolkit;

/// <summary>Says which screen the canvas on its object was laid out for. It is only read by conversions, and scales nothing.</summary>
public sealed class CanvasScaler : Component
{
    /// <summary>What a canvas without a scaler was laid out for.</summary>
    public static Vector2 Stage => new(720, 1280);

    public Vector2 ReferenceResolution { get; set; } = Stage;

    /// <summary>0 when the layout follows the screen's width, 1 when it follows its height.</summary>
    public float MatchWidthOrHeight { get; set; } = 1;
}
