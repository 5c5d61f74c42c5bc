using Lexiglade.Look;

namespace Lexiglade.Puzzle;

// An answer on the picture of an event.
public partial class AnswerObject
{
    private const string EventClearId = "Event_Claer_Animation";

    /// <summary>Null until this object first shows an answer on a picture.</summary>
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

    /// <summary>Shows the dark plate on which a revealed letter can be read.</summary>
    public void EventHint(bool isLoad) => eventPlate?.ShowHinted(isLoad);

    /// <param name="isLoad">True for a word that was found on an earlier visit. It is then shown without motion.</param>
    /// <param name="action">Called after the found word is shown.</param>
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
