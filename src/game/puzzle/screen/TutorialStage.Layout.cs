using Lexiglade.Look;
using Lexiglade.Shell;

namespace Lexiglade.Puzzle;

public partial class TutorialStage
{
    /// <summary>The texts of the lessons set their own font sizes, which are a little too large for the game's heavy font.</summary>
    private const float LargestWords = .9f;

    private Veil curtain = null!;
    private Bubble bubble = null!;
    private Text text = null!;
    private Image hand = null!;
    private Line trail = null!;
    private SceneObject anywhere = null!, foot = null!, glow = null!, ok = null!;

    /// <summary>Makes one canvas for the curtain and one for the rest. The thing that a lesson explains is drawn between them.</summary>
    public static TutorialStage Build(SceneObject page, float footY, Action<SceneObject> onButton)
    {
        var behind = Canvas.Create("TutorialCurtain", page).Owner;
        var front = Canvas.Create("Tutorial", page).Owner;
        (behind.Depth, front.Depth) = (Stacking.Depth.Curtain, Stacking.Depth.Tutorial);

        front.Add<ScreenRoom>();
        var stage = front.Add<TutorialStage>();
        stage.curtain = behind.Curtain(opacity: .784f);
        stage.anywhere = front.Layer("Tutorial_Ok");
        stage.anywhere.Add(new HitArea { CoversWindow = true });
        stage.anywhere.Add<Button>().Clicked += onButton;

        stage.trail = front.Child("Trail").Add(new Line { Color = Palette.Swipes[4] });
        stage.foot = front.Child("Foot").Put(360, footY).AtFoot();
        stage.glow = stage.foot.Glow(130, Palette.Sunlight, .5f).Owner;

        stage.bubble = front.Bubble("Bubble", fox: TextAlign.Right).GivingWay(stage.WithSubject);
        stage.text = stage.bubble.Owner.Text("Text", "", 42).Lead(1.4f);
        var ok = stage.bubble.Owner.TextButton("Tutorial_Ok", "OK", Tone.Leaf, 220, 74).Anchored(Anchors.Bottom, Anchors.Center).At(0, 66);
        ok.PressedByEnter().Clicked += onButton;
        stage.ok = ok.Owner;

        stage.hand = front.Hand(size: 210).GivingWay(stage.WithSubject);
        stage.Hide();
        return stage;
    }
}
