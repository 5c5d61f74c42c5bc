namespace Lexiglade.SpriteKit;

/// <summary>Fills the pages of a <see cref="SpryUIScrollPage"/>, and is called when another page becomes the current one.</summary>
public interface IScrollPage
{
    void OnChangedPage(SpryUIScrollPage scrollPage, SceneObject page, int pageIndex);

    /// <summary>The object is about to show the page of this index.</summary>
    void OnUpdatePage(SpryUIScrollPage scrollPage, SceneObject page, int pageIndex);
}
