namespace Q7RModule.Utility;

/// <summary>Adjusts the area that an <see cref="ExtensibleSafeArea"/> on the same object fits into.</summary>
public abstract class AbstractSafeAreaExtension : Component
{
    /// <summary>Asked every frame: true has the area worked out anew.</summary>
    public virtual bool NeedUpdate() => false;

    public virtual void ChangeSafeAreaInPixel(ref Rect safeArea) { }

    /// <param name="safeArea">In shares of the screen.</param>
    public virtual void ChangeSafeAreaInRatio(ref Rect safeArea) { }
}
