namespace Lexiglade.SpriteKit;

/// <summary>Also fills the level cells of the pages, and says which of them are shown.</summary>
public interface IScrollLevel : IScrollPage
{
    void OnUpdateLevel(SpryUIScrollPage scrollPage, SceneObject level, int pageIndex, int levelIndex, out bool enable);
}
