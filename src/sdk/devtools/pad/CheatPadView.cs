namespace Lexiglade.Devtools;

/// <summary>A tab's view, as large as the stage, that tells where the pad's sheet may end. Any other view gets all of the sheet.</summary>
public abstract class CheatPadView : Component
{
    public const float ContentTop = 276, LowestFoot = 1212;

    /// <summary>From the top of the stage.</summary>
    public virtual float Foot => LowestFoot;

    protected override void OnAttached() => Owner.Size = View.ScreenSize;
}
