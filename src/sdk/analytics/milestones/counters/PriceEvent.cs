/*
 * Adds each price to a stored total and sets the event's value from that total.
 */
using Q7RPlatform.Core;

namespace Lexiglade.Analytics;

/// <summary>Counts money, in hundredths.</summary>
public abstract class PriceEvent(string key, int threshold) : LifetimeEvent(key, threshold)
{
    public override bool UseFitToAllowedPostfix => true;

    public float TotalPrice
    {
        get => Preferences.Get($"{Key}_TotalPrice", 0f);
        private set => SavedPreference.Set($"{Key}_TotalPrice", value);
    }

    public virtual void AddPrice(float price)
    {
        using var together = Preferences.SaveTogether();
        TotalPrice += price;
        // Converts the total, not each price, so fractions add up: 0.125 gives 12, and a second
        // 0.125 gives 25, not 24.
        SetValue((int)(TotalPrice * 100));
    }
}
