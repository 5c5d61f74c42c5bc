using System.Globalization;
using Lexiglade.Events;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Q7RPlatform.Core;

namespace Lexiglade.Store;

/// <summary>The look of a product in the shop. The catalogue has the product's name, goods and price.</summary>
/// <param name="Button">The name of the buy button. In lower case, it is the product's id.</param>
/// <param name="Behind">The icons behind the pile of coins.</param>
internal sealed record Bundle(string Button, Tone Tone, params string[] Behind)
{
    public static readonly Bundle Starter = new("StarterBundle", Tone.Leaf) { Figure = "hero_fox_gift", HasSeal = true };
    public static readonly Bundle Weekend = new("WeekendBundle", Tone.Sky) { Figure = "icon_bundle", HasSeal = true };
    public static readonly Bundle WordMaster = new("WordMaster", Tone.Violet) { Figure = "hero_fox_read", HasSeal = true };
    public static readonly Bundle Challenger = new("ChallengerBundle", Tone.Coral) { Figure = "icon_hard", HasSeal = true };
    public static readonly Bundle Adsfree = new("Adsfree", Tone.Leaf);

    /// <summary>The bundles that are always on sale, from small to large.</summary>
    public static readonly IReadOnlyList<Bundle> Permanent =
    [
        new("BigBundle", Tone.Teal, "bulb"),
        new("SuperBundle", Tone.Sky, "bulb", "magnifier"),
        new("MegaBundle", Tone.Indigo, "bulb", "magnifier"),
        new("MightyBundle", Tone.Violet, "magnifier", "wand", "bulb"),
        new("GiantBundle", Tone.Rose, "magnifier", "wand"),
        new("ChampionBundle", Tone.Leaf, "trophy", "wand", "crown"),
    ];

    public static readonly IReadOnlyList<Bundle> CoinPacks =
        [.. new[] { "200coins", "1000coins", "2000coins", "4000coins", "8000coins" }.Select(name => new Bundle(name, Tone.Cream))];

    /// <summary>The limited offers, by <see cref="Sale.OfferSlot"/>.</summary>
    public static readonly IReadOnlyList<Bundle> Limited =
    [
        new("Doubledeal1", Tone.Teal, "coin_pile_2") { IsDouble = true },
        new("Boxofhints", Tone.Marigold, "bulb", "bulb") { Pile = "gift_open" },
        new("Doubledeal2", Tone.Teal, "coin_pile_3") { IsDouble = true },
        new("Boxofmagnifiers", Tone.Marigold, "magnifier", "magnifier") { Pile = "gift_open" },
    ];

    /// <summary>The holiday bundle, in the colour and with the picture of the running season.</summary>
    public static Bundle Holiday => HolidayOf(EventManager.eventInfo);

    /// <summary>True only in the United States, because discounts are calculated from the prices in dollars.</summary>
    public static bool ShowsDiscounts => NativeInterface.GetCurrentLocaleID() == "US";

    /// <summary>A large picture beside the pile of coins, or null.</summary>
    public string? Figure { get; init; }

    public bool HasSeal { get; init; }

    /// <summary>If true, the shop shows 400 coins as "2 x 200".</summary>
    public bool IsDouble { get; init; }

    public string Title { get => field ?? Item.name; init; }
    public string Pile { get => field ?? Item.icon.Replace("icon_", "", StringComparison.Ordinal); init; }

    /// <summary>The product in the catalogue, or an empty one if it is missing there.</summary>
    public ShopItem Item => TillMasterInstance.Instance?.GetShopItemByID(Button.ToLowerInvariant()) ?? new ShopItem();

    public int Coins => CountOf(ItemId.Coin);

    /// <summary>What the player gets, coins first. Leaves out items that only mark a purchase, such as "starter".</summary>
    public Good[] Goods =>
    [
        .. Coins > 0 ? [new Good("coin", IsDouble ? $"2 x {Number(Coins / 2)}" : Number(Coins))] : Array.Empty<Good>(),
        .. Booster.All.Where(each => CountOf(each.Item) > 0).Select(each => new Good(each.Icon, $"x{Number(CountOf(each.Item))}")),
    ];

    /// <summary>The discount in percent, rounded down to tens, against the smallest coin pack. Boosters count as coins.</summary>
    public int Saving
    {
        get
        {
            var smallest = CoinPacks[0];
            decimal coins = Coins + Booster.All.Sum(booster => (decimal)CountOf(booster.Item) * booster.Price);
            decimal worth = coins * smallest.Dollars / Math.Max(1, smallest.Coins);
            return worth > Dollars ? (int)(10 * (worth - Dollars) / worth) * 10 : 0;
        }
    }

    private decimal Dollars => IapUtils.PriceOf(Item) ?? 0;

    public static Bundle HolidayOf(EventInfo? season) => new("Holiday", ToneOf(season?.eventType))
    {
        Figure = Shell.SpriteNames.ArtOf(season?.offerIcon ?? "icon_holly"),
        Title = season == null ? null! : CultureInfo.InvariantCulture.TextInfo.ToTitleCase(season.offerTitle.ToLowerInvariant()),
    };

    public static string Number(int count) => count.ToString(CultureInfo.InvariantCulture);

    /// <summary>Draws the pile of coins and the picture in a window.</summary>
    /// <param name="hasClock">True if a countdown covers the window's lower edge. Everything is then drawn higher.</param>
    public void ShowIn(SceneObject window, bool hasClock)
    {
        float height = window.Size.Y, foot = height * (hasClock ? -.31f : -.41f);
        if (Figure == null)
        {
            window.Heap(height * .56f, Pile, Behind).At(0, foot);
            return;
        }

        window.Picture("Figure", Figure, height * .72f, height * .78f).At(height * .16f, foot + height * .36f);
        window.Heap(height * .36f, Pile).At(-height * .34f, foot - 4);
    }

    /// <summary>Adds a seal with the discount or with "x2". Returns null if there is neither.</summary>
    public SceneObject? AddSeal(SceneObject parent, float size) =>
        IsDouble ? parent.Seal("Seal", "x2", size).Owner
        : HasSeal && Saving > 0 ? parent.Seal("Seal", $"-{Number(Saving)}%", size).Owner
        : null;

    private static Tone ToneOf(EVENT_TYPE? season) => season switch
    {
        EVENT_TYPE.VALENTINE => Tone.Rose,
        EVENT_TYPE.EASTER => Tone.Sky,
        EVENT_TYPE.HALLOWEEN => Tone.Pumpkin,
        _ => Tone.Pine,
    };

    private int CountOf(string itemId) => Item.rewards.Where(package => package.itemId == itemId).Sum(package => package.count);
}
