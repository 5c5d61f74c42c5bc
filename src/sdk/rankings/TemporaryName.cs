using System.Globalization;

namespace Lexiglade.Rankings;

/// <summary>What rankings and leaderboards call a player who has chosen no name. It is made once and kept.</summary>
public static class TemporaryName
{
    private const string Key = "TALLYBOARD_TEMPLATE_TEMP_NAME", Stem = "User";

    public static string Get()
    {
        if (!Preferences.Has(Key))
        {
            Preferences.Set(Key, Create());
            Preferences.Save();
        }

        return Preferences.Get(Key, Stem);
    }

    public static string Create() => Stem + Run.Random.Range(0, 1_000_000).ToString("D6", CultureInfo.InvariantCulture);
}
