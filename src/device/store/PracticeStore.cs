using Newtonsoft.Json;
using static Lexiglade.Device.StoreData;

namespace Lexiglade.Device;

/// <summary>Stands in for the phone's store. It takes no money, and stores each purchase until the game has confirmed it.</summary>
public static class PracticeStore
{
    private const string Unavailable = "PurchasingUnavailable", StillPending = "ExistingPurchasePending";

    private static readonly TimeSpan SubscriptionLength = TimeSpan.FromDays(30);

    private sealed class State
    {
        public readonly StoreData Data = Read();
        public IReadOnlyList<StoreProduct> Products = [];
        public IStoreListener? Listener;
    }

    public static int NewestBuild => Mode.NewestBuild ?? Phone.BuildCode;
    public static bool HasNewerBuild => NewestBuild > Phone.BuildCode;

    /// <summary>The player's rating of the game, from 1 to 5. 0 if there is none.</summary>
    public static int Stars
    {
        get => Math.Clamp(Data.Stars, 0, StorePage.MostStars);
        set
        {
            Data.Stars = value;
            Data.Write();
        }
    }

    /// <summary>The ids of the lasting products and the subscriptions that the player has bought.</summary>
    public static IEnumerable<string> Owned => Data.Purchases.Where(entry => entry.Stage == Stage.Confirmed).Select(entry => entry.Product);

    public static IEnumerable<string> Unconfirmed =>
        Data.Purchases.Where(entry => entry.Stage != Stage.Confirmed).Select(entry => entry.Product);

    internal static StoreMode Mode => Run.Outside.Mode<StoreMode>();

    private static State Own => Run.State<State>();
    private static StoreData Data => Own.Data;
    private static IStoreListener Listener => Own.Listener ?? throw new InvalidOperationException("The store has not started.");

    public static void Start(IReadOnlyList<StoreProduct> products, IStoreListener listener) => Answer.Later(() =>
    {
        // Without its data, the store would sell a second time what the player owns.
        if (Mode.Trouble == StoreTrouble.Down || !Data.IsRead)
        {
            listener.OnInitializeFailed(Unavailable, "The practice store is closed.");
            return;
        }

        (Own.Products, Own.Listener) = ([.. products.Select(Priced)], listener);
        listener.OnInitialized(Own.Products);
        foreach (var entry in Data.Purchases.ToArray())
        {
            if (entry.Stage == Stage.Paid)
                Deliver(entry);
            else if (entry.Stage == Stage.Pending)
                DeliverOnceAllIsWell(entry).Forget();
        }
    });

    /// <summary>Asks the player. The listener then gets either the purchase or an error.</summary>
    public static void Buy(string id)
    {
        var product = Find(id) ?? throw new ArgumentException($"The store has no product '{id}'.");
        if (Obstacle(product) is { } reason)
            Answer.Later(() => Listener.OnPurchaseFailed(product, reason));
        else
            new StoreSheet(Priced(product), agreed => Charge(product, agreed)).Open();
    }

    /// <summary>Call this once the goods are saved. The purchase is then not delivered again, except for a restore.</summary>
    public static void Confirm(string transaction)
    {
        if (Data.Purchases.Find(entry => entry.Transaction == transaction) is not { Stage: Stage.Paid } paid)
            return;

        paid.Stage = Stage.Confirmed;
        if (Find(paid.Product)?.Kind == ProductKind.Consumable)
            Data.Purchases.Remove(paid);

        Data.Write();
    }

    /// <summary>Delivers everything that the player owns. Then calls back with true, or with false if the store is closed.</summary>
    public static void Restore(Action<bool>? done) => Answer.Later(() =>
    {
        bool works = Own.Listener != null && Mode.Trouble != StoreTrouble.Down;
        if (works)
            Data.Purchases.FindAll(entry => entry.Stage == Stage.Confirmed).ForEach(Deliver);

        done?.Invoke(works);
    });

    /// <summary>Returns the time that is left of a subscription. Zero if it has ended, and null if it was never bought.</summary>
    public static TimeSpan? TimeLeft(string id) =>
        Data.Purchases.FindLast(entry => entry.Product == id && entry.Stage != Stage.Pending) is { } bought
            ? TimeSpan.FromTicks(Math.Max(0, (bought.BoughtUtc - Run.Clock.UtcNow + SubscriptionLength).Ticks))
            : null;

    private static StoreProduct? Find(string id) => Own.Products.FirstOrDefault(product => product.Id == id);

    private static StoreProduct Priced(StoreProduct product) => product with { Price = Mode.Price ?? product.Price };

    private static string? Obstacle(StoreProduct product)
    {
        if (Mode.Trouble == StoreTrouble.Down)
            return Unavailable;

        if (Data.Purchases.Exists(entry => entry.Product == product.Id && entry.Stage == Stage.Pending))
            return StillPending;

        bool isOwned = product.Kind switch
        {
            ProductKind.NonConsumable => Data.Purchases.Exists(entry => entry.Product == product.Id),
            ProductKind.Subscription => TimeLeft(product.Id) > TimeSpan.Zero,
            _ => false,
        };
        return isOwned ? "DuplicateTransaction" : null;
    }

    private static void Charge(StoreProduct product, bool agreed)
    {
        if (!agreed || Mode.Trouble is StoreTrouble.Fail or StoreTrouble.Down)
        {
            Listener.OnPurchaseFailed(product, !agreed ? "UserCancelled" : Mode.Trouble == StoreTrouble.Fail ? Mode.Refusal : Unavailable);
            return;
        }

        if (WriteDown(product, Mode.Trouble == StoreTrouble.Pending ? Stage.Pending : Stage.Paid) is not { } entry)
        {
            Listener.OnPurchaseFailed(product, Unavailable);
            return;
        }

        if (entry.Stage == Stage.Pending)
        {
            Listener.OnDeferred(product);
            Listener.OnPurchaseFailed(product, StillPending);
        }

        DeliverOnceAllIsWell(entry).Forget();
    }

    /// <summary>Stores a purchase. Returns null, and changes nothing, if that fails.</summary>
    private static Entry? WriteDown(StoreProduct product, Stage stage)
    {
        // The random part keeps the id unique if the file was lost and the number starts again at one.
        string transaction = FormattableString.Invariant($"practice-{++Data.Sold}-{Run.Random.NewGuid():N}");
        var entry = new Entry { Product = product.Id, Transaction = transaction, BoughtUtc = Run.Clock.UtcNow, Stage = stage };

        // The only product that can be bought again while it is stored is a subscription that has ended.
        var before = Data.Purchases;
        Data.Purchases = [.. before.Where(earlier => earlier.Product != product.Id || earlier.Stage != Stage.Confirmed), entry];
        if (Data.Write())
            return entry;

        Data.Purchases = before;
        return null;
    }

    private static async Task DeliverOnceAllIsWell(Entry entry)
    {
        await Wait.Until(static () => Mode.Trouble == StoreTrouble.Ok);
        if (entry.Stage == Stage.Pending)
        {
            (entry.Stage, entry.BoughtUtc) = (Stage.Paid, Run.Clock.UtcNow);
            Data.Write();
        }

        Deliver(entry);
    }

    // A purchase that this version of the game does not sell is kept, but not delivered.
    private static void Deliver(Entry entry)
    {
        if (Find(entry.Product) is not { } product)
            return;

        string receipt = $$"""{"Store":"Practice","TransactionID":{{JsonConvert.ToString(entry.Transaction)}}}""";
        Log.Guard(() => Listener.ProcessPurchase(new StoreDelivery(product, entry.Transaction, receipt, entry.Stage == Stage.Confirmed)));
    }
}
