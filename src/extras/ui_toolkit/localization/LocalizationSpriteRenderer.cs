namespace Q7RModule.Localization;

/// <summary>A picture in the world that follows the language.</summary>
public sealed class LocalizationSpriteRenderer : LocalizedSprite<WorldImage>;
