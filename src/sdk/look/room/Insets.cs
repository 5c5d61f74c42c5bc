namespace Lexiglade.Look;

/// <summary>How much of the stage a notch takes at its top, and a banner or a rounded corner at its foot.</summary>
/// <remarks>Both are negative in a tall window: what hangs on the top or stands on the foot moves to the window's edges.</remarks>
public readonly record struct Insets(float Top, float Bottom)
{
    /// <summary>A page's body lies between its top bar and its tab bar, so far from the top of the stage.</summary>
    private const float BodyTop = 110, BodyBottom = 1170;

    /// <summary>For what hangs on the top of the stage.</summary>
    public Fitting Head => Fitting.Up(-Top);

    /// <summary>For what stands on its foot.</summary>
    public Fitting Foot => Fitting.Up(Bottom);

    /// <summary>For all between them, which shrinks by as much as they come closer, and stays in their middle when they part.</summary>
    public Fitting Body => Top + Bottom < 0
        ? Between(.5f)
        : Fitting.Around(new Vector2(0, Placing.StageHeight / 2 - BodyTop), (Top + Bottom) / (BodyBottom - BodyTop), Head.Shift);

    /// <summary>For what keeps its size somewhere on the way from head, 0, to foot, 1.</summary>
    public Fitting Between(float share) => Fitting.Up(float.Lerp(-Top, Bottom, share));
}
