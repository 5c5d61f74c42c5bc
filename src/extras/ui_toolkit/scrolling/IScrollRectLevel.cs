namespace Q7RModule;

/// <summary>Fills the pages and cells of a grid of levels. A level's index counts within its page.</summary>
public interface IScrollRectLevel
{
    void OnUpdatePage(int pageIndex, SceneObject page);
    void OnUpdateLevel(int pageIndex, int levelIndex, SceneObject level);
}
