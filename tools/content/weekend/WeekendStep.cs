/*
 * Reads riddles from a text file, checks them and writes them as JSON, next to a plain list of
 * blocked words. Read turns lines into riddles, each under the category line last seen above it.
 * Make then compares every riddle with the drawings, the blocked words and the other riddles, and
 * last checks that each category has enough short words. Complaints go through the source line
 * they concern.
 */
using System.Text;
using System.Text.Json;
using Lexiglade.Content.Levels;
using Lexiglade.Puzzle;

namespace Lexiglade.Content;

/// <summary>Turns the picture riddles of the weekend game into the lists from which the game makes its boards.</summary>
public static class WeekendStep
{
    private const string Source = "content/weekend.txt", Blocked = "content/words/blocked.txt", Art = "content/art";
    private const int MostPictures = 3, LongestWord = 9, RiddlesOnABoard = 3;

    /// <summary>The side of the smallest board that asks for a riddle of each category.</summary>
    private static readonly int[] SmallestBoard = [4, 9, 7];

    /// <summary>
    /// The build skips this step while these inputs stay the same, so whatever Make reads must be
    /// listed here, even the drawings, of which it only needs the names.
    /// </summary>
    public static Step Step => new("weekend", [Source, Blocked, Art, "tools/content/weekend"], Make);

    private sealed record Riddle(SourceLine Line, int Category, string[] Pictures, string Word);

    private static void Make(StepWork work)
    {
        // Read runs anew each time it is enumerated and would refuse the same lines again, so its
        // result is kept in a list.
        var riddles = Read(work).ToList();
        string[] blocked = [.. SourceLine.Read(work, Blocked).Select(line => line.Text.ToUpperInvariant())];
        // Names are compared in capitals, but the riddle's picture is taken as written:
        // emoji_1f34e.svg matches 1F34E, not 1f34e.
        var drawn = work.Files(Art, "emoji_*.svg").Select(file => Path.GetFileNameWithoutExtension(file).ToUpperInvariant()).ToHashSet();
        foreach (var riddle in riddles)
        {
            foreach (string picture in riddle.Pictures)
                riddle.Line.Require(drawn.Contains($"EMOJI_{picture}"), $"there is no picture of {picture}");

            riddle.Line.Require(!blocked.Contains(riddle.Word), $"{riddle.Word} is blocked");
            // Looks through all categories. Comparing lines keeps a riddle from finding itself,
            // while the same word on two lines is still refused.
            if (riddles.Find(other => other.Line != riddle.Line && StandsIn(riddle.Word, other.Word)) is { } host)
                riddle.Line.Refuse($"{riddle.Word} can be read in {host.Word} ({host.Line.Place})");
        }

        // The position in SmallestBoard is the category, so category 0 needs three words of at
        // most 4 letters. This runs only when the serializer below walks through the lists.
        var lists = SmallestBoard.Select((side, category) =>
        {
            var own = riddles.FindAll(riddle => riddle.Category == category);
            SourceLine.TopOf(work, Source).Require(own.Count(riddle => riddle.Word.Length <= side) >= RiddlesOnABoard,
                $"category {category} needs {RiddlesOnABoard} words of at most {side} letters");
            return new { answers = own.Select(riddle => $"{string.Join(',', riddle.Pictures)}/{riddle.Word}") };
        });
        work.Write("Weekend/Data/Weekend.json", JsonSerializer.SerializeToUtf8Bytes(lists));
        work.Write("Weekend/Data/Blocked.txt", Encoding.ASCII.GetBytes(string.Join('\n', blocked)));
    }

    private static bool StandsIn(string word, string other) => other.Contains(word) || other.Contains(RoreZururo.Reverse(word));

    private static IEnumerable<Riddle> Read(StepWork work)
    {
        int? category = null;
        foreach (var line in SourceLine.Read(work, Source))
        {
            switch (line.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                case ["category", ("0" or "1" or "2") and var number]:
                    category = number[0] - '0';
                    break;

                // This line is only a list for the illustrator. The step checks whether each picture is drawn.
                case ["pictures:", ..]:
                    break;
                // The colon must stand between spaces: "A B : SUN" gives two pictures and a word,
                // but "A B: SUN" falls through to the refusal. So does a riddle before the first
                // category line.
                case [.. { Length: >= 1 and <= MostPictures } pictures, ":", { Length: >= 2 and <= LongestWord } word]
                    when category is { } current && word.All(char.IsAsciiLetterUpper):
                    yield return new Riddle(line, current, pictures, word);
                    break;
                default:
                    line.Refuse($"under a category: up to {MostPictures} pictures, a colon, and a word of up to {LongestWord} capitals");
                    break;
            }
        }
    }
}
