using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Shell;

/// <summary>Darkens the home page, and points at the tab for teams. A click anywhere else closes the popup. Closes with false.</summary>
public sealed class CoveyTutorialPopup : TZLPopupHandler
{
    private const int TeamsTab = 3;

    /// <summary>The arrow stretches by a fifteenth of the way at each step, until it is past its longest.</summary>
    private const float Longest = 1.2f, Steps = 15;

    private const double StepSeconds = .05, RestSeconds = .25;

    private SceneObject arrowObj = null!;
    private Button beside = null!;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<CoveyTutorialPopup>();
        float x = Kit.TabX(TeamsTab);
        popup.beside = root.Curtain().Owner.Add<Button>().OnClick(popup.OnEscape);
        root.Glow(160, Palette.Sunlight, .5f).Put(x, 1208).AtFoot();
        var tab = root.Button("Icon", 112, 112, corner: 30).Put(x, 1208).AtFoot().OnClick(popup.OnClickIcon);
        tab.Face.Icon("Team", "team", 68).At(0, 12);
        tab.Face.Note("Label", "Teams").At(0, -34);
        popup.arrowObj = root.PointDown().Put(x, 990).AtFoot().Owner;
    }

    public override void OnWillEnter(object? param)
    {
        arrowObj.Scaled(1);

        // A click that was meant for the page below must not close the hint before the player has seen it.
        beside.Interactable = false;
    }

    public override void OnDidEnter(object? param) => StartRoutine(Point());
    public override void OnEscape() => Hide(false);

    public void OnClickIcon()
    {
        // Choose the tab before closing. The page checks at the close where the player is going.
        TZLPageManager.Find<MainPage>()?.Owner.Get<PageSwipeManager>()?.SwipeCoveyTutorialPage();
        Hide(false);
    }

    private IEnumerator<Wait> Point()
    {
        yield return Wait.Until(() => !TZLPageManager.IsPlayingTransition);
        while (true)
        {
            for (int step = 1; step <= Steps + 1; step++)
            {
                arrowObj.Scale = new Vector2(1, float.Lerp(1, Longest, step / Steps));
                yield return Wait.Seconds(StepSeconds);
            }

            beside.Interactable = true;
            yield return Wait.Seconds(RestSeconds);
        }
    }
}
