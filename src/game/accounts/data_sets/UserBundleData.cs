/*
 * Carries the state of the offers as public fields, which ToJsonStr writes out as JSON.
 */
using Q7RModule.SimpleJsonBase;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>Which offers the player has seen and bought.</summary>
public sealed class UserBundleData : DataObjectBase
{
    public const int OfferSlots = 4, NoHoliday = -1;

    public int holidayType = NoHoliday;
    public int holidayPurchaseYear;
    public int holidayState;
    public int starterPackCount;
    public int saleOffer_Index;
    /// <summary>
    /// Slot i holds the preference SaleOffer{i}_State, so OfferSlots also sets how many of those
    /// the converter reads.
    /// </summary>
    public int[] saleOfferIndexStates = new int[OfferSlots];
    public string saleOffer_Time = " ";
    public string saleOfferPopup_state = " ";
    public int SyncYear;

    public override string ToJsonStr() => SimpleJsonConverter.Serialize(this);
}
