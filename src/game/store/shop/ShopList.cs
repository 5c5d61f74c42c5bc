using Lexiglade.Events;
using Lexiglade.Look;

namespace Lexiglade.Store;

/// <summary>The list of the shop's tab and of its popup: the offers that are on, then bundles, then coin packs.</summary>
internal sealed partial class ShopList : Component
{
    private const int ShortListSlots = 2;
    private const float BeginY = 106, MorePitch = 100, RestorePitch = 84, FootRoom = 12;

    private Component screen = null!;

    /// <summary>How far below the content's upper edge the next row begins.</summary>
    private float cursor;

    /// <summary>True once the note has lost its line about ads.</summary>
    private bool isBanner;

    private bool isWeekendTimer, isWordMasterTimer;
    private long askedSecond;

    /// <summary>Disabled from the click on a price until the coins have reached the coin bar. The buttons then do nothing.</summary>
    public ScrollView scrollRect { get; private init; } = null!;

    public CoinBar coinBar { get; set; } = null!;

    /// <summary>True for the full list, and false for the short one.</summary>
    public bool isMoreOffer { get; set; }

    public ShopRow[] Rows { get; private set; } = [];

    private bool IsPopup => screen is ShopPopup;

    private static bool IsPayer => Preferences.Get(CommonFunc.FirstBuyKey, 0) == 1 || TillMaster.IsRich;

    /// <summary>For testers: changes between the list for payers and that for others. Returns the old value, 1 for payers.</summary>
    public static int SwitchPayerOrder()
    {
        int old = Preferences.Get(CommonFunc.FirstBuyKey, 0);
        Preferences.Set(CommonFunc.FirstBuyKey, old == 1 ? 0 : 1);
        return old;
    }

    public void Init()
    {
        FollowPayer();
        scrollRect.Enabled = true;
        scrollRect.Stop();
        scrollRect.Content.At(0, 0);
        coinBar.Set();
        (restoreButton.Active, purchaseAdsText.Active, isPurchase) = (false, true, false);
        RefreshRows();
    }

    public void Sort()
    {
        foreach (var row in Rows)
            row.Hidden();

        purchaseAdsText.At(0, -NoteY);
        cursor = BeginY;
        int slots = SortOffers();

        int[] shortList = IsPayer ? [2, 0] : [0, 1];
        var bundles = !isMoreOffer ? shortList.Select(i => bundleObjs[i]).Take(IsPopup ? slots : ShortListSlots)
            : IsPayer ? bundleObjs.Reverse()
            : bundleObjs;
        foreach (var row in (Sale.CheckBundleSale() ? bundles : []).Concat(isMoreOffer ? shopObjs : shopObjs[..2]))
            Append(row.Owner, row.Pitch);

        moreButton.Active = false;
        if (!isMoreOffer)
            Append(moreButton, MorePitch);

        if (restoreButton.Active)
            Append(restoreButton, RestorePitch);

        scrollRect.Content.SizeDelta = new Vector2(0, cursor + FootRoom);
        Cull();
    }

    protected override void OnEnabled()
    {
        TillMaster.OnLatePurchase += OnLatePurchase;
        TillMaster.OnPricesUpdated += RefreshRows;
    }

    protected override void OnDisabled()
    {
        TillMaster.OnLatePurchase -= OnLatePurchase;
        TillMaster.OnPricesUpdated -= RefreshRows;
    }

    protected override void OnUpdate()
    {
        FollowPayer();

        // Checks the offers once a second, because their rules read stored dates.
        long second = Run.Clock.UtcNow.Ticks / TimeSpan.TicksPerSecond;
        if (second != askedSecond)
            DropEndedOffers();

        askedSecond = second;
    }

    /// <summary>Adds the offers that are on. Returns how many rows are left for bundles.</summary>
    private int SortOffers()
    {
        int slots = isMoreOffer ? int.MaxValue : ShortListSlots;
        Offer(newStarterObj, Sale.CheckStarterSale);
        if (holidayObj != null)
        {
            Offer(saleOfferObjs[Sale.OfferSlot], Sale.CheckSaleOffer);
            SetHolidayRewards();
            holidayObj.Change(Bundle.Holiday);
            Offer(holidayObj, Sale.CheckHolidaySale);
        }

        isWeekendTimer = Offer(weekendObj, Sale.CheckWeekSale);
        isWordMasterTimer = Offer(wordMasterObj, Sale.CheckWordMasterSale);
        return slots;

        bool Offer(ShopRow row, Func<bool> isOn)
        {
            if (slots == 0 || !isOn())
                return false;

            slots--;
            Append(row.Owner, row.Pitch);
            return true;
        }
    }

    private static void SetHolidayRewards()
    {
        int times = EventManager.eventInfo?.eventType == EVENT_TYPE.BLACKFRIDAY ? 3 : 2;
        foreach (var (i, package) in Bundle.Holiday.Item.rewards.Index())
            package.count = i == 0 ? 1000 * times : times;
    }

    private void Append(SceneObject row, float pitch)
    {
        row.At(0, -cursor - row.Size.Y / 2).BringToFront();
        row.Active = true;
        cursor += pitch;
    }

    private void Cull()
    {
        var view = scrollRect.VisibleRect;
        foreach (var row in Rows)
            row.Cull(view);
    }

    private void FollowPayer()
    {
        if (!isBanner && TillMaster.IsRich)
            HideRemoveAds();
    }

    /// <summary>Removes an offer whose time is over, but not while the player is buying.</summary>
    private void DropEndedOffers()
    {
        bool hasEnded = (isWeekendTimer && !Sale.CheckWeekSale()) || (isWordMasterTimer && !Sale.CheckWordMasterSale());
        if (hasEnded && scrollRect.Enabled && !TillMaster.IsPurchasing)
            Sort();
    }

    private void OnLatePurchase(ShopItem item) => Sort();

    private void RefreshRows()
    {
        foreach (var row in Rows)
            row.Refresh();
    }
}
