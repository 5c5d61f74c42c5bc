namespace Q7RModule.Utility;

/// <summary>Adjusts the area that an <see cref="ExtensibleSafeArea"/> on the same object fits into.</summary>
public abstract class AbstractSafeAreaExtension : Component
{
    /// <summary>Called in every frame. Return true to calculate the area again.</summary>
    public virtual bool NeedUpdate() => false;

    public virtual void ChangeSafeAreaInPixel(ref Rect safeArea) { }

    /// <param name="safeArea">From 0 to 1 in each direction of the screen.</param>
    public virtual void ChangeSafeAreaInRatio(ref Rect safeArea) { }
}
