namespace Lexiglade.Look;

/// <summary>A dark well, one with a coin on it, one with a letter that the bulb has revealed, or the cream tile of a found word.</summary>
public enum TileLook { Hidden, Coin, Revealed, Found }

/// <summary>One letter of an answer on its plate.</summary>
public sealed class WordTile(float corner, Image coin) : Labelled
{
    private const float HalfFlip = .08f;

    private readonly Figure paper = new();

    /// <summary>That of its plate. It counts from the next look that the tile is given.</summary>
    public Color Color { get; set; }

    public TileLook Look
    {
        get;
        set
        {
            field = value;
            paper.Look = Paint;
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

    protected override void OnAttached()
    {
        Owner.Add(paper);
        Look = TileLook.Hidden;
    }

    private Art Paint(Vector2 size) => Look switch
    {
        TileLook.Found => Arts.Fill(size, corner, Color.Hex("#FFFDF4"), Color.Hex("#FFF1D2")),
        TileLook.Revealed => Arts.Fill(size, corner, Color.Mix(Palette.Depth, .5f).WithAlpha(.9f)),
        _ => Arts.Fill(size, corner, Color.Mix(Palette.Depth, .25f).WithAlpha(.55f)),
    };
}
