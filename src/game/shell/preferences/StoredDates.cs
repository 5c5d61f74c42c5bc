namespace Lexiglade;

/// <summary>The preferences that say when something was last done.</summary>
public static class StoredDates
{
    extension(Preferences)
    {
        /// <summary>The smallest date when none is stored, or none that can be read: never is as good as long ago.</summary>
        public static DateTime GetDate(string key) => Preferences.Get(key, "").TryParseToDateTime(out var date) ? date : DateTime.MinValue;

        public static void SetDate(string key, DateTime date) => Preferences.Set(key, date.ToExactString());
    }
}
