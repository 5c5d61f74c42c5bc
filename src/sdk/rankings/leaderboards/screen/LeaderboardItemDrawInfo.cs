namespace Q7RPlatform.Tallyboard.Template;

/// <summary>Text colours and styles for a leaderboard's rows. Our rows take theirs from the kit instead.</summary>
public record LeaderboardItemDrawInfo
{
    public Color titleColor { get; init; }
    public Color labelColor { get; init; }
    public TextStyle? fontMaterial { get; init; }
    public Color myTitleColor { get; init; }
    public Color myLabelColor { get; init; }
    public TextStyle? myFontMaterial { get; init; }
}
