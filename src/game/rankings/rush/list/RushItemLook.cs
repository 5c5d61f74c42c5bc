namespace Q7RPlatform.GildmoreRush.Template.Rush;

/// <inheritdoc/>
public sealed record LeaderboardItemDrawInfo : Tallyboard.Template.LeaderboardItemDrawInfo;

/// <summary>Names of the sprites behind a row of the standings. Not used: each row draws its own background.</summary>
public sealed record RushItemSpriteInfo(string bgSprite, string textBGSprite, string myBGSprite, string myTextBGSprite);
