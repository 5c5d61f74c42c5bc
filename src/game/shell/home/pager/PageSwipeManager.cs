using Lexiglade.Look;
using Lexiglade.Store;
using Q7RModule.Core;
using Tessel;

namespace Lexiglade.Shell;

/// <summary>Moves the strip with the home page's tabs, under a sideways drag or to the tab that the player has chosen.</summary>
public sealed class PageSwipeManager : Component
{
    /// <summary>The distance from one tab to the next on the strip, in layout units.</summary>
    private const float Pitch = 800;

    private const double FollowSeconds = .1, SettleSeconds = .2;

    /// <summary>From left to right.</summary>
    private static readonly Tab[] Strip =
    [
        new(Page.shop, "Shop", nameof(ShopPage)),
        new(Page.chapter, "Chapter", nameof(LevelPage)),
        new(Page.main, "Main", nameof(MainPage)),
        new(Page.covey, "Covey", nameof(CoveyPage)),
        new(Page.tallyboard, "Tallyboard", nameof(TallyboardPage)),
    ];

    private Tab current = TabOf(Page.main), next = TabOf(Page.main);
    private float followedX;
    private double settledAt;
    private bool isFollowing;

    /// <summary>Whether a popup or a lock has covered the page during this touch. The touch then changes no tab.</summary>
    private bool isTouchSpent;

    public required MainPage mainPage { private get; init; }
    public required ShopPage shopPage { private get; init; }
    public required CoveyPage coveyPage { private get; init; }
    public required TallyboardPage tallyboardPage { private get; init; }
    public required CoinBar coinBar { private get; init; }
    public required Choices Tabs { private get; init; }
    public required SceneObject pageObj { private get; init; }

    /// <summary>In a wide window the pages fade out at the sides of the stage while the strip moves.</summary>
    public required Mask Sides { private get; init; }

    /// <summary>The tabs' own lists, which hold still while the strip is dragged.</summary>
    public required ScrollView[] pageRects { private get; init; }

    /// <summary>What each tab shows, in the order of <see cref="Page"/>. It is switched off while it is out of sight.</summary>
    public required SceneObject[] Sheets { private get; init; }

    /// <summary>In the order of <see cref="Page"/>.</summary>
    public required SceneObject[] sceneTitles { private get; init; }

    /// <summary>The calm scene of the other tabs. It covers the chapter's scene as the strip leaves the main tab.</summary>
    public required CanvasGroup Glade { private get; init; }

    public string currentPage => current.Name;

    /// <summary>Whether the strip is gliding to a tab. Meanwhile no other tab can be chosen.</summary>
    public bool isSwipe => Run.Clock.Time < settledAt;

    private bool IsCovered => TZLPopupManager.CurrentPopup != null || !PopupUtility.IsNoPopup || ScreenLock.IsAnyLock
        || !mainPage.InputEnabled || mainPage.IsTutorialShown;

    /// <summary>Chooses a tab. The strip moves there as soon as the pointer is released and nothing covers the page.</summary>
    public void SwipePage(string name)
    {
        if (!isSwipe && name != currentPage)
            next = Array.Find(Strip, tab => tab.Name == name) ?? next;
    }

    public void SwipeCoveyTutorialPage()
    {
        next = TabOf(Page.covey);
        coveyPage.ActiveTutorial();
    }

    /// <summary>Whether the main tab is shown, the strip stands still, and the player has not chosen another tab.</summary>
    internal bool IsMainAtRest => current.Page == Page.main && next == current && !isFollowing && !isSwipe;

    /// <summary>Shows a tab as the player enters the home page. The strip jumps there, unless it is already gliding to this tab.</summary>
    internal void Enter(Page page)
    {
        if (isSwipe && current.Page == page)
            return;

        (current, next, settledAt) = (TabOf(page), TabOf(page), 0);
        Show(seconds: 0);
        EnterOtherTab();
    }

    /// <summary>Returns null for a name that no tab has.</summary>
    internal static Page? PageOf(string? pageName) => Array.Find(Strip, tab => tab.PageName == pageName)?.Page;

    protected override void OnCreated()
    {
        foreach (var tab in Strip)
            Sheets[(int)tab.Page].At(-tab.StripX, 0);
    }

    protected override void OnUpdate()
    {
        isTouchSpent = IsCovered || (isTouchSpent && SwipeManager.isStart && !Input.PointerDown);
        if (isSwipe)
            return;

        if (SwipeManager.isDrag && !isTouchSpent)
        {
            Follow();
            return;
        }

        if (SwipeManager.isEnded && isFollowing && !isTouchSpent)
            next = DecideNextPage();

        SwipeManager.isEnded = false;
        if (isFollowing || (next != current && !isTouchSpent && !SwipeManager.isStart))
            Settle();
    }

    protected override void OnLateUpdate()
    {
        float x = pageObj.LocalPosition.X;
        Glade.Opacity = Math.Min(1, Math.Abs(x) / Pitch);
        Glade.Owner.Active = x != 0;
        Sides.Enabled = x % Pitch != 0 && View.WindowSize.X > Placing.StageWidth;
        foreach (var tab in Strip)
            Sheets[(int)tab.Page].Active = Math.Abs(x - tab.StripX) < Placing.StageWidth;
    }

    private static Tab TabOf(Page page) => Strip.First(tab => tab.Page == page);

    private void Follow()
    {
        float x = current.StripX - SwipeManager.pagesecondPressPos.X;
        if (isFollowing && x == followedX)
            return;

        SetFollowing(true);
        pageObj.TweenX(followedX = x, FollowSeconds);
    }

    private void SetFollowing(bool follows)
    {
        isFollowing = follows;
        foreach (var list in pageRects)
            list.Vertical = !follows;
    }

    private Tab DecideNextPage()
    {
        float dragged = SwipeManager.pagesecondPressPos.X;
        return Math.Abs(dragged) <= SwipeManager.minPageSwipeLength
            ? next
            : Strip[Math.Clamp(current.Place + Math.Sign(dragged), 0, Strip.Length - 1)];
    }

    private void Settle()
    {
        bool turns = next != current;
        current = next;
        Show(SettleSeconds);
        if (!turns)
            return;

        settledAt = Run.Clock.Time + SettleSeconds;
        mainPage.EndChain();
        if (current.Page == Page.main)
            mainPage.OnWillEnter(null);

        EnterOtherTab();
    }

    private void EnterOtherTab()
    {
        switch (current.Page)
        {
            case Page.shop:
                shopPage.Sort();
                break;
            case Page.covey:
                coveyPage.OnWillEnter("Enter");
                coveyPage.OnDidEnter("Enter");
                break;
            case Page.tallyboard:
                tallyboardPage.OnWillEnter(null);
                break;
        }
    }

    private void Show(double seconds)
    {
        SetFollowing(false);

        // The logs tell where the player is by the name of the current page.
        mainPage.Owner.Name = current.PageName;
        pageObj.TweenX(current.StripX, seconds);
        ShowTitle(seconds);
        if (seconds > 0)
            Tabs.Chosen = current.Place;
        else
            Tabs.JumpTo(current.Place);

        coinBar.SetShopIcon(current.Page != Page.shop);
        coinBar.SetSaleIcon(current.Page != Page.shop);
    }

    /// <summary>The titles share one place, so the old one has gone before the new one grows.</summary>
    private void ShowTitle(double seconds)
    {
        foreach (var (i, title) in sceneTitles.Index())
        {
            Tweens.Kill(title);
            if (i == (int)current.Page && seconds > 0)
                title.TweenScale(1, seconds / 2).Delay(seconds / 2);
            else
                title.TweenScale(i == (int)current.Page ? 1 : 0, seconds / 2);
        }
    }

    private sealed record Tab(Page Page, string Name, string PageName)
    {
        public int Place => Array.IndexOf(Strip, this);

        /// <summary>Where the strip lies while this tab is shown.</summary>
        public float StripX => (Strip.Length / 2 - Place) * Pitch;
    }
}
