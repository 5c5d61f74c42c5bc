using Kinds = Lexiglade.Engine.InputEvent.Kinds;

namespace Lexiglade.Engine;

/// <summary>Takes the host's events, passes them to the game once a frame, and finds the object under the pointer.</summary>
/// <remarks>
/// Game code reads the input only once a frame. So an event that would hide an earlier one waits for the next frame, and so do all events
/// behind it. A quick swipe between two frames therefore takes three: down at its start, held at its end, up.
/// </remarks>
internal sealed class InputSystem
{
    private readonly Queue<InputEvent> waiting = new();
    private readonly List<InputEvent> written = [];
    private readonly List<Modal> modals = [];
    private Modal? writtenTo;

    public PointerState Pointer { get; } = new();
    public KeyboardState Keys { get; } = new();
    public PointerRouter Router { get; } = new();
    public Control? Selected { get; private set; }
    public Modal? Modal => modals.Count > 0 ? modals[^1] : null;

    /// <summary>Whether the latest press began over a modal panel. Stays the same until the next press, even if the panel closes.</summary>
    public bool PressIsModal { get; private set; }

    public bool HasWaitingEvents => waiting.Count > 0;

    public void Send(InputEvent happened)
    {
        if (happened.Kind is Kinds.Press or Kinds.Release or Kinds.RightPress)
            waiting.Enqueue(InputEvent.Move(happened.Point));

        waiting.Enqueue(happened);
        Run.WakeIn(0);
    }

    /// <summary>Releases the held pointer and all held keys, because the player has left the window.</summary>
    public void LetGo() => Send(InputEvent.LetGo());

    public void Snapshot()
    {
        Pointer.BeginFrame();
        Keys.BeginFrame();
        written.Clear();
        writtenTo = Modal;
        while (waiting.TryPeek(out var next) && !MustWait(next))
            Take(waiting.Dequeue());

        Pointer.MeasureSpeed(Run.Clock.UnscaledDelta);
        if (HasWaitingEvents || Pointer.IsHeld || Pointer.WentUp || Pointer.RightIsHeld || !Pointer.FurtherTouches.IsEmpty)
            Run.WakeIn(0);

        if (Pointer.IsHeld)
            Ambient.Wake();
    }

    public void Dispatch()
    {
        Log.Guard(static input => input.Router.Route(input.Pointer), this);
        foreach (var happened in written)
        {
            // Keys that were meant for a panel must not reach what lies below it if the panel has closed meanwhile.
            if (writtenTo == null)
                Log.Guard(static each => each.To?.Take(each.What), (To: Selected, What: happened));
            else if (writtenTo == Modal)
                Log.Guard(static each => each.To.Take(each.What), (To: writtenTo, What: happened));
        }
    }

    public void Add(Modal modal)
    {
        modals.Insert(modals.FindLastIndex(other => other.Rank <= modal.Rank) + 1, modal);
        if (modal == Modal && Selected?.Owner.IsWithin(modal.Owner) == false)
            Select(null);
    }

    public void Remove(Modal modal) => modals.Remove(modal);

    public void Select(Control? control)
    {
        if (control == Selected || control is { IsRunning: false })
            return;

        (var before, Selected) = (Selected, control);
        before?.SelectionChanged(selected: false);
        if (Selected == control)
            control?.SelectionChanged(selected: true);
    }

    // A press or a click may select another field. So earlier keys must reach their field first.
    private bool MustWait(in InputEvent next) => next.Kind switch
    {
        Kinds.Move => (Pointer.WentDown || Pointer.WentUp || Pointer.RightWentDown) && next.Point != Pointer.Position,
        Kinds.Press => Pointer.WentUp || written.Count > 0,
        Kinds.Release => Pointer.HasUnseenHold || written.Count > 0,
        Kinds.RightPress or Kinds.RightRelease => Pointer.RightChanged,
        Kinds.Leave => Pointer.WentDown || Pointer.WentUp,
        Kinds.LetGo => Pointer.HasUnseenHold || Pointer.WentUp || written.Count > 0,
        Kinds.FingerUp => Pointer.HasUnseenFinger(next.Finger),
        Kinds.KeyDown or Kinds.KeyUp => Keys.HasChanged(next.Stroke.Key),
        _ => false,
    };

    private void Take(in InputEvent happened)
    {
        if (happened.Kind is not (Kinds.Leave or Kinds.LetGo))
            Ambient.Wake();

        bool isWritten = happened.Kind is Kinds.KeyDown or Kinds.Text or Kinds.Composition;
        if (isWritten && Modal != null)
        {
            written.Add(happened);
            return;
        }

        if (happened.Kind == Kinds.Press)
            PressIsModal = Modal != null;

        Pointer.Take(happened);
        Keys.Take(happened);
        if (isWritten)
            written.Add(happened);
    }
}
