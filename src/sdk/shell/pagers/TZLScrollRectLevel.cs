namespace Tessel;

/// <summary>The paged grid of levels, under the page framework's names.</summary>
public sealed class TZLScrollRectLevel : Q7RModule.ScrollRectLevel
{
    public Template? PageTemplate { get => PagePrefab; set => PagePrefab = value; }
    public Template? LevelTemplate { get => LevelPrefab; set => LevelPrefab = value; }
}
