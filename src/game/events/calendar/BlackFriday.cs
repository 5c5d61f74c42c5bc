namespace Lexiglade.Events;

/// <summary>The fifteen days of this year that end with the last Friday of November.</summary>
public static class BlackFriday
{
    private const int Days = 15;

    public static DateTime GetStartTime() => GetEndTime().AddDays(-Days);

    public static DateTime GetEndTime()
    {
        var lastDay = new DateTime(Run.Clock.Now.Year, 11, 30);
        int sinceFriday = (lastDay.DayOfWeek - DayOfWeek.Friday + 7) % 7;
        return lastDay.AddDays(1 - sinceFriday);
    }
}
