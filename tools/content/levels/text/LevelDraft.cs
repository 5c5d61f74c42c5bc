using Lexiglade.Puzzle;

namespace Lexiglade.Content.Levels;

/// <summary>An answer as it was written, in upper case. It has a place only if the author chose one.</summary>
internal sealed record AnswerDraft(string Word, Placement? Placement = null, int Start = 0);

/// <summary>A level as it was written, before it has a board.</summary>
internal sealed class LevelDraft
{
    public required SourceLine Line { get; init; }
    public required string Key { get; init; }
    public required int Size { get; init; }

    /// <summary>In how many directions its answers may read: 2, 4 or 8.</summary>
    public required int Directions { get; init; }

    public required string Clue { get; init; }
    public bool IsHard { get; init; }
    public List<AnswerDraft> Answers { get; init; } = [];

    /// <summary>Only a daily puzzle has a title and a passage.</summary>
    public string? Title { get; init; }

    public List<SourceLine> Passage { get; } = [];

    public IEnumerable<string> Words => Answers.Select(answer => answer.Word);
    public int Letters => Words.Sum(word => word.Length);
}
