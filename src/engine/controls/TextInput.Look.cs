using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

// The words, caret and selection of a field, which slide so that the caret is always in sight.
public partial class TextInput
{
    private const float CaretWidth = 3, CaretHeight = 1.15f, UnderlineHeight = 2;
    private const float SelectionOpacity = .3f;
    private const double BlinkSeconds = .53;

    private SceneObject? content;
    private Figure marks = null!, caret = null!;
    private Vector2 scroll;
    private (Vector2 Room, float FontSize, TextStyle Style, TextAlign Align, float Width) shownFor;
    private double blinkingSince;

    /// <summary>The part of the field that shows the text. Call its Stretched method to change the margins.</summary>
    public SceneObject Area { get; private set; } = null!;

    /// <summary>Shows the value: set its style, size, colour and alignment.</summary>
    public Text Label { get; } = new() { Tags = false, Align = TextAlign.Left, Color = Color.Black };

    /// <summary>Shown while the field is empty.</summary>
    public Text Placeholder { get; } = new() { Align = TextAlign.Left, Color = Color.Grey, Ellipsis = true };

    /// <summary>The colour of the caret and, paler, of the selection.</summary>
    public Color CaretColor { get; set; } = Color.Hex("#2F9CDF");

    /// <summary>The size of <see cref="Area"/> without the room that the caret needs at both ends of a line.</summary>
    private Vector2 Room => Area.Size - new Vector2(2 * CaretWidth, 0);

    protected internal override void OnAttached()
    {
        Area = Owner.Child("Area").Stretched(left: 20, top: 8, right: 20, bottom: 8);
        Area.Add<Mask>();
        Area.Child("Placeholder").Stretched(left: CaretWidth, right: CaretWidth).Add(Placeholder);
        content = Area.Child("Content").Anchored(new Vector2(0, 1));
        marks = content.Child("Selection").Stretched().Add<Figure>();
        content.Child("Text").Stretched().Add(Label);
        caret = content.Child("Caret").Add(new Figure { Look = size => Blocks([Rect.Around(default, size)], CaretWidth / 2) });
        Show();
    }

    protected internal override void OnLateUpdate()
    {
        // When a font for some letters was found, the text has another width than before.
        if (shownFor != (Room, Label.FontSize, Label.Style, Label.Align, Label.PreferredWidth))
            Show();

        // The caret stops blinking when the player has done nothing for a while, so that the page need not be drawn.
        double blinked = Run.Clock.UnscaledTime - blinkingSince;
        bool blinks = IsSelected && Ambient.Strength > 0;
        bool isLit = !blinks || blinked % (2 * BlinkSeconds) < BlinkSeconds;
        caret.Enabled = IsSelected && isLit && (composition != "" || !draft.HasSelection);
        caret.Color = CaretColor;
        marks.Color = composition == "" ? CaretColor.WithAlpha(SelectionOpacity) : Label.Color;
        if (blinks)
            Run.WakeIn(BlinkSeconds - blinked % BlinkSeconds);
    }

    private void Show()
    {
        if (content == null)
            return;

        blinkingSince = Run.Clock.UnscaledTime;
        int start = draft.SelectionStart;
        bool composes = composition != "";

        string written = composes ? Value[..start] + composition + Value[draft.SelectionEnd..] : Value;
        Label.Value = IsSecret ? new string('\u2022', written.Length) : written;
        Label.Wrap = Placeholder.Wrap = Multiline;
        Label.VerticalAlign = Placeholder.VerticalAlign = Multiline ? TextVerticalAlign.Top : TextVerticalAlign.Middle;
        Placeholder.Owner.Active = Label.Value == "";
        shownFor = (Room, Label.FontSize, Label.Style, Label.Align, Label.PreferredWidth);

        FitContent(content);
        PlaceCaret(content, Label.CaretAt(composes ? start + compositionCaret : draft.Caret));
        var marked = composes
            ? Label.RectsOfCharacters(start, start + composition.Length).Select(line => line with { Height = UnderlineHeight })
            : Label.RectsOfCharacters(start, draft.SelectionEnd);
        var art = Blocks([.. marked], 0);
        marks.Look = _ => art;
    }

    private void FitContent(SceneObject words)
    {
        if (Multiline)
        {
            words.Size = Room;
            words.Size = Room with { Y = Math.Max(Room.Y, Label.PreferredHeight) };
            return;
        }

        // Unlike the preferred width, this counts the spaces at the end.
        float width = Label.RectOfCharacter(Label.Value.Length).Left - Label.RectOfCharacter(0).Left;
        words.Size = Room with { X = Math.Max(Room.X, Math.Max(width, Label.PreferredWidth)) };
    }

    private void PlaceCaret(SceneObject words, Rect at)
    {
        float x = Math.Clamp(at.Left, -Math.Abs(words.Size.X) / 2, Math.Abs(words.Size.X) / 2);
        caret.Owner.At(x, at.Center.Y).Sized(CaretWidth, Label.FontSize * CaretHeight);

        // From the content's upper left corner, y downwards.
        var upper = words.Size / 2 + new Vector2(x, -at.Top);
        var lower = upper + new Vector2(0, at.Height);
        scroll = Vector2.Min(Vector2.Max(scroll, lower - Room), upper);
        scroll = Vector2.Max(Vector2.Min(scroll, words.Size - Room), Vector2.Zero);
        words.At(CaretWidth - scroll.X, scroll.Y);
    }

    private static Art? Blocks(Rect[] blocks, float corner)
    {
        if (blocks.Length == 0)
            return null;

        var boxes = Array.ConvertAll(blocks, block => SKRect.Create(block.Left, -block.Top, block.Width, block.Height));
        return new Art($"blocks {corner} {string.Join(' ', boxes)}", boxes.Aggregate(SKRect.Union), canvas =>
        {
            using var paint = new SKPaint { IsAntialias = corner > 0, Color = SKColors.White };
            foreach (var box in boxes)
                canvas.DrawRoundRect(box, corner, corner, paint);
        });
    }
}
