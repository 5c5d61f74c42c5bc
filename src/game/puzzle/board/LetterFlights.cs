using Lexiglade.Look;

namespace Lexiglade.Puzzle;

/// <summary>The layer above board and list, on which the letters of a swiped word fly off, one after another.</summary>
public sealed class LetterFlights : Component
{
    /// <summary>When the last letter of a word lands, in seconds. The length of the word does not matter.</summary>
    public const float Takes = .5f;

    public const float ApartToPicture = .1f;

    private const float Apart = .04f, MostSpread = .2f;
    private const float ListedSize = 32, BonusSize = 36, PictureSize = 44;

    private readonly List<LetterText> flying = [];

    public static LetterFlights Build(SceneObject page) => page.Layer("Flights").Add<LetterFlights>();

    /// <summary>Removes all letters that are still flying.</summary>
    public void Init() => Pooled.ReleaseAll(flying);

    /// <summary>Has workers paint all letters of the answers, so that no flight starts with a slow frame.</summary>
    public void Prepare(IEnumerable<string> answers)
    {
        var letter = ObjectPoolManager.Take<LetterText>(Owner);
        foreach (char capital in string.Concat(answers).ToUpperInvariant().Distinct())
            letter.Prepare(capital.ToString());

        letter.Release();
    }

    /// <summary>The letters of a found word hop to their places in the list, and each shows there as it lands.</summary>
    public void ToAnswer(BoardWord found, ListedWord listed)
    {
        var places = listed.Letters;
        for (int i = places.Count - 1; i >= 0; i--)
            places[i].LandIn(Launch(found.BlockOf(i), i, places.Count, RoreZururo.AnswerColor, places[i].Owner, ListedSize));
    }

    /// <summary>On a picture, all letters fly to the middle of their word, and each turns into hearts or stars there.</summary>
    public void ToPicture(BoardWord found, EventWord listed)
    {
        var goal = listed.Letters[0].Owner.Parent!;
        for (int i = listed.Letters.Count - 1; i >= 0; i--)
        {
            var letter = TakeLetter(found.BlockOf(i), RoreZururo.AnswerColor);
            letter.Fly(found.BlockOf(i).Owner, goal, PictureSize, Takes).Delay(ApartToPicture * i).OnComplete(() =>
            {
                letter.EventEffect();
                Land(letter);
            });
        }
    }

    /// <summary>The selected letters fly to the button of the bonus words.</summary>
    public void ToBonus(IReadOnlyList<LetterBlock> cells, BonusWordButton button)
    {
        for (int i = cells.Count - 1; i >= 0; i--)
            button.CatchIn(Launch(cells[i], i, cells.Count, Tone.Sky.Face, button.Owner, BonusSize));
    }

    /// <returns>After how many seconds the letter lands. Callers prepare the landing now, so the flight allocates nothing.</returns>
    private float Launch(LetterBlock cell, int number, int count, Color color, SceneObject goal, float size)
    {
        var letter = TakeLetter(cell, color);
        float apart = Math.Min(Apart, MostSpread / Math.Max(1, count - 1));
        float waits = apart * number, flies = Takes - apart * (count - 1);
        letter.Fly(cell.Owner, goal, size, flies).Delay(waits).OnComplete(() => Land(letter));
        return waits + flies;
    }

    private LetterText TakeLetter(LetterBlock cell, Color color)
    {
        var letter = ObjectPoolManager.Take<LetterText>(Owner);
        letter.Init();
        letter.SetLetter(cell.letter);
        letter.SetLetterColor(color);
        flying.Add(letter);
        return letter;
    }

    private void Land(LetterText letter)
    {
        flying.Remove(letter);
        letter.Release();
    }
}
