/*
 * Gathers the state of the offers from the preferences, the current event and the wallet into one
 * object for the cloud save. The data flows one way only, since Write is empty.
 */
using Lexiglade.Events;
using Lexiglade.Store;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>Uploads the state of the offers. A restore ignores it, because the purchases come back with the wallet.</summary>
[SendInterface(typeof(DataConverterBase))]
public sealed class UserBundleDataConverter() : GameDataConverter<UserBundleData>(DataSync.BundleKey)
{
    /// <summary>
    /// Without a current event the cast yields null, and holidayType becomes -1. Slots 0 to 3 count
    /// as 1 where no state is stored.
    /// </summary>
    protected override UserBundleData Read() => new()
    {
        holidayState = Preferences.Get(Sale.HolidayShownKey, 0),
        holidayType = (int?)EventManager.eventInfo?.eventType ?? UserBundleData.NoHoliday,
        holidayPurchaseYear = Preferences.Get(Sale.HolidayYearKey, 1),
        starterPackCount = Wallet.GetItemCount("starter"),
        saleOffer_Time = Preferences.Get(Sale.OfferEndKey, "NONE"),
        saleOffer_Index = Preferences.Get(Sale.OfferStepKey, 0),
        saleOfferPopup_state = Preferences.Get(Sale.OfferPopupKey, ""),
        saleOfferIndexStates = [.. Enumerable.Range(0, UserBundleData.OfferSlots).Select(i => Preferences.Get($"SaleOffer{i}_State", 1))],
    };

    protected override void Write(UserBundleData data) { }
}
