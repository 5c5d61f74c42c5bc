using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Events;

/// <summary>The hub of a seasonal event: its trail of things to collect, from which its levels are played.</summary>
/// <remarks>Most players never come here, so it stays empty until the first visit, and then holds only the trail of its season.</remarks>
public sealed class EventPage : TZLPageHandler
{
    private CoinBar coinBar = null!;
    private bool isBuilt;

    /// <summary>None before the first visit, and for a season without one.</summary>
    public SeasonUI? Trail { get; private set; }

    /// <summary>It was entered from a level that has just been cleared.</summary>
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

        // Before the trail pays: the bar learns of a milestone when its coins fly in.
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

        // The trail's curtain covers the way back, but not the coins.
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
