/*
 * Builds the objects of one chapter in the list and sets them to any stage of unfolding. LevelPage
 * calls Build for each chapter, and attaching makes the papers, the head and an empty root for the
 * rows. The texts stay empty until SetState fills them. The tween that Open or Close starts then
 * calls Unfold with shares between 0 and 1.
 */
using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Shell;

public partial class PackageObject
{
    private const float Width = 656, HeadHeight = 100;

    /// <summary>Room for the paper's shadow.</summary>
    private const float Margin = 40;

    private SceneObject shortPaper = null!, reveal = null!;

    public static PackageObject Build(SceneObject list, LevelPage page, int packIndex) =>
        list.Child($"PackageObject{packIndex}", item => item.Add(new PackageObject(page, packIndex))).Get<PackageObject>()!;

    protected override void OnAttached()
    {
        Owner.Anchored(Anchors.Top, Anchors.Center).Sized(Width, HeadHeight);
        shortPaper = Owner.Sheet("Paper", Width, HeadHeight, shadow: .24f).Owner;
        reveal = Owner.Child("Unfolded").Anchored(Anchors.Top).At(0, Margin).Hidden();
        reveal.Add<Mask>();
        // The mask starts 40 above the head to leave room for the shadow, so the paper moves down
        // as much to meet the head's upper edge. Its height is set once, from the number of levels
        // at this time.
        reveal.Sheet("Paper", Width, HeadHeight + RowsHeight, shadow: .24f).Anchored(Anchors.Top).At(0, -Margin);

        head = Owner.Child("Head").Stretched().Add<TZLButtonGraphics>().OnClick(Select);
        head.Owner.Add(new HoverLight(head, head.Owner.Flat("Hover", Width, HeadHeight, 28, Palette.Warmth)));
        vista = head.Owner.Figure("Vista", 300, 88, size => HomeArts.Vista(size, BgManager.PictureOfChapter(packIndex))).At(172, 0);
        bookmark = head.Owner.Child("Bookmark").Sized(52, 82).At(-272, 13).Add<Figure>();
        nameText = head.Owner.Text("Name", "", 28, align: TextAlign.Left).Fit(256).At(-226, 14);
        levelText = head.Owner.Note("Levels", "", 22, align: TextAlign.Left).At(-226, -20);
        arrow = head.Owner.Flat("Arrow", 44, 44, Kit.Round, Tone.Cream.Top).At(286, 0).Owner;
        arrow.Figure("Point", 18, 10, HomeArts.Arrow).At(0, -1);
        cheatButton = Owner.RoundButton("Cheat", "bug", 52).At(222, 2).OnClick(Cheat).Owner;
        levelObjectRoot = Owner.Child("Rows").At(0, -62).Hidden();
    }

    /// <remarks>
    /// A sheet that changes its size would be painted anew in every frame. So a mask uncovers a long sheet instead, and a short sheet
    /// moves down in front of it as its lower edge.
    /// </remarks>
    private void Unfold(float share)
    {
        unfolded = share;
        float drop = RowsHeight * share;
        shortPaper.At(0, -drop).Active = share < 1;
        // With ten levels RowsHeight is 735. At half share the mask is 40 + 367.5 + 50 high and
        // ends at the middle of the short sheet. At 1 that sheet is gone, and 915 includes the
        // shadow below.
        reveal.Sized(Width + 2 * Margin, Margin + drop + (share < 1 ? HeadHeight / 2 : HeadHeight + Margin));
        reveal.Active = levelObjectRoot.Active = share > 0;
        levelObjectRoot.Scale = new Vector2(1, share);
        arrow.Turned(180 * share);
    }
}
