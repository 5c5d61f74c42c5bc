namespace Lexiglade.Engine;

/// <summary>An unseen rectangle that takes the pointer: a blocker, or the face of a control that is larger than what it shows.</summary>
public sealed class HitArea : Graphic
{
    public HitArea() => TakesPointer = true;

    /// <summary>Makes an object take the pointer in all its rectangle, unless it does already.</summary>
    public static void Ensure(SceneObject target)
    {
        if (!target.ComponentList.Exists(static component => component is Graphic { TakesPointer: true }))
            target.Add<HitArea>();
    }
}
