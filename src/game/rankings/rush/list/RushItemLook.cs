namespace Q7RPlatform.GildmoreRush.Template.Rush;

/// <inheritdoc/>
public sealed record LeaderboardItemDrawInfo : Tallyboard.Template.LeaderboardItemDrawInfo;

/// <summary>Names of the sprites behind a row of the standings, as an asset could hold them. The rows take theirs from the kit.</summary>
public sealed record RushItemSpriteInfo(string bgSprite, string textBGSprite, string myBGSprite, string myTextBGSprite);
