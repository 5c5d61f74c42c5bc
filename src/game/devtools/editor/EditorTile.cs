using Lexiglade.Look;

namespace Lexiglade.Devtools;

/// <summary>One letter on the editor's board. A letter of a word is raised and coloured, and a free cell's letter is flat.</summary>
public sealed class EditorTile : Component
{
    public static readonly Tone OfWord = new(Color.Hex("#FFE75A"), Color.Hex("#F2D10D"), Color.Hex("#BF9410"), Color.White);
    public static readonly Tone OfCrossing = Tone.Of(Color.Hex("#5FE0DC")), OfRepeat = Tone.Of(Color.Hex("#3F7BF0"));

    private readonly Figure paper = new();
    private Text letterText = null!;

    /// <summary>The colours, or null for the letter of a free cell.</summary>
    public Tone? Tone { get; private set; }

    /// <param name="pitch">The distance from the middle of one tile to the next.</param>
    public void Show(char letter, Tone? tone, Vector2 place, float pitch)
    {
        float side = pitch * .9f, lip = tone == null ? 0 : pitch * .047f;
        (Tone, Owner.Active) = (tone, true);
        Owner.Sized(side, side - lip).At(place.X, place.Y + lip / 2);
        paper.Look = size =>
            tone == null ? Arts.Fill(size, side * .26f, Palette.PlainInset) : Arts.Sheet(size, side * .24f, tone, lip, .12f);
        (letterText.Value, letterText.FontSize) = (letter == Puzzle.BuilderCell.NoLetter ? "" : letter.ToString(), pitch / 2);
        letterText.Color = tone == null ? Palette.PlainSoft : tone == OfRepeat ? Color.White : Palette.Ink;
    }

    protected override void OnAttached()
    {
        Owner.Add(paper);
        letterText = Owner.Text("Letter", "", 40);
    }
}
