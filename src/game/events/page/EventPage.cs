using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Events;

/// <summary>The page of a seasonal event. Shows its trail, which has a thing to collect for each level, and opens the levels.</summary>
/// <remarks>The page is built at the first visit, because most players never come here.</remarks>
public sealed class EventPage : TZLPageHandler
{
    private CoinBar coinBar = null!;
    private bool isBuilt;

    /// <summary>Null before the first visit, and for an event without a trail.</summary>
    public SeasonUI? Trail { get; private set; }

    /// <summary>Whether the player comes from a level that was just cleared.</summary>
    public bool isReward { get; private set; }

    private static string BackgroundKind => EventManager.eventInfo?.eventType == EVENT_TYPE.EASTER ? "event_2" : "event";

    public static void Layout(SceneObject page) => page.Add<EventPage>();

    public override void Prepare(object? param) => BgManager.Prepare(EventManager.GetPackIndex(), BackgroundKind).Forget();

    /// <param name="param">True after a cleared level.</param>
    public override void OnWillEnter(object? param)
    {
        if (!isBuilt)
            Build();

        Preferences.Set(EventManager.VisitedKey, 1);
        (RoreZururo.gameMode, isReward) = (GAME_MODE.EVENT, param is true);

        // Refresh the bar before the trail pays a milestone, because these coins are counted only when they fly into the bar.
        coinBar.Refresh();
        Trail?.SetCurrEventData(isReward);
        BgManager.Instance.InitEffect();
        BgManager.Instance.SetBg(EventManager.GetPackIndex(), BackgroundKind);
    }

    public override void OnWillLeave()
    {
        Trail?.Stop();
        RoreZururo.gameMode = GAME_MODE.NONE;
    }

    public void OnButton(SceneObject button)
    {
        ButtonAction(button.Name);
        TZLSound.Play("btn");
    }

    protected override void OnUpdate()
    {
        if (InputEnabled && Input.BackPressed)
            RoreZururo.OnEscape(() => ButtonAction("Back"));
    }

    private void ButtonAction(string name)
    {
        if (name == "Back")
            TZLPageManager.Change(nameof(MainPage));
        else if (name == "CoinBar")
            coinBar.OpenShop();
    }

    private void Build()
    {
        isBuilt = true;
        var page = PageCanvas.Owner;
        page.CornerButton("Back", "arrow_left").OnClick(OnButton);

        // The trail's dark curtain covers the back button, but not the coin bar.
        var layer = page.Layer("Trail");
        coinBar = CoinBar.AddTo(page, shop: true);
        coinBar.pill.Button.OnClick(OnButton);
        Trail = EventManager.eventInfo switch
        {
            { eventType: EVENT_TYPE.VALENTINE } season => new ValentineUI(season, coinBar),
            { eventType: EVENT_TYPE.EASTER } season => new EasterUI(season, coinBar),
            { eventType: EVENT_TYPE.CHRISTMAS } season => new ChristmasUI(season, coinBar),
            _ => null,
        };
        Trail?.BuildOn(layer);
        page.PrepareArt(includeInactive: true);
    }
}
