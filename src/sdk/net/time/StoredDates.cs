namespace Lexiglade;

/// <summary>Reads and writes the preferences that say when something was last done.</summary>
public static class StoredDates
{
    private const string SeenAheadSuffix = "_SEEN_AHEAD";

    extension(Preferences)
    {
        /// <summary>Returns the smallest date if there is none that can be read, so that "never" counts as long ago.</summary>
        public static DateTime GetDate(string key) => Preferences.Get(key, "").TryParseToDateTime(out var date) ? date : DateTime.MinValue;

        public static void SetDate(string key, DateTime date) => Preferences.Set(key, date.ToExactString());

        /// <summary>
        /// When something was last done. A stored date that lies ahead was written by a wrong clock, and counts as the time at which it
        /// was first seen. So nothing stays away until that date, and nothing is due again at once.
        /// </summary>
        /// <param name="now">Today if the entry is a day, else the present time. Use the clock that also writes the entry.</param>
        public static DateTime GetPastDate(string key, DateTime now)
        {
            var date = Preferences.GetDate(key);
            if (date <= now)
            {
                Preferences.Delete(key + SeenAheadSuffix);
                return date;
            }

            // Keep the stored date. If the clock is wrong now instead, that date counts again once the clock is right.
            var seen = Preferences.GetDate(key + SeenAheadSuffix);
            if (seen > DateTime.MinValue && seen <= now)
                return seen;

            Preferences.SetDate(key + SeenAheadSuffix, now);
            return now;
        }
    }
}
