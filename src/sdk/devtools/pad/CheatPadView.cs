namespace Lexiglade.Devtools;

/// <summary>A tab's view, as large as the stage. Below any other view, the pad's sheet has its full height.</summary>
public abstract class CheatPadView : Component
{
    public const float ContentTop = 276, LowestFoot = 1212;

    /// <summary>Where the sheet ends, in layout units from the top of the stage.</summary>
    public virtual float Foot => LowestFoot;

    protected override void OnAttached() => Owner.Size = View.ScreenSize;
}
