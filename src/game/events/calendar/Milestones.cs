using Lexiglade.Store;

namespace Lexiglade.Events;

/// <summary>The coins of an event's milestones. Each has a mark, so it is paid once a year wherever the game ends.</summary>
internal static class Milestones
{
    /// <summary>The marks begin anew with the levels, each year.</summary>
    public const string MarkPrefix = "EVENT_MILESTONE_PAID_";

    public static bool IsPaid(EventInfo season, int index) => Preferences.Has(MarkOf(season, index));

    /// <summary>Pays all that so many cleared levels have reached and that is still owed, and answers with their indices.</summary>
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
