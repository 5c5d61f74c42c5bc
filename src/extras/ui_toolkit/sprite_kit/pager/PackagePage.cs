namespace Lexiglade.SpriteKit;

/// <summary>The grid of level cells on one page, in reading order around the page's middle.</summary>
public sealed class PackagePage : Component
{
    private readonly List<SceneObject> levels = [];

    public int packageWidth { get; private set; }
    public int packageHeight { get; private set; }

    public SceneObject? this[int index] => levels.ElementAtOrDefault(index);

    /// <summary>Makes the cells that are missing. Those of an earlier, larger grid stay where they are.</summary>
    public void Reset(SpryUIScrollPage scrollPage)
    {
        (packageWidth, packageHeight) = (scrollPage.packageWidth, scrollPage.packageHeight);
        while (levels.Count < packageWidth * packageHeight && scrollPage.levelPrefab is { } template)
            levels.Add(template.Make(Owner));

        var (pitch, toFirst) = (scrollPage.levelSize + scrollPage.packageMargin, (scrollPage.levelSize - scrollPage.GridSize) / 2);
        for (int i = 0; i < packageWidth * packageHeight; i++)
        {
            var (row, column) = Math.DivRem(i, packageWidth);
            var place = (toFirst + pitch * new Vector2(column, row)) * new Vector2(1, -1);
            this[i]?.LocalPosition = (scrollPage.packageOffset + place).WithZ(-1);
        }
    }
}
