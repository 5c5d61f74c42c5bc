namespace Lexiglade.Look;

/// <summary>How much of the stage a notch takes at its top, and a banner or a rounded corner at its foot.</summary>
/// <remarks>Both are negative in a tall window: what hangs on the top or stands on the foot moves to the window's edges.</remarks>
public readonly record struct Insets(float Top, float Bottom)
{
    /// <summary>
    /// The body of a page lies between its top bar and its tab bar. These are its edges, counted from the top of the stage.
    /// </summary>
    private const float BodyTop = 110, BodyBottom = 1170;

    /// <summary>For pieces at the top of the stage.</summary>
    public Fitting Head => Fitting.Up(-Top);

    /// <summary>For pieces at the foot of the stage.</summary>
    public Fitting Foot => Fitting.Up(Bottom);

    /// <summary>
    /// For the pieces between them. They shrink if top and foot come closer together, and stay in the middle if they move apart.
    /// </summary>
    public Fitting Body => Top + Bottom < 0
        ? Between(.5f)
        : Fitting.Around(new Vector2(0, Placing.StageHeight / 2 - BodyTop), (Top + Bottom) / (BodyBottom - BodyTop), Head.Shift);

    /// <summary>For a piece that keeps its size. The share tells where it lies, from the top (0) to the foot (1).</summary>
    public Fitting Between(float share) => Fitting.Up(float.Lerp(-Top, Bottom, share));
}
