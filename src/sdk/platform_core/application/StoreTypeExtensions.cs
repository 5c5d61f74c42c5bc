/*
 * Translates between a StoreType and its two texts, a label and a shorter abbreviation. One table
 * feeds both dictionaries, which serve the lookups in either direction, so a new store needs just
 * one new row.
 */
using static Q7RPlatform.Core.PlatformContext;

namespace Q7RPlatform.Core;

/// <summary>The names by which servers and resources know a store.</summary>
public static class StoreTypeExtensions
{
    /// <summary>
    /// Must stay above the two dictionaries, because static initializers run in textual order and
    /// they read this array. A store may have only one row, since ToDictionary throws on a
    /// duplicate key.
    /// </summary>
    private static readonly (StoreType Store, string Label, string Abbr)[] Names =
    [
        (StoreType.None, "none", "none"),
        (StoreType.AppleStore, "ios", "ap"),
        (StoreType.GoogleStore, "android", "go"),
        (StoreType.AmazonStore, "amazon", "am"),
        (StoreType.MacAppStore, "macosx", "ma"),
        (StoreType.WindowsStore, "windows", "ms"),
        (StoreType.WindowsStandAlone, "windowsstandalone", "windowsstandalone"),
        (StoreType.LinuxStandAlone, "linux", "linux"),
    ];

    public static IReadOnlyDictionary<StoreType, string> storeLabels { get; } = Names.ToDictionary(row => row.Store, row => row.Label);
    public static IReadOnlyDictionary<StoreType, string> storeAbbr { get; } = Names.ToDictionary(row => row.Store, row => row.Abbr);

    public static string ToLabel(this StoreType store) => storeLabels.GetValueOrDefault(store, "");
    public static string ToAbbr(this StoreType store) => storeAbbr.GetValueOrDefault(store, "");
    public static StoreType FromLabel(string label) => Find(storeLabels, label, "StoreLabel");
    public static StoreType FromAbbr(string abbr) => Find(storeAbbr, abbr, "StoreAbbr");

    private static StoreType Find(IReadOnlyDictionary<StoreType, string> names, string wanted, string kind)
    {
        // Searches by value and ignores case, so FromLabel("IOS") gives AppleStore, while
        // FromLabel("ap") matches nothing because "ap" is an abbreviation.
        foreach (var (store, name) in names)
        {
            if (name.Equals(wanted, StringComparison.OrdinalIgnoreCase))
                return store;
        }

        Debugger.Assert(false, $"Unknown {kind}: {wanted}. It may perform actions that are not appropriate for the current store");
        return StoreType.None;
    }
}
