/*
 * Fills a shelf with exhibits of sprites and buttons, each built by a small helper or in Layout
 * itself. The sliced, expanding and progress exhibits hand Plays a closure that changes their
 * sprite at a tap, while the others react through the kit's button, item and tint components. The
 * tap counts are captured locals, so each exhibit has its own and starts afresh when the page is
 * built again.
 */
using Lexiglade.Look;
using Lexiglade.SpriteKit;

namespace Lexiglade.Gallery;

/// <summary>Shows the sprite kit's sprites and buttons. Each reacts to the pointer.</summary>
internal static class SpriteKitPage
{
    public static void Layout(SceneObject page)
    {
        var shelf = page.Shelf();
        var faces = SprySpriteCollection.Of(1, "face_1", "face_2", "face_3");
        var frame = SprySpriteCollection.Of(1, "icon_calendar");
        Sliced(shelf.Exhibit("Tap: stretched"), new SprySlicedSprite(frame));
        Sliced(shelf.Exhibit("Tap: tiled"), new SprySlicedSprite(frame) { IsTiled = true });
        Sliced(shelf.Exhibit("Tap: whole tiles"), new SprySlicedSprite(frame) { IsTiled = true, IsFit = true });
        Expanding(shelf.Exhibit("Tap: expand"), frame);
        Progress(shelf.Exhibit("Tap: progress"), faces, SprySpriteProgress.eSTYLE.eLANDSCAPE);
        Progress(shelf.Exhibit("Tap: upwards"), faces, SprySpriteProgress.eSTYLE.ePORTRATE);
        Counter(shelf.Exhibit("Button, half covered"), faces);
        Tinted(shelf.Exhibit("Hold: tint"), faces);

        var swapping = Large(shelf.Exhibit("Hold: swap"), faces);
        swapping.Add<SpryUIItem>();
        swapping.Add(new SpryUISpriteButton { buttonUpSprite = "face_1", buttonDownSprite = "face_3" });
    }

    /// <summary>
    /// Scales by the first sprite's untrimmed width to make it 150 wide: a width of 300 gives a
    /// scale of .5.
    /// </summary>
    private static SceneObject Large(SceneObject exhibit, SprySpriteCollection sprites) =>
        exhibit.Child("Sprite").Scaled(150 / sprites[0].UntrimmedSize.X).Add(new SprySprite(sprites)).Owner;

    private static void Sliced(SceneObject exhibit, SprySlicedSprite sprite)
    {
        int taps = 0;
        sprite.BorderBottomLeft = sprite.BorderTopRight = new Vector2(.34f);
        exhibit.Child("Sprite").Add(sprite);
        // Successive taps give 190 by 160, 168 by 146 and 146 by 132, then start over. The first
        // tap uses a count of 0, because the increment comes after the read.
        exhibit.Plays(() => sprite.Dimensions = new Vector2(190, 160) - new Vector2(22, 14) * (taps++ % 3));
    }

    private static void Expanding(SceneObject exhibit, SprySpriteCollection sprites)
    {
        int taps = 0;
        var expand = Large(exhibit, sprites).Add(new SprySpriteExpand { marginRate = new Rect(.34f, .34f, .32f, .32f) });
        exhibit.Plays(() =>
        {
            // The scale is the wanted size over the sprite's own size. Taps alternate between a
            // wide and a tall shape, and Commit comes after the new scale is set.
            expand.Owner.Scale = (taps++ % 2 == 0 ? new Vector2(210, 130) : new Vector2(130, 180)) / sprites[0].UntrimmedSize;
            expand.Commit();
        });
    }

    private static void Progress(SceneObject exhibit, SprySpriteCollection sprites, SprySpriteProgress.eSTYLE style)
    {
        var progress = Large(exhibit, sprites).Add(new SprySpriteProgress { eStyle = style, value = 4 });
        exhibit.Plays(() =>
        {
            // Starting at 4, taps give 6, 8 and 10, then 10 % 10 + 2 = 2, so the value stays even
            // and between 2 and 10.
            progress.value = progress.value % 10 + 2;
            progress.Commit();
        });
    }

    private static void Counter(SceneObject exhibit, SprySpriteCollection sprites)
    {
        var button = Large(exhibit, sprites).Add(new SpryButton
        {
            ButtonUpSprite = "face_1", ButtonDownSprite = "face_2", ButtonPressedSprite = "face_3", buttonPressedSound = "btn",
        });
        // Spans x from 0 to 100. The sprite is 150 wide around 0, so its right half lies under the
        // cover, which also has a collider of its own.
        var cover = exhibit.Child("Cover").At(50, 0).Sized(100, 170).AddSwatch(Palette.Forest.WithAlpha(.75f)).Owner;
        cover.Add<BoxCollider>().Owner.Depth = -1;

        var clicks = new SpryTextWrap<int>(cover.Child("Clicks").Add(Words(gradient: false)), 0);
        button.ButtonPressedEvent += _ => clicks.Value++;
    }

    private static void Tinted(SceneObject exhibit, SprySpriteCollection sprites)
    {
        Large(exhibit, sprites);
        exhibit.Child("Label").At(0, -150).Add(Words(gradient: true)).From("Hold");
        // The item and the tint sit on the exhibit, not on the sprite, and isChildTween extends
        // the tint to the sprite and the label below it.
        exhibit.Add<SpryUIItem>();
        exhibit.Add(new SpryUIColorUpDown { isChildTween = true, downColor = new Color(.5f, .6f, .9f) });
    }

    private static SpryTextMesh Words(bool gradient) => new()
    {
        FontSize = 44, Align = TextAlign.Center, useGradient = gradient,
        Color = gradient ? Palette.Leaves[0] : Color.White, color2 = Palette.Ink,
    };
}
