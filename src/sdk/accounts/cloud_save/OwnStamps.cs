using System.Globalization;

namespace Q7RPlatform.Transferra;

/// <summary>
/// The stamps that this device has given to its uploads. If the cloud's copy has one of them, it is an earlier state of this device's
/// progress, even if the reply to the upload was lost.
/// </summary>
/// <remarks>
/// A stamp is the id of a series and a number. Only the last stamp of a series is stored, because thousands of uploads can stay without a
/// reply. Each run begins a new series. So a copied data folder knows the stamps from before it was copied, and none of the later ones.
/// </remarks>
internal static class OwnStamps
{
    public const string Key = "TRANSFERRA_OWN_STAMPS";

    private sealed class State
    {
        public string Series = NewSeries();
        public int Count;
    }

    private static string[] LastOfEachSeries => Preferences.Get(Key, "").Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Returns a new stamp. Save the preferences before you send it.</summary>
    public static string Next()
    {
        var own = Run.State<State>();
        string stamp = FormattableString.Invariant($"{own.Series}-{++own.Count}");
        Store(LastOfEachSeries.Where(last => !IsSameSeries(last, stamp)).Append(stamp));
        return stamp;
    }

    public static bool Has(string? stamp) =>
        stamp != null && LastOfEachSeries.Any(last => IsSameSeries(last, stamp) && NumberOf(stamp) <= NumberOf(last));

    /// <summary>Drops the other series, because the cloud's copy has this stamp now.</summary>
    public static void KeepSeriesOf(string? stamp) => Store(LastOfEachSeries.Where(last => IsSameSeries(last, stamp ?? "")));

    /// <summary>Drops all stamps. Call this when the device's progress may no longer continue what was uploaded.</summary>
    /// <param name="replaced">The stamp of a copy that the player has given up for the device's. It counts as the device's own.</param>
    public static void Forget(string? replaced = null)
    {
        var own = Run.State<State>();
        (own.Series, own.Count) = (NewSeries(), 0);
        Store(replaced == null ? [] : [replaced]);
    }

    private static string NewSeries() => Chance.NewUnseededGuid().ToString("N");

    private static bool IsSameSeries(string one, string other) => one.Split('-')[0] == other.Split('-')[0];

    private static int NumberOf(string stamp) =>
        int.TryParse(stamp.Split('-')[^1], CultureInfo.InvariantCulture, out int number) ? number : int.MaxValue;

    private static void Store(IEnumerable<string> stamps) => Preferences.Set(Key, string.Join(' ', stamps));
}
