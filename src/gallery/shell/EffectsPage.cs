/*
 * Lays out four sections, each by a helper of its own, and leaves the motion to components added
 * to the pieces. Two sections answer to input: the text field feeds the words and their shadow,
 * and the button feeds the timer. The sections share no state; the timer's lives in TimerManager,
 * where the text finds it by name.
 */
using Lexiglade.Look;
using Lexiglade.Shell;
using Q7RPlatform.Covey.UI;
using TimeUtility;

namespace Lexiglade.Gallery;

/// <summary>Shows small effects and helpers that no screen of the game uses: light, text that follows, a speech bubble and a timer.</summary>
internal static class EffectsPage
{
    private const double TimerSeconds = 10;

    private static readonly (string Words, Color Paper)[] Speech =
    [
        ("Tap me!", Color.Hex("#D8F0B8")), ("The bubble fits whatever I say.", Color.Hex("#CFEBFA")), ("See?", Color.Hex("#FFE7AE")),
    ];

    public static void Layout(SceneObject page)
    {
        page.Meadow();
        var light = page.Section("Turning and passing light", 130, 400);
        Shine(light.Child("Shine").At(-168, 0));
        Sheen(light.Child("Sheen").At(168, 0));
        Shadow(page.Section("Text with a shadow", 460, 690));
        Bubble(page.Section("Speech bubble", 750, 930));
        Timer(page.Section("Timer", 990, 1170));
    }

    /// <summary>
    /// The rotation sits on the rays' own object, so the trophy beside them stays still.
    /// </summary>
    private static void Shine(SceneObject place)
    {
        place.Rays(96, Color.Hex("#FFC94A"), .9f).Owner.Add(new ShineRotate(30));
        place.Icon("Prize", "trophy", 130);
    }

    private static void Sheen(SceneObject place)
    {
        var plate = place.Sheet("Plate", 240, 150, tone: Tone.Sky).Owner;
        plate.Icon("Prize", "crown", 90);
        // The mask keeps the strip of light within the plate. The strip is 260 long, so even
        // turned by 20 degrees it reaches past both edges of the 150 high plate.
        var glass = plate.Child("Glass").Stretched().Add(new Mask { CornerRadius = 28 }).Owner;
        glass.Child("Sheen").Add(new UVStreamController02 { OffsetStart = new Vector2(-1, 0), Speed = new Vector2(1.6f, 0) })
            .Owner.Flat("Light", 46, 260, 0, Color.White.WithAlpha(.55f)).Turned(20);
    }

    private static void Shadow(SceneObject sheet)
    {
        // Starts empty, because AutoTextShadow takes the text from "words". Typing therefore
        // changes the words alone, and the shadow follows. It sits 5 to the right and 5 below
        // them.
        var shadow = sheet.Text("Shadow", "", 64, Palette.Forest.WithAlpha(.35f)).At(5, 35);
        var words = sheet.Text("Words", "Glade", 64, Palette.Accent).At(0, 40);
        shadow.Owner.Add(new AutoTextShadow(words));
        sheet.Field("Field", 420, 68, "Write something", limit: 16).At(0, -62).Changed += text => words.Value = text;
    }

    private static void Bubble(SceneObject sheet)
    {
        sheet.Face("Face", "", 96).At(-264, 0);
        // Has no width yet; SetBoxWidth gives it one for each text. With its left side anchored,
        // it grows to the right, away from the face.
        var bubble = sheet.Child("Bubble").Sized(0, 84).Anchored(Anchors.Left).At(148, 0);
        // A square turned by 45 degrees, whose left corner sticks out of the paper as the beak. It
        // takes the paper's colour with each text, so that the two look like one piece.
        var beak = bubble.Flat("Beak", 30, 30, 6, Color.White).Anchored(Anchors.Left, Anchors.Center).Turned(45);
        var paper = bubble.Flat("Paper", 0, 0, 26, Color.White).Stretched();
        var words = bubble.Text("Words", "", 26);
        var box = bubble.Add(new MessageBox { boxImage = paper, arrowImage = beak });
        // Lives on in the closure and counts the runs: the first shows Speech[0], and the fourth
        // wraps round to it.
        int turn = 0;
        bubble.Plays(() =>
        {
            (words.Value, var color) = Speech[turn++ % Speech.Length];
            paper.Color = beak.Color = color;
            // Measured after the new words are set, or the box would fit the text before. The 56
            // is room around the words.
            box.SetBoxWidth(words.PreferredWidth + 56);
        });
    }

    private static void Timer(SceneObject sheet)
    {
        sheet.Icon("Clock", "hourglass", 84).At(-264, 0);
        var rest = sheet.Text("Rest", "", 48, align: TextAlign.Left).At(-200, 0);
        // The text and the button are tied by this enum member alone, here as its name, so both
        // must change together.
        rest.Owner.Add(new TimerTextUpdater(nameof(TimerTypeImpl.TeamRequestHeartCooltime), rest) { finishedText = "Time is up!" });
        sheet.TextButton("Start", "+10 s", Tone.Leaf, 180, 84).At(212, 0).OnClick(() =>
            TimerManager.Instance.AddTimerSecond(TimerTypeImpl.TeamRequestHeartCooltime, TimerSeconds));
    }
}
