/*
 * Shows one letter of an answer as a pooled tile, whose look follows from its state. AnswerWord
 * takes the tile from the pool, then calls Init before SetLetter and SetCoin.
 */
using Lexiglade.Look;

namespace Lexiglade.Puzzle;

/// <summary>The tile of one letter on an answer's plate.</summary>
public sealed class AnswerBlock(WordTile tile) : ListedLetter
{
    public bool HasCoin { get; private set; }

    protected override Labelled Face => tile;

    public static void Layout(SceneObject block) => block.Add(new AnswerBlock(block.AnswerTile("Tile", "", scale: 1, Color.White)));

    /// <summary>
    /// A reused tile would otherwise keep the colour, font and coin of its last word.
    /// </summary>
    public override void Init()
    {
        (tile.Color, tile.Label.Font, HasCoin) = (RoreZururo.AnswerColor, LetterBlock.CurrentFont, false);
        base.Init();
    }

    public void SetCoin(bool isState)
    {
        if (HasCoin == isState)
            return;

        HasCoin = isState;
        Refresh();
    }

    /// <summary>Lets two leaves fly off the tile.</summary>
    public void PlayClearEffect(float delay) => Flourish.Leaves(Owner, delay);

    public void PrepareFound() => tile.PrepareFound(RoreZururo.answerBlockScale);

    /// <summary>
    /// The first match wins, so a found or revealed tile hides its coin even while HasCoin is true.
    /// </summary>
    protected override void Dress() =>
        tile.Look = IsFound ? TileLook.Found : IsRevealed ? TileLook.Revealed : HasCoin ? TileLook.Coin : TileLook.Hidden;
}
