/*
 * Shows pieces that place themselves by the screen's safe area, height and banner. Each switch
 * changes one of these and then calls Arrange, which throws the pieces away and builds them anew
 * under the changed conditions. The safe area and the banner are global, so OnDestroyed puts them
 * back; the tall screen is just a flag here.
 */
using Corvella.Promotion;
using Lexiglade.Look;
using Lexiglade.Shell;

namespace Lexiglade.Gallery;

/// <summary>Shows how pieces make room for a notch, a banner and a very tall screen.</summary>
internal sealed class ScreenFitPage : Component
{
    /// <summary>
    /// Begins 60 below the top edge, and it is this gap that makes AddPieces draw the black notch.
    /// </summary>
    private static readonly Rect NotchedArea = new(0, 60, 720, 1060);
    private static readonly Vector2 TallScreen = new(720, 1800);

    /// <summary>
    /// Null until the first Arrange, and replaced by each later one.
    /// </summary>
    private SceneObject? pieces;
    private bool isTall;

    public static void Layout(SceneObject page)
    {
        page.Backdrop("bg_home");
        var fit = page.Add<ScreenFitPage>();
        var sheet = page.Sheet("Screen", 380, 300).Put(360, 640).Owner;
        Switch("Notch", 90, on => View.SafeArea = on ? NotchedArea : new Rect(Vector2.Zero, View.ScreenSize));
        Switch("Tall screen", 0, on => fit.isTall = on);
        Switch("Banner", -90, RunBanner);
        fit.Arrange();

        void Switch(string name, float y, Action<bool> change)
        {
            sheet.Text(name, name, 30, align: TextAlign.Left).At(-150, y);
            // The change comes first, since the pieces built by Arrange read the new state.
            sheet.Toggle($"{name} switch").At(100, y).Changed += on =>
            {
                change(on);
                fit.Arrange();
            };
        }
    }

    /// <summary>
    /// The tall screen needs no reset, because Arrange restores the size before it returns.
    /// </summary>
    protected override void OnDestroyed()
    {
        View.SafeArea = new Rect(Vector2.Zero, View.ScreenSize);
        RunBanner(false);
    }

    private static void RunBanner(bool on)
    {
        var ads = AdManager.Instance;
        if (on && !AdManager.HasInstance)
        {
            AdMobMediationHelper.Install();
            ads.Initialize();
        }

        // Stops only a running banner, so OnDestroyed can pass false even if the switch was never
        // used.
        if (on)
            ads.Run(AdManagerMode.Banner);
        else if (ads.Running)
            ads.Stop();
    }

    /// <summary>Builds the pieces again. The screen is tall only during this call, because the stage has one shape in any window.</summary>
    private void Arrange()
    {
        // Keeps the real size to put it back below. AddPieces has to run between the two
        // assignments, as pieces built later would see the normal height.
        var stage = View.ScreenSize;
        pieces?.Destroy();
        View.ScreenSize = isTall ? TallScreen : stage;
        pieces = Owner.Child("Pieces", AddPieces);
        View.ScreenSize = stage;
    }

    private static void AddPieces(SceneObject pieces)
    {
        pieces.Stretched();
        // A gap at the top stands for a notch, so the black shape appears just with the switch on.
        if (View.SafeArea.Min.Y > 0)
            pieces.Flat("Notch", 300, 104, 34, Color.Black).Put(360, 52);

        var area = pieces.Child("Area").Stretched().Add(new LXGsafearea { BottomBanner = true }).Owner;
        area.Edge("Edge", 0, 0, 30, Color.White, 5).Stretched(8, 8, 8, 8);
        area.Ribbon("Label", "Free area", Tone.Leaf, height: 70).Anchored(Anchors.Top).At(0, -110);

        Holder(360, 420).Add(new Anchor { IsUp = true }).Owner.Ribbon("Up", "Up on tall screens", Tone.Sky, height: 70);
        Holder(360, 870).Add(new Anchor()).Owner.Ribbon("Down", "Down on tall screens", Tone.Sky, height: 70);
        Holder(360, 1180).Add(new CanvasBannerAnchor { IsUp = true }).Owner.Ribbon("Above", "Above the banner", Tone.Marigold, height: 70);

        // Nests two objects: the outer one holds the place, and the inner one carries the anchor,
        // which can then shift the piece without losing that place.
        SceneObject Holder(float x, float y) => pieces.Child("Place").Put(x, y).Child("Piece");
    }
}
