namespace Lexiglade.Look;

/// <summary>A pill of coloured paper, whose tone a screen may change.</summary>
/// <param name="paper">Draws the paper. If it is null, the pill's own object gets one.</param>
public abstract class TonedPill(Figure? paper = null) : Pill
{
    private readonly Figure paper = paper ?? new Figure();

    public Tone Tone
    {
        get;
        set
        {
            field = value;
            if (Owner != null)
                Dress();
        }
    } = Tone.Leaf;

    protected abstract Art Paint(Vector2 size);
    protected virtual void DressLabel() => Label.Styled(Lettering.Tag(Tone), Color.White);

    protected override void OnAttached()
    {
        if (paper.Owner == null)
            Owner.Add(paper);

        Dress();
        base.OnAttached();
    }

    private void Dress()
    {
        paper.Look = Paint;
        DressLabel();
    }
}
