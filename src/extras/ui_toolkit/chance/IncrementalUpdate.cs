using Q7RPlatform.Core;

namespace CXCommon;

/// <summary>Turns a feature on for existing players on different days, and for new players at once.</summary>
public static class IncrementalUpdate
{
    private const string InstalledKey = "installed";

    /// <summary>The first call chooses this player's day, and stores it under <paramref name="id"/>.</summary>
    public static bool IsActive(string id, int days)
    {
        var today = Run.Clock.UtcNow.Date;
        if (!SafeConvertUtil.TryParse(Preferences.Get(id, ""), out var switchOn))
        {
            bool isExisting = SafeConvertUtil.TryParse(Preferences.Get(InstalledKey, ""), out var installed) && installed.Date != today;
            switchOn = Run.Clock.Now.AddDays(isExisting && days > 0 ? GetSeedIdx(days) : 0);
            Preferences.Set(id, SafeConvertUtil.DateTimeToString(switchOn));
        }

        return switchOn.Date <= today;
    }

    public static int GetSeedIdx(int index) => CXTool.GetUniqueIndex(index);
}
