using Lexiglade.Look;

namespace Lexiglade.Puzzle;

// An answer on the picture of an event.
public partial class AnswerObject
{
    private const string EventClearId = "Event_Claer_Animation";

    /// <summary>Made when it first lies on a picture.</summary>
    public EventPlate? eventPlate { get; private set; }

    public void SetEvent(string answer, Tone tone)
    {
        eventPlate ??= EventPlate.Build(body);
        eventPlate.Owner.Active = true;

        var letters = new EventWord();
        Hold(letters, answer, eventPlate.Owner);
        letters.SortPos(new Vector2(-letters.Width / 2, 0));
        Owner.Sized(letters.Width + EventPlate.Padding, EventPlate.Height);
        eventPlate.Set(Owner.Size.X, tone);
    }

    /// <summary>A letter has been revealed, and needs a plate to be read on.</summary>
    public void EventHint(bool isLoad) => eventPlate?.ShowHinted(isLoad);

    /// <param name="isLoad">It was found on an earlier visit, and nothing moves.</param>
    /// <param name="action">Called when the word stands on its plate.</param>
    public void EventClear(bool isLoad, Action action)
    {
        tapArea.Enabled = true;
        if (isLoad)
        {
            Reveal();
            action();
            return;
        }

        Owner.BringToFront();
        new Sequence(this).Id(EventClearId).Append(eventPlate!.Burst()).Call(Reveal).Wait(.4).Call(action);

        void Reveal()
        {
            word.InitHint();
            ShowFound(isLoad: true);
            eventPlate!.ShowFound(isLoad);
        }
    }
}
