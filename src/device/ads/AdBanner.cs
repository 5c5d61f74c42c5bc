namespace Lexiglade.Device;

/// <summary>The sizes in which a network offers banners.</summary>
public enum AdShape { Standard, MediumRectangle, FullBanner, Leaderboard, Smart, AnchoredAdaptive }

/// <summary>A strip with one line of text. Every two minutes it loads the next text, or repeats a failed load.</summary>
public sealed class AdBanner(AdUnit unit, AdShape? shape, bool onBottom) : HouseAd(unit)
{
    public const double RefreshSeconds = 120;

    private bool isLoaded, wantsToShow, hasNewCard;
    private int requests;

    public event Action? Loaded;

    /// <summary>Raised when the banner is shown, hidden or destroyed, or shows another text.</summary>
    public event Action? Changed;

    public AdShape? Shape => shape;
    public bool OnBottom => onBottom;
    public CardText? Card { get; private set; }
    public bool IsShown => isLoaded && wantsToShow && !IsDestroyed;

    public void Load(IReadOnlyDictionary<string, string> extras)
    {
        int request = ++requests;
        HouseAds.Request(Unit, extras, error =>
        {
            if (IsDestroyed || request != requests)
                return;

            if (error == null)
                OnFilled();
            else
                TellFailed(error);

            Refresh(request, extras).Forget();
        });
    }

    public void Show()
    {
        wantsToShow = true;
        Update();
    }

    public void Hide()
    {
        wantsToShow = false;
        Update();
    }

    public override void Destroy()
    {
        base.Destroy();
        Changed?.Invoke();
    }

    private void OnFilled()
    {
        (isLoaded, hasNewCard, Response) = (true, true, HouseAds.NextResponse());
        Tell(() => Loaded?.Invoke());
        Update();
    }

    private void Update()
    {
        // Take the next text only when it is shown, so that a hidden banner skips none.
        if (IsShown && hasNewCard)
        {
            (Card, hasNewCard) = (AdTexts.Instance.NextForBanner(), false);
            CountImpression(Card.Word);
        }

        if (isLoaded && !IsDestroyed)
            Unit.State = IsShown ? "showing" : "hidden";

        Changed?.Invoke();
    }

    private async Task Refresh(int request, IReadOnlyDictionary<string, string> extras)
    {
        await Wait.UnscaledSeconds(RefreshSeconds);
        if (!IsDestroyed && request == requests)
            Load(extras);
    }
}
