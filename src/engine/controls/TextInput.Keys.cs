using System.Numerics;

namespace Lexiglade.Engine;

// What keys and the pointer do in a field.
public partial class TextInput : IClickHandler, IDragHandler
{
    private const double DoubleClickSeconds = .4;

    private (double Time, int Index) lastPress = (double.NegativeInfinity, 0);

    bool IClickHandler.TakesClick => IsInteractable;
    CursorShape IClickHandler.Cursor => CursorShape.Text;

    protected override bool FollowsPointer => true;

    public override void OnPress(PointerEvent pointer)
    {
        base.OnPress(pointer);
        if (composition != "")
            return;

        draft.MoveTo(PlaceUnder(pointer));
        bool isSecond = draft.Caret == lastPress.Index && Run.Clock.UnscaledTime - lastPress.Time < DoubleClickSeconds;
        lastPress = (Run.Clock.UnscaledTime, draft.Caret);
        if (isSecond && IsSecret)
            SelectAll();
        else if (isSecond)
            draft.SelectWord();

        Show();
    }

    // The press has already placed the caret. Without this handler, the click would go to a parent of the field.
    void IClickHandler.OnClick(PointerEvent pointer) { }

    bool IDragHandler.TakesDrag(PointerEvent pointer) => IsSelected && composition == "" && (Multiline || pointer.IsSideways);
    void IDragHandler.OnDrag(PointerEvent pointer) => MoveCaret(PlaceUnder(pointer), selecting: true);

    /// <summary>Selects the next text field below an object, or the one before. After the last comes the first.</summary>
    public static void SelectNext(SceneObject form, bool backwards)
    {
        var fields = form.GetAllBelow<TextInput>().Where(field => field.IsInteractable).ToList();
        if (backwards)
            fields.Reverse();

        if (fields.Count > 0)
            fields[(fields.FindIndex(field => field.IsSelected) + 1) % fields.Count].Select();
    }

    /// <summary>Selects the field and its whole text, so that the next letter replaces the text.</summary>
    public void SelectAll()
    {
        Select();
        draft.MoveTo(0);
        MoveCaret(Value.Length, selecting: true);
    }

    protected override void OnKey(KeyStroke stroke)
    {
        // While the input method composes a character, all keys belong to it. So Escape must not close a popup then.
        if (composition != "")
        {
            Input.Use(stroke.Key);
            return;
        }

        if (PlaceFor(stroke) is { } place)
            MoveCaret(place, stroke.Shift);
        else
            Obey(stroke);
    }

    private int? PlaceFor(KeyStroke stroke) => stroke switch
    {
        { Key: Key.Left, Shift: false } when draft.HasSelection => draft.SelectionStart,
        { Key: Key.Right, Shift: false } when draft.HasSelection => draft.SelectionEnd,
        { Key: Key.Left } => PlaceBefore(word: stroke.Control),
        { Key: Key.Right } => PlaceAfter(word: stroke.Control),
        { Key: Key.Home } => stroke.Control || !Multiline ? 0 : PlaceBeside(float.NegativeInfinity, 0),
        { Key: Key.End } => stroke.Control || !Multiline ? Value.Length : PlaceBeside(float.PositiveInfinity, 0),
        { Key: Key.Up } => Multiline ? PlaceBeside(0, 1) : 0,
        { Key: Key.Down } => Multiline ? PlaceBeside(0, -1) : Value.Length,
        _ => null,
    };

    private int PlaceBefore(bool word) => word && IsSecret ? 0 : draft.Before(word);
    private int PlaceAfter(bool word) => word && IsSecret ? Value.Length : draft.After(word);

    // In a secret field, one letter can show as several dots. The caret must not stand inside it.
    private int PlaceUnder(PointerEvent pointer) => TextDraft.Shortened(Value, Label.IndexNear(pointer.In(Label.Owner))).Length;

    private int PlaceBeside(float right, int linesUp)
    {
        var caret = Label.CaretAt(draft.Caret);
        return Label.IndexNear(new Vector2(caret.Left + right, caret.Center.Y + linesUp * caret.Height));
    }

    private void Obey(KeyStroke stroke)
    {
        // Enter would otherwise also press a button of the popup that lies on top once the text is submitted.
        if (stroke.Key == Key.Enter)
            Input.Use(Key.Enter);

        // Many keyboards send Control with Alt for the key that writes their extra letters.
        switch (stroke.Key, IsShortcut: stroke.Control && !stroke.Modifiers.HasFlag(KeyModifiers.Alt))
        {
            case (Key.Backspace, var word):
                EraseTo(PlaceBefore(word));
                break;
            case (Key.Delete, var word):
                EraseTo(PlaceAfter(word));
                break;
            case (Key.Enter, false) when Multiline:
                Write("\n");
                break;
            case (Key.Enter, _) when !stroke.IsRepeat:
                writesOn = false;
                Tell(Submitted);
                if (writesOn)
                    valueAtStart = Value;
                else
                    Deselect();
                break;
            case (Key.Tab, false) when Owner.GetAbove<Canvas>() is { } form:
                SelectNext(form.Owner, backwards: stroke.Shift);
                break;
            case (Key.Escape, _) when Input.UseBack():
                Value = valueAtStart;
                Deselect();
                break;
            case (Key.A, true):
                SelectAll();
                break;
            case (Key.C, true) when draft.HasSelection && !IsSecret:
                Run.Outside.Clipboard = draft.Selection;
                break;
            case (Key.X, true) when draft.HasSelection && !IsSecret:
                Run.Outside.Clipboard = draft.Selection;
                ReplaceSelection("");
                break;
            case (Key.V, true):
                Write(Run.Outside.Clipboard);
                break;
        }
    }

    private void MoveCaret(int index, bool selecting)
    {
        draft.MoveTo(index, selecting);
        Show();
    }

    private void EraseTo(int index)
    {
        if (!draft.HasSelection)
            draft.MoveTo(index, selecting: true);

        ReplaceSelection("");
    }
}
