/*
 * Builds two pages and two overlays, which static managers then find by name. Layout adds the
 * component and the layers, and OnFirstFrame opens the home page. From there a page's buttons
 * choose a transition and change to the other page, or show an overlay, which its own button
 * closes. The choice lives in PageManager.Transition, beyond this object, so OnDestroyed clears
 * it.
 */
using Lexiglade.Look;
using Q7RModule.Quokka;
using Tessel;

namespace Lexiglade.Gallery;

/// <summary>Two pages of the SDK's page manager with its transitions, and an overlay each of the SDK's kind and of the game's.</summary>
internal sealed class SdkPagesPage : Component
{
    private const string Home = "Glade", Other = "Farm", SdkOverlay = "SdkOverlay", GameOverlay = "GameOverlay";

    /// <summary>
    /// One pair of transitions serves both pages, which is why LayOutPage is an instance method.
    /// </summary>
    private readonly FadeTransition fade = new() { FadeColor = Palette.Forest };
    private readonly SpotlightTransition spotlight = new();

    public static void Layout(SceneObject page)
    {
        var exhibit = page.Add<SdkPagesPage>();
        var pages = page.Layer("Pages").Add<PageParent>().Owner;
        exhibit.LayOutPage(pages.Layer(Home), "bg_home", Other);
        exhibit.LayOutPage(pages.Layer(Other), "bg_play_6", Home);

        page.Layer("Overlays").Add<OverlayParent>().Owner.Layer(SdkOverlay).Add<OverlayHandler>().Owner
            .TextButton("Away", "The SDK's overlay", Tone.Marigold).Put(360, 150).OnClick(() => OverlayManager.Close(SdkOverlay));
        Canvas.Create(GameOverlay, page.Layer("GameOverlays").Add<TZLOverlayManager>().Owner, order: 1).Owner.Add<TZLOverlayHandler>().Owner
            .TextButton("Away", "The game's overlay", Tone.Marigold).Put(360, 1160).OnClick(() => TZLOverlayManager.Hide(GameOverlay));
    }

    /// <summary>
    /// Waits for the first frame because Layout adds this component before the pages exist.
    /// </summary>
    protected override void OnFirstFrame() => PageManager.ChangeImmediate(Home);

    /// <summary>
    /// Without this the static manager would keep the pages and the transition of a page that is
    /// gone.
    /// </summary>
    protected override void OnDestroyed()
    {
        PageManager.Clear();
        PageManager.Transition = null;
    }

    private void LayOutPage(SceneObject page, string backdrop, string other)
    {
        page.Add<Page>();
        page.Backdrop(backdrop);
        page.Haze();
        page.Headline("Title", page.Name, 64).Put(360, 320);
        page.TextButton("Fade", "Fade", Tone.Leaf).Put(360, 480).OnClick(() => Change(fade));
        page.TextButton("Spotlight", "Spotlight", Tone.Leaf).Put(360, 600).OnClick(() => Change(spotlight));
        page.TextButton("AtOnce", "At once", Tone.Leaf).Put(360, 720).OnClick(() => PageManager.ChangeImmediate(other));
        page.TextButton("ShowSdk", "SDK overlay", Tone.Sky).Put(360, 870).OnClick(() => OverlayManager.Show(SdkOverlay));
        // The canvas is looked up at the click, from the page that holds the button, and handed to
        // the game's overlay manager along with the name.
        page.TextButton("ShowGame", "Game overlay", Tone.Sky).Put(360, 990).OnClick(() =>
            TZLOverlayManager.Show(GameOverlay, page.GetAbove<Canvas>()));

        // Change takes no transition, so it must be set beforehand. It stays set, and Escape on
        // the other page uses it too.
        void Change(Q7RModule.Quokka.IPageTransition transition)
        {
            PageManager.Transition = transition;
            PageManager.Change(other);
        }
    }

    private sealed class Page : PageHandler
    {
        public override void OnEscape()
        {
            // On the home page Escape does nothing, as there is nowhere further back to go.
            if (Name != Home)
                PageManager.Change(Home);
        }
    }
}
