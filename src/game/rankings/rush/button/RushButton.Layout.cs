/*
 * Builds the rush's button and everything it needs on one holder object. AddTo first creates the
 * visible parts and stores them in the fields, then calls Connect, which uses these fields to
 * subscribe and register the button. The delegate comes last and subscribes to the popup events of
 * the finished button.
 */
using Lexiglade.Look;
using Lexiglade.Shell;

namespace Lexiglade.Rankings;

public partial class RushButton
{
    private PaperButton button = null!;
    private Text txtRank = null!;
    private TimerHolder timerHolder = null!;
    private SceneObject timerRoot = null!, notimerRoot = null!, badge = null!;
    private GildmoreRushGainHandler gainHandler = null!;

    /// <summary>Adds the button to the home page. It is hidden until there is a season to show.</summary>
    /// <param name="isPageBusy">While this returns true, a click does nothing.</param>
    public static RushButton AddTo(SceneObject home, Func<bool> isPageBusy)
    {
        var holder = home.Child("RushPlate").Put(360, 368).AtHead();
        var rush = holder.Add<RushButton>();
        rush.button = holder.Button("Rush", 344, 76).Hidden();

        var face = rush.button.Face;
        var crown = face.Icon("Icon", "crown", 62).At(-120, 2);
        rush.txtRank = face.Text("Rank", "", 38, align: TextAlign.Left).Fit(90).At(-78, 0);
        // The time badge and the note "Rush" take turns: SetTimer shows the first when there is a
        // timer and the second when there is none.
        var time = face.Badge("Time", "", Tone.Sky).Anchored(Anchors.Right, Anchors.Right).At(-16, 0).Hidden();
        (rush.timerRoot, rush.timerHolder) = (time.Owner, holder.Add(new TimerHolder(time.Label)));
        rush.notimerRoot = face.Note("Name", "Rush", 24, align: TextAlign.Right).At(148, 0).Owner;
        rush.badge = face.Badge("New", "!", Tone.Coral).At(160, 34).Hidden().Owner;

        var landing = holder.Child("Landing").At(-100, 12);
        var gain = landing.Child("Gain").Hidden();
        gain.Glow(90, Palette.Sunlight, .95f);
        // The handler gets the same text object as txtRank, so the new rank that it writes after
        // the animation appears directly on the button.
        rush.gainHandler = holder.Add(new GildmoreRushGainHandler
        {
            icon = crown,
            rank = rush.txtRank,
            gain = gain,
            gainIcon = gain.Icon("Star", "star", 92),
            gainCountText = gain.Headline("Points", "", 32, edge: Tone.Marigold.Shade).Fit(84).At(0, -4),
            gainEffect = landing.Sparkles().Scaled(.6f),
        });

        rush.Connect(isPageBusy);
        holder.Add(new RushButtonDelegate(rush));
        return rush;
    }
}
