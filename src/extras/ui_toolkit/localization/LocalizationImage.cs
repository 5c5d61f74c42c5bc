namespace Q7RModule.Localization;

/// <summary>A picture in a canvas that follows the language.</summary>
public sealed class LocalizationImage : LocalizedSprite<Image>;
