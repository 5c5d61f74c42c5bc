/*
 * Reads one month file into a PackDraft. A head line opens a new day, the lines after it join the
 * passage of that day, and words between asterisks become its answers. Whether the month has all
 * its days and a name is checked once the whole file is read.
 */
using System.Text.RegularExpressions;

namespace Lexiglade.Content.Levels;

/// <summary>Reads a month of daily puzzles: for each day a head line and the lines of its passage.</summary>
internal static partial class MonthReader
{
    private const int LeapYear = 2024;

    /// <summary>
    /// The clue takes all that follows the title's separator: "A | B | C" gives the title A and the
    /// clue "B | C".
    /// </summary>
    [GeneratedRegex(@"^(?<date>[0-9]{2}-[0-9]{2}) \| (?<size>[0-9]{1,2})/(?<directions>[0-9]) \| (?<title>.+?) \| (?<clue>.+)$")]
    private static partial Regex DayLine { get; }

    public static PackDraft Read(StepWork work, string file, int month)
    {
        var pack = new PackDraft(work, file, "month");
        foreach (var line in SourceLine.Read(work, file))
        {
            // The expected date follows from the days read so far: in month 2, after four days, it
            // is 02-05.
            if (DayLine.Match(line.Text) is { Success: true } head)
                pack.Levels.Add(ReadDay(line, head.Groups, expectedDate: $"{month:00}-{pack.Levels.Count + 1:00}"));
            else if (pack.Levels is [.., var day])
                AddPassageLine(day, line);
            else if (line.Text.Split(' ', 2) is ["month", var name])
                pack.Name = name;
            else
                line.Refuse("text before the first day");
        }

        // The leap year gives February 29 days. DaysInMonth throws above 12, so a thirteenth file
        // is held to 0 days instead.
        int days = month <= 12 ? DateTime.DaysInMonth(LeapYear, month) : 0;
        pack.Top.Require(pack.Levels.Count == days, $"{pack.Levels.Count} days, not {days}");
        pack.Top.Require(pack.Name != "", "the line \"month NAME\" is missing");
        return pack;
    }

    private static LevelDraft ReadDay(SourceLine line, GroupCollection parts, string expectedDate)
    {
        string date = parts["date"].Value;
        line.Require(date == expectedDate, $"{date} stands where {expectedDate} belongs");
        return new LevelDraft
        {
            Line = line,
            Key = "daily." + date,
            Size = int.Parse(parts["size"].Value),
            Directions = int.Parse(parts["directions"].Value),
            Title = parts["title"].Value,
            Clue = parts["clue"].Value,
        };
    }

    private static void AddPassageLine(LevelDraft day, SourceLine line)
    {
        day.Passage.Add(line);
        string[] parts = line.Text.Split('*');
        // Answers sit at odd indexes: "a *cat* sat" splits into three parts with cat at 1. An even
        // count means that a pair was not closed on its own line.
        if (parts.Length % 2 == 0)
            line.Refuse("an asterisk without its partner");
        else
            day.Answers.AddRange(parts.Where((_, i) => i % 2 == 1).Select(word => new AnswerDraft(word.ToUpperInvariant())));
    }
}
