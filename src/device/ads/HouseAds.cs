namespace Lexiglade.Device;

/// <summary>The ad network. Its ads are the game's own facts, tips and riddles, so loading one always works, even offline.</summary>
public static class HouseAds
{
    public const string Network = "house";

    /// <summary>In screen pixels, for every requested size.</summary>
    public const int BannerHeight = 100;

    private sealed class State
    {
        public readonly List<AdUnit> Units = [];
        public Action<AdBanner>? BannerMade;
        public AdBanner? LastBanner;
        public int Responses;
    }

    /// <summary>Raised for each new banner, so that the game can draw it.</summary>
    public static event Action<AdBanner> BannerMade
    {
        add => Own.BannerMade += value;
        remove => Own.BannerMade -= value;
    }

    public static IReadOnlyList<AdUnit> Units => Own.Units;
    public static AdBanner? ShownBanner => Own.LastBanner is { IsShown: true } banner ? banner : null;

    internal static HouseAdsMode Mode => Run.Outside.Mode<HouseAdsMode>();
    private static State Own => Run.State<State>();

    /// <param name="done">Called with the names of the mediated networks, and whether each is ready.</param>
    public static void Start(Action<IReadOnlyDictionary<string, bool>> done)
    {
        if (Mode.Trouble != AdTrouble.Down)
            Answer.Later(() => done(new Dictionary<string, bool> { [Network] = true }));
    }

    /// <summary>Runs the work on the main thread, in the next frame.</summary>
    public static void Execute(Action work) => Answer.Later(work);

    /// <summary>Records a setting, which has no effect. These ads are silent, and never leave the game's window.</summary>
    public static void Set(string setting, object value) => Calls.Note("ads", FormattableString.Invariant($"{setting} {value}"));

    public static AdBanner Banner(string unit, AdShape? shape = null, bool onBottom = true)
    {
        var banner = Own.LastBanner = new AdBanner(UnitOf(unit), shape, onBottom);
        Own.BannerMade?.Invoke(banner);
        return banner;
    }

    /// <param name="done">Called with the ad, or with an error message.</param>
    public static void Load(AdKind kind, string unit, IReadOnlyDictionary<string, string> extras, Action<FullScreenAd?, string?> done)
    {
        var known = UnitOf(unit);
        Request(known, extras, error => done(error == null ? new FullScreenAd(kind, known) : null, error));
    }

    internal static void Request(AdUnit unit, IReadOnlyDictionary<string, string> extras, Action<string?> done)
    {
        (unit.Extras, unit.State) = (extras, "loading");
        Fill().Forget();

        async Task Fill()
        {
            await Wait.UnscaledSeconds(Mode.LoadSeconds);
            bool fills = Mode.Trouble != AdTrouble.NoFill;
            unit.State = fills ? "loaded" : "failed";
            done(fills ? null : "No fill");
        }
    }

    internal static AdResponse NextResponse() => new(FormattableString.Invariant($"{Network}-{++Own.Responses}"), Network, Network);

    private static AdUnit UnitOf(string id)
    {
        if (Own.Units.Find(unit => unit.Id == id) is not { } known)
            Own.Units.Add(known = new AdUnit(id));

        return known;
    }
}
