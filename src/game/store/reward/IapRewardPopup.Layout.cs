/*
 * Builds the reward popup's scene and plays its opening. Layout fills the component's fields,
 * which the other methods use without null checks, so it must run first. The curtain and the show
 * are separate layers because they fade at different times and speeds.
 */
using Lexiglade.Look;

namespace Lexiglade.Store;

public partial class IapRewardPopup
{
    private RewardDrawerHolder rewardDrawerHolder = null!;
    private RewardDrawer coinDrawer = null!;
    private Fill curtain = null!;
    private GridLayout layoutGroup = null!;
    private LayoutGroup column = null!;
    private CanvasGroup show = null!;
    private Present box = null!;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<IapRewardPopup>();

        // Not the kit's curtain, which would stop the pointer.
        var night = new Gradient(Color.Hex("#0A342E"), Color.Hex("#062420"));
        popup.curtain = root.Layer("Curtain").Add(new Fill { Gradient = night, CoversWindow = true });

        var show = root.Layer("Show");
        popup.show = show.Add<CanvasGroup>();
        show.Rays(430).Put(360, 540);
        show.Leaves(360, 360, count: 36, seed: 3).Put(360, 520);
        popup.box = show.Present("Box", "red", 250).Put(360, 880);

        var prizes = show.Child("Prizes").Anchored(Anchors.Center, Anchors.Bottom).Span(40, 120, 680, 690);
        popup.column = prizes.Add(new ColumnLayout { Alignment = Anchors.Bottom, Spacing = 12, ChildHeight = ChildSize.Preferred });
        popup.column.Padding = new Padding(0, 0, 0, 10);
        popup.coinDrawer = RewardDrawer.AddTo(prizes.Child("coin"), 150);

        var grid = prizes.Child("Items").Sized(640, 168);
        // Columns is left unset here, because InitializeDrawers chooses it from the number of
        // rewards.
        popup.layoutGroup = grid.Add(new GridLayout { CellSize = new Vector2(150, 168), Alignment = Anchors.Bottom });
        popup.rewardDrawerHolder = grid.Add<RewardDrawerHolder>();
    }

    /// <summary>Opens the box, out of which the rewards grow.</summary>
    private void Open(double seconds)
    {
        // With .5 seconds, the show is opaque after .25 while the prizes still grow from nothing.
        // OutBack carries them slightly past full size before they settle. The caller fades the
        // curtain.
        box.Open();
        show.TweenOpacity(1, seconds / 2);
        column.Scaled(0).Owner.TweenScale(1, seconds).Ease(Ease.OutBack);
    }
}
