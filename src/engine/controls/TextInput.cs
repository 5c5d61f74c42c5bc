using System.Text;

namespace Lexiglade.Engine;

/// <summary>A field that the player writes in while it is selected. Its frame is left to the game's look.</summary>
public partial class TextInput : Control
{
    /// <summary>The limit on the player's text if <see cref="Limit"/> is 0. The clipboard may contain a whole book.</summary>
    private const int MostCharacters = 5000;

    private readonly TextDraft draft = new();
    private string valueAtStart = "";
    private string composition = "";
    private int compositionCaret;
    private bool isTelling, writesOn;

    /// <summary>Raised when the player or code has changed the value, unless a listener of this class's events has done so.</summary>
    public event Action<string>? Changed;

    /// <summary>The player pressed Enter. <see cref="Ended"/> follows, unless a listener has called <see cref="WriteOn"/>.</summary>
    public event Action<string>? Submitted;

    /// <summary>Raised when the player stops writing: by Enter, a press elsewhere, or Escape, which restores the earlier value.</summary>
    public event Action<string>? Ended;

    /// <summary>Raised whenever the value changes, even silently. Update the look of the field here.</summary>
    public event Action<string>? Shown;

    public string Value
    {
        get => draft.Value;
        set
        {
            string before = Value;
            SetSilently(value);
            if (Value != before && !isTelling)
                Tell(Changed);
        }
    }

    /// <summary>The most characters that the value may have; 0 sets no limit.</summary>
    public int Limit { get; set; }

    /// <summary>Which characters the player may type or paste, such as <c>char.IsLetterOrDigit</c>.</summary>
    public Func<char, bool>? Filter { get; set; }

    /// <summary>Lines wrap from the top down, Enter begins a new one, and Control with Enter submits.</summary>
    public bool Multiline
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>For a password: it shows as dots, does not tell where its words end, and is never copied.</summary>
    public bool IsSecret
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    public override bool WantsText => true;

    internal bool IsComposing => composition != "";

    /// <summary>Sets the value without raising <see cref="Changed"/>.</summary>
    public void SetSilently(string? value)
    {
        value = TextDraft.Shortened(value ?? "", Limit > 0 ? Limit : int.MaxValue);
        if (value == Value)
            return;

        draft.Set(value);
        Show();
        Shown.Raise(value);
    }

    /// <summary>Selects the field, also after Enter. Call this when a text is refused, so that the player can correct it.</summary>
    public void WriteOn()
    {
        Select();
        writesOn = true;
    }

    protected override void OnSelected()
    {
        valueAtStart = Value;
        draft.MoveTo(Value.Length);
        Show();
    }

    protected override void OnDeselected()
    {
        composition = "";
        draft.MoveTo(0);
        Show();
        Tell(Ended);
    }

    protected override void OnText(string text)
    {
        composition = "";
        Write(text);
    }

    protected override void OnComposition(string text, int caret)
    {
        (composition, compositionCaret) = (text, Math.Clamp(caret, 0, text.Length));
        Show();
    }

    /// <summary>Writes as much of a text as is allowed. If none of it is, the selection stays.</summary>
    private void Write(string text)
    {
        int room = (Limit > 0 ? Limit : MostCharacters) - Value.Length + draft.Selection.Length;
        string allowed = TextDraft.Shortened(Filtered(text), Math.Max(0, room));
        if (allowed == "")
            Show();
        else
            ReplaceSelection(allowed);
    }

    private string Filtered(string text)
    {
        var kept = new StringBuilder();
        foreach (var rune in text.ReplaceLineEndings(Multiline ? "\n" : " ").Replace('\t', ' ').EnumerateRunes())
        {
            bool isText = rune.Value == '\n' || !(Rune.IsControl(rune) || rune == Rune.ReplacementChar);
            if (isText && (Filter == null || rune.ToString().All(Filter)))
                kept.Append(rune.ToString());
        }

        return kept.ToString();
    }

    private void ReplaceSelection(string text)
    {
        string before = Value;
        draft.Replace(text);
        Show();
        if (Value == before)
            return;

        Shown.Raise(Value);
        Tell(Changed);
    }

    private void Tell(Action<string>? listeners)
    {
        (bool wasTelling, isTelling) = (isTelling, true);
        listeners.Raise(Value);
        isTelling = wasTelling;
    }
}
