using Lexiglade.Events;
using Lexiglade.Look;

namespace Lexiglade.Puzzle;

// The levels of Valentine and Easter: a picture without a clue, whose things are the answers.
public partial class AnswerBoard
{
    /// <summary>How far a word lies above its thing in the picture, in layout units.</summary>
    private const float WordAbove = 35;

    private readonly Dictionary<AnswerObject, Vector2> things = [];

    /// <summary>Null until the first of these levels.</summary>
    private EventPicture? eventObj;

    /// <summary>How many words on the picture are found.</summary>
    public int clearCount { get; private set; }

    public void SetEventBoard(int levelIndex, IReadOnlyList<string> answers)
    {
        var tone = EventManager.eventInfo?.Tone ?? Tone.Rose;
        eventObj ??= EventPicture.Build(content.Owner, behind: root);
        eventObj.Show(EventManager.PictureOf(levelIndex), tone, answers.Count);
        clueText.Hidden();
        root.Scaled(RoreZururo.answerBlockScale = 1);

        var places = EventManager.EventAnswerPosition(levelIndex) ?? [];
        foreach (var (i, text) in answers.Index())
        {
            var thing = places.ElementAtOrDefault(i).XY() * View.UnitsPerWorld;
            var answer = AddAnswer(thing);
            answer.SetEvent(text, tone);
            float mostAside = (EventPicture.Width - answer.Owner.Size.X * RoreZururo.eventBlockScale) / 2;
            answer.Scaled(RoreZururo.eventBlockScale).At(Math.Clamp(thing.X, -mostAside, mostAside), thing.Y + WordAbove);
            things[answer] = thing;
        }
    }

    public void SetCountText() => eventObj?.ShowCount(clearCount);

    private void InitEvent()
    {
        eventObj?.Hidden();
        things.Clear();
        (clearCount, clueText.Owner.Active) = (0, true);
    }

    private void ClearOnPicture(AnswerObject answer, bool isLoad)
    {
        clearCount++;
        answer.EventClear(isLoad, () =>
        {
            SetCountText();
            foreach (var each in answerObjectList)
                each.eventPlate?.SetFaint(each.word.isClear && HidesOpenThing(each), isLoad);
        });
    }

    private bool HidesOpenThing(AnswerObject answer)
    {
        var reach = answer.Owner.Size * RoreZururo.eventBlockScale / 2;
        return things.Where(thing => !thing.Key.word.isClear)
            .Select(thing => Vector2.Abs(thing.Value - answer.Owner.AnchoredPosition))
            .Any(apart => apart.X < reach.X && apart.Y < reach.Y);
    }
}
