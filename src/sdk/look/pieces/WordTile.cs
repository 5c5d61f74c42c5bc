namespace Lexiglade.Look;

/// <summary>A pale well, one with a coin on it, one with a letter that the bulb has revealed, or the cream tile of a found word.</summary>
public enum TileLook { Hidden, Coin, Revealed, Found }

/// <summary>One letter of an answer on its plate.</summary>
public sealed class WordTile(float corner, Image coin) : Labelled
{
    private const float HalfFlip = .08f;

    private readonly Figure well = new();

    /// <summary>Separate from the well, so that it can be drawn before it is shown.</summary>
    private readonly Figure paper = new() { Look = size => Arts.Fill(size, corner, Color.Hex("#FFFDF4"), Color.Hex("#FFF1D2")) };

    /// <summary>The colour of the word's plate. A change takes effect when <see cref="Look"/> is next set.</summary>
    public Color Color { get; set; }

    public TileLook Look
    {
        get;
        set
        {
            field = value;
            (paper.Enabled, well.Enabled) = (value == TileLook.Found, value != TileLook.Found);
            if (well.Enabled)
                well.Look = PaintWell;

            coin.Owner.Active = value == TileLook.Coin;
            Label.Owner.Active = value is TileLook.Revealed or TileLook.Found;
            Label.Color = value == TileLook.Found ? Color.Mix(Palette.Depth, .55f) : Color.White;
        }
    }

    /// <summary>Turns over, and shows another look on its back.</summary>
    public Sequence FlipTo(TileLook look) => new Sequence(this)
        .Append(Owner.TweenScaleX(0, HalfFlip).Ease(Ease.InQuad))
        .Call(() => Look = look)
        .Append(Owner.TweenScaleX(1, HalfFlip))
        .OnComplete(() => Look = look);

    /// <summary>Draws the look of a found word in advance, for a tile that is shown at this scale.</summary>
    public void PrepareFound(float scale)
    {
        paper.Prepare(scale).Forget();
        Label.Prepare(scale).Forget();
    }

    protected override void OnAttached()
    {
        Owner.Add(well);
        Owner.Add(paper);
        Look = TileLook.Hidden;
    }

    private Art PaintWell(Vector2 size) => Look switch
    {
        TileLook.Revealed => Arts.Fill(size, corner, Color.Mix(Palette.Depth, .55f)),
        _ => Arts.Fill(size, corner, Color.Mix(Color.White, .42f), Color.Mix(Color.White, .58f)),
    };
}
