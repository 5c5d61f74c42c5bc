using Lexiglade.Store;

namespace Lexiglade.Events;

/// <summary>Pays the coins of an event's milestones. A stored mark makes sure that each is paid only once a year.</summary>
internal static class Milestones
{
    /// <summary>How the keys of the marks begin. Like the progress of the levels, the marks begin anew each year.</summary>
    public const string MarkPrefix = "EVENT_MILESTONE_PAID_";

    public static bool IsPaid(EventInfo season, int index) => Preferences.Has(MarkOf(season, index));

    /// <summary>Pays all milestones that this many cleared levels have reached and that are not paid yet. Returns their indices.</summary>
    public static int[] PayOwed(EventInfo season, int cleared)
    {
        int[] owed = [.. Enumerable.Range(0, season.eventValues.Count).Where(i => season.eventValues[i] <= cleared && !IsPaid(season, i))];
        using var together = Preferences.SaveTogether();
        foreach (int index in owed)
        {
            Preferences.Set(MarkOf(season, index), 1);
            Wallet.Gain(ItemId.Coin, season.eventCoins[index], "clear");
            Preferences.Save();
        }

        return owed;
    }

    private static string MarkOf(EventInfo season, int index) => $"{MarkPrefix}{season.eventType}_{index}";
}
