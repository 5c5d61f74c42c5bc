/*
 * Builds the scene objects of one calendar day and keeps references to the parts whose look
 * changes. Layout sizes the root to a full cell and adds the component, and Build then creates the
 * children once. No date or state is known at this point, so the number starts empty. Set fills it
 * in, and Dress decides which of the papers, marks and shadow are active.
 */
using Lexiglade.Look;
using Q7RModule.Utility;
using Tessel;

namespace Lexiglade.Rewards;

public partial class DayObject
{
    /// <summary>The distance from one day to the next, in both directions. A day can be clicked in this whole area.</summary>
    public const float Pitch = 72.5f;

    private const float Size = 62, Corner = 18;

    private Button button = null!;
    private SceneObject shadow = null!, well = null!, clearedPaper = null!, todaySprite = null!, selectSprite = null!, clearSprite = null!;
    private Text dayText = null!;
    private Figure todayLine = null!;

    public static void Layout(SceneObject root) => root.Sized(Pitch, Pitch).Add<DayObject>().Build();

    private void Build()
    {
        button = Owner.Add<TZLButtonGraphics>().OnClick(OnSelect);
        Owner.Add<SelectableEffectShadow>();
        shadow = Owner.Figure("Shadow", Size, Size, size => Arts.Shadow(size, Corner, .3f, drop: 2, blur: 4)).At(1, -7).Owner;
        shadow.Add<DropShadow>();

        well = Owner.Well("Past", Size, Size, Corner, opacity: .9f).Owner;
        clearedPaper = Owner.Flat("Done", Size, Size, Corner, Color.Hex("#FFE7B0")).Owner;
        todaySprite = Owner.Sheet("Today", Size, Size, Corner, Tone.Sky, lip: 4, shadow: 0).Owner;
        // The ring is 62 + 12 = 74 wide, so 6 units show on each side of the face and it slightly
        // overlaps the 72.5 cell. The corner grows by the same 6, which keeps the two outlines
        // parallel.
        selectSprite = Owner.Sheet("Picked", Size + 12, Size + 12, Corner + 6, Tone.Marigold, lip: 3, shadow: 0).Owner;
        selectSprite.Flat("Face", Size, Size, Corner, Color.Hex("#FFFDF5"), Color.Hex("#FFF3D9"));

        clearSprite = Owner.Icon("Paw", "stamp", 45).At(8, -8).Owner;
        dayText = Owner.Text("Number", "", 26);
        todayLine = Owner.Flat("TodayLine", 22, 6, 3, Color.White).At(0, -21);
    }
}
