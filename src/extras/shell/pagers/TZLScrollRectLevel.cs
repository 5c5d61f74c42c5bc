namespace Tessel;

/// <summary>The paged grid of levels, under the page framework's names.</summary>
public sealed class TZLScrollRectLevel : Q7RModule.ScrollRectLevel
{
    public Template? PageTemplate { get => PagePrefab; set => PagePrefab = value; }
    public Template? LevelTemplate { get => LevelPrefab; set => LevelPrefab = value; }

    protected override void OnEnabled() => HSRS?.OnChangeItem.AddListener(OnChangeItem);
    protected override void OnDisabled() => HSRS?.OnChangeItem.RemoveListener(OnChangeItem);

    /// <summary>Called when another page has become the current one. The grid itself needs no change then.</summary>
    private static void OnChangeItem(int index, SceneObject page) { }
}
