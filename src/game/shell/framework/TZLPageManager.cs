namespace Tessel;

/// <summary>Shows one of the pages among its children at a time, and changes between them by name.</summary>
public sealed class TZLPageManager : Singleton<TZLPageManager>
{
    private readonly Dictionary<string, TZLPageHandler> pages = [];

    /// <summary>The changes whose page has not been entered yet; the first is under way.</summary>
    private readonly List<(TZLPageHandler Page, object? Param)> waiting = [];

    private IPageTransition? transition;
    private bool isChanging;

    private sealed class State
    {
        public TZLPageHandler? CurrentPage;
        public bool IsPlayingTransition;
    }

    /// <summary>Null before the first change.</summary>
    public static TZLPageHandler? CurrentPage { get => Own.CurrentPage; private set => Own.CurrentPage = value; }

    public static bool IsPlayingTransition { get => Own.IsPlayingTransition; private set => Own.IsPlayingTransition = value; }

    /// <summary>What the player sees between two pages. If this is null, a change is complete when <see cref="Change"/> returns.</summary>
    public static IPageTransition? Transition
    {
        get => Instance.transition ??= Instance.Owner.Get<IPageTransition>();
        set => Instance.transition = value;
    }

    /// <summary>Names that stand for a tab, each with the page that holds it. That page is entered with the tab's name.</summary>
    public IReadOnlyDictionary<string, string> Tabs { get; init; } = new Dictionary<string, string>();

    /// <summary>Pages that are built at the first change to them.</summary>
    public IReadOnlyList<Template> RarePages { get; init; } = [];

    private static State Own => Run.State<State>();

    /// <summary>Changes to a page, after a running change has ended. Does nothing if the page is waiting already.</summary>
    public static void Change(string name, object? param = null) => Instance.Begin(name, param);

    public static bool Has(string name) => Instance.pages.ContainsKey(name) || Instance.RarePages.Any(page => page.Name == name);

    /// <summary>The page of a class, shown or not.</summary>
    public static T? Find<T>() where T : TZLPageHandler => Instance.pages.Values.OfType<T>().FirstOrDefault();

    protected override void OnCreated()
    {
        foreach (var page in Owner.Children.Select(child => child.Get<TZLPageHandler>()).OfType<TZLPageHandler>())
        {
            page.Hide();
            pages.Add(page.Name, page);
        }
    }

    private void Begin(string name, object? param)
    {
        if (Tabs.TryGetValue(name, out string? holder))
            (name, param) = (holder, name);

        if (!pages.ContainsKey(name) && RarePages.FirstOrDefault(rare => rare.Name == name) is { } template)
            pages.Add(name, Owner.Child(name, template.Layout + (root => root.Active = false)).Get<TZLPageHandler>()!);

        if (!pages.TryGetValue(name, out var page))
        {
            Log.Error($"There is no page named '{name}'.");
            return;
        }

        if (!waiting.Exists(change => change.Page == page))
            waiting.Add((page, param));

        if (!isChanging)
            StartRoutine(RunChanges());
    }

    // Errors in the pages' methods are caught, because otherwise the player would see only the transition's colour from then on.
    private IEnumerator<Wait> RunChanges()
    {
        isChanging = true;
        while (waiting is [var (page, param), ..])
        {
            if (CurrentPage is { } old)
            {
                old.InputEnabled = false;
                Log.Guard(old.OnWillLeave);
                Log.Guard(page.Prepare, param);
                yield return Wait.For(Play(Transition?.TransitionOut(old)));
                Log.Guard(old.OnDidLeave);
                old.Hide();
            }

            CurrentPage = page;
            page.Show();
            page.InputEnabled = false;
            Log.Guard(page.OnWillEnter, param);
            yield return Wait.For(Play(Transition?.TransitionIn(page)));

            waiting.RemoveAt(0);
            Ambient.Wake();
            Log.Guard(page.OnDidEnter, param);
            page.InputEnabled = true;
        }

        isChanging = false;
    }

    private static IEnumerator<Wait> Play(IEnumerator<Wait>? steps)
    {
        if (steps == null)
            yield break;

        IsPlayingTransition = true;
        yield return Wait.For(steps);
        IsPlayingTransition = false;
    }
}
