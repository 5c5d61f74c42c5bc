/*
 * Switches between registered pages, one change at a time. A change locks the back key and the
 * screen, lets the current page leave, enters the next one and then unlocks. With a transition
 * set, the screen is covered between the two leave calls and uncovered between the two enter
 * calls. GameSceneEvent is told of each of these four steps, right after the page itself.
 */
using Q7RModule.Core;
using Q7RModule.SceneBase;

namespace Q7RModule.Quokka;

/// <summary>The SDK's page switcher: one current page among those registered. The game's pages have their own.</summary>
public static class PageManager
{
    private sealed class State
    {
        public readonly Dictionary<string, IPageHandler> Pages = [];
        public IPageTransition? Transition;
        public IPageHandler? CurrentPage;
        public bool IsChanging;
    }

    public static IPageTransition? Transition { get => Own.Transition; set => Own.Transition = value; }
    public static bool IsChanging => Own.IsChanging;
    /// <summary>
    /// A page component that was destroyed reads as null, so nothing calls its leave methods later.
    /// </summary>
    public static IPageHandler? CurrentPage => Own.CurrentPage is Component { IsDestroyed: true } ? null : Own.CurrentPage;

    private static State Own => Run.State<State>();
    private static EscapeButtonHandler Escape => EscapeButtonHandler.MadeOnDemand;

    public static int GetPageCount() => Own.Pages.Count;
    /// <summary>
    /// A name can be registered once only; a second Add with it throws.
    /// </summary>
    public static void Add(string pageName, IPageHandler page) => Own.Pages.Add(pageName, page);
    public static void Remove(string pageName) => Own.Pages.Remove(pageName);

    /// <summary>Does nothing during another change, or for a name that is not registered.</summary>
    public static void Change(string name, object? param = null) => ChangeAsync(name, param, enableTransition: true).Forget();

    /// <inheritdoc cref="Change"/>
    public static void ChangeImmediate(string name, object? param = null) => ChangeAsync(name, param, enableTransition: false).Forget();

    /// <summary>Leaves the current page, but does not hide it.</summary>
    public static void Clear()
    {
        if (CurrentPage is { } page)
        {
            InvokeOnWillLeave();
            InvokeOnDidLeave();
            Escape.Remove(page);
        }

        (Own.CurrentPage, Own.IsChanging) = (null, false);
    }

    private static async Task ChangeAsync(string name, object? param, bool enableTransition)
    {
        // Both checks come before the locks, so a refused change leaves no lock behind.
        if (IsChanging || !Own.Pages.TryGetValue(name, out var next))
            return;

        Own.IsChanging = true;
        Escape.Lock();
        ScreenLock.Lock();
        try
        {
            // Without a current page, as on the first change, the leaving half is skipped and only
            // TransitionIn runs.
            if (CurrentPage is { } leaving)
                await Leave(leaving, enableTransition);

            await Enter(next, param, enableTransition);
        }
        finally
        {
            // Runs even if a page or a transition throws, since the back key and the screen would
            // otherwise stay locked.
            Own.IsChanging = false;
            Escape.Unlock();
            ScreenLock.Unlock();
        }
    }

    private static async Task Leave(IPageHandler page, bool enableTransition)
    {
        InvokeOnWillLeave();
        if (enableTransition && Transition != null)
            await Transition.TransitionOut(page);

        InvokeOnDidLeave();
        // Hidden only after the transition out has finished, so the page stays visible while it is
        // being covered.
        page.Hide();
        Escape.Remove(page);
    }

    private static async Task Enter(IPageHandler page, object? param, bool enableTransition)
    {
        // Set before the transition, so that the check after it can notice a Clear made in the
        // meantime.
        Own.CurrentPage = page;
        page.Show();
        page.OnWillEnter(param);
        GameSceneEvent.PublishOnWillEnter();
        if (enableTransition && Transition != null)
            await Transition.TransitionIn(page);

        // If <see cref="Clear"/> was called meanwhile, the page has left already.
        if (CurrentPage != page)
            return;

        // The page joins the back key's listeners at the front, and only once it is uncovered.
        Escape.Insert(0, page);
        page.OnDidEnter(param);
        GameSceneEvent.PublishOnDidEnter();
    }

    private static void InvokeOnWillLeave()
    {
        CurrentPage?.OnWillLeave();
        GameSceneEvent.PublishOnWillLeave();
    }

    private static void InvokeOnDidLeave()
    {
        // If the page was destroyed during the transition, its own call is skipped, but the event
        // is still published.
        CurrentPage?.OnDidLeave();
        GameSceneEvent.PublishOnDidLeave();
    }
}
