using Lexiglade.Look;

namespace Lexiglade.Puzzle;

public partial class AnswerBoard
{
    /// <summary>How far the middle of the answers lies above the middle of the stage, in layout units.</summary>
    private const float Height = 350;

    private static readonly ParticleEffect Confetti = Flourish.FlyingLeaves with
    {
        Burst = 70, Life = (1.6f, 2.6f), Speed = (300, 1200), Direction = (10, 170), Scale = (.8f, 1.6f), Tumble = .8f,
        Gravity = new Vector2(0, -760), Drag = 2,
    };

    /// <summary>The object that grows at the opening and shrinks at the end. It holds everything except the confetti.</summary>
    private SceneObject panel = null!;

    /// <summary>Everything in <see cref="panel"/> except the clue.</summary>
    private CanvasGroup content = null!;

    private SceneObject root = null!;
    private Figure vellum = null!, dailyBg = null!;
    private Text dailyText = null!;
    private Pill clueText = null!;
    private Particles clearConfetti = null!;

    /// <summary>Makes the list on a layer as large as the stage, which the page may scale.</summary>
    public static AnswerBoard Build(SceneObject page)
    {
        var layer = page.Layer("AnswerBoard");
        var answerBoard = new AnswerBoard();
        answerBoard.Layout(layer);
        return layer.Add(answerBoard);
    }

    private void Layout(SceneObject layer)
    {
        clearConfetti = layer.Child("Confetti").Span(80, 260, 640, 380).Add(new Particles { Effect = Confetti });
        panel = layer.Child("Panel").At(0, Height).Scaled(0);
        content = panel.Child("Content").Add<CanvasGroup>();
        vellum = content.Owner.Vellum("Vellum").Span(38, 148, 682, 392).Hidden();
        dailyBg = content.Owner.PassagePanel().Hidden();
        dailyText = content.Owner.Note("Passage", "", PassageSize, Color.White).Lead(PassageLead / PassageSize).Put(360, 284).Hidden();
        clueText = panel.ClueTag("Clue", "").Put(360, 148);
        root = content.Owner.Child("Answers").Put(360, 284);
        LayOutStrip();
    }
}
