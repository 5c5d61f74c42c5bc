using Lexiglade.Look;

namespace Q7RModule.CXConsent;

/// <summary>The base of the consent windows: a glade, and a fox behind a sheet with some choices and one button.</summary>
/// <remarks>The name of a text's object is its key in the string table. The texts in the code are used if the table is missing.</remarks>
public abstract class ConsentWindow : Component
{
    protected const string Welcome = "Welcome to the glade!";
    protected const string TermsText =
        "I agree to the <link=TOS>Terms of Service</link>\nand the <link=PrivacyPolicy>Privacy Policy</link> of {0}.";

    protected const string TargetingText = "Allow personalized ads.\n<link=Ads>Our own ads</link> use no data.";

    private const float Head = 78, RowStep = 118, RowHeight = 104, Foot = 146, FadesIn = .2f;

    private readonly CanvasGroup look = new();
    private float top, bottom;
    private int rows;

    /// <summary>Raised when the button was pressed, after the answer was stored.</summary>
    internal event Action? Answered;

    public abstract void Initialize(CXConsentSetting setting);

    public virtual void Show() => Owner.Active = true;
    public void Hide() => Owner.Active = false;

    protected void Answer() => Answered?.Invoke();

    protected override void OnEnabled()
    {
        look.Opacity = 0;
        look.TweenOpacity(1, FadesIn).Unscaled();
    }

    protected void BuildSheet(string headingName, string heading, int choices)
    {
        float height = Head + choices * RowStep + Foot;
        top = Math.Min(700, 1200 - height);
        bottom = top + height;

        var page = Owner.Stretched();
        page.Add(look);
        page.Add<FindAndLocalizeAllText>();
        page.Backdrop("bg_home");
        page.Picture("Emblem", "emblem_glade", 144, 144).Put(360, 100);
        page.Logo(112).Put(360, 270);
        page.Glow(280, Color.Hex("#FFFDE6"), .5f).Put(360, top - 120);
        page.Picture("Fox", "hero_fox", 300, 330).Put(372, top - 46);
        page.Sheet("Sheet", corner: 44, lip: 10, shadow: .4f).Span(32, top, 688, bottom);
        page.Paws().Put(360, top);
        page.Text(headingName, heading, 30).Fit(600).Put(360, top + 52);
    }

    /// <summary>Adds the next row: a switch, and its text with links.</summary>
    protected (Toggle Toggle, Text Label) BuildChoice(string name, string textName, string text)
    {
        float y = top + 88 + rows++ * RowStep, middle = y + RowHeight / 2;
        var row = Owner.Well($"{name}Well").Span(60, y, 660, y + RowHeight).Owner;
        var label = row.Note(textName, text, 23, Palette.Ink, TextAlign.Left).Fit(442).Sized(442, RowHeight).Put(206, middle);
        label.Owner.Add(new LinkLook(label));
        label.Owner.Add<InkwellTextLinker>();
        return (Owner.Toggle(name).Put(132, middle).FlippedBy(row), label);
    }

    protected TextButton BuildButton(string name, string label, Action click, bool awake = false)
    {
        var button = Owner.TextButton(name, label, Tone.Marigold).Put(360, bottom - 76).OnClick(click);
        (button.Label.Owner.Name, button.Interactable) = ($"{name}Label", awake);
        return button;
    }
}
