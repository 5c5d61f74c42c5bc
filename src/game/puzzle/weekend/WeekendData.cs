namespace Lexiglade.Puzzle;

/// <summary>The riddles of one category, each as its pictures and its words: "SUN,FLOWER/SUNFLOWER".</summary>
public sealed class WeekendData
{
    public string[] answers = [];

    public static string[] PicturesOf(string entry) => entry[..entry.IndexOf('/')].Split(',');
    public static string[] WordsOf(string entry) => entry[(entry.IndexOf('/') + 1)..].Split(',');
}
