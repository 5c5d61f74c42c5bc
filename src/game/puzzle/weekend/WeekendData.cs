namespace Lexiglade.Puzzle;

/// <summary>The riddles of one category. Each is its pictures, a slash and its words, with commas between: "SUN,FLOWER/SUNFLOWER".</summary>
public sealed class WeekendData
{
    public string[] answers = [];

    public static string[] PicturesOf(string entry) => entry[..entry.IndexOf('/')].Split(',');
    public static string[] WordsOf(string entry) => entry[(entry.IndexOf('/') + 1)..].Split(',');
}
