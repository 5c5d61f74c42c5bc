/*
 * Builds the gallery's fixed frame: a bar with a title and two buttons that call Turn. Turn
 * destroys and rebuilds only the page's object, so the bar outlives each page.
 */
using SkiaSharp;

namespace Lexiglade.Gallery;

public partial class GalleryScene
{
    private const float BarHeight = 70;

    private static void Layout(SceneObject scene, string? firstPage)
    {
        var gallery = scene.Add<GalleryScene>();
        // FindIndex gives -1 for a null or unknown name, which Max raises to 0, the first page.
        // OnCreated calls Turn(0), which needs this index and the title set below.
        gallery.index = Math.Max(0, gallery.pages.ToList().FindIndex(page => page.Name == firstPage));

        var bar = scene.Child("Frame").Add(new Canvas { Overlay = true }).Owner.Child("Bar").Anchored(Anchors.Top).Sized(720, BarHeight);
        bar.Add(new Figure { Look = size => Plate(size, new SKColor(0x16, 0x2B, 0x27), radius: 0), TakesPointer = true });
        gallery.title = bar.Child("Title").Sized(460, BarHeight).Add(Caption(""));
        // The button spans -350 to -250 and the title starts at -230, which leaves a gap of 20.
        TurnButton(bar.Child("Previous").At(-300, 0), "<").Clicked += _ => gallery.Turn(-1);
        TurnButton(bar.Child("Next").At(300, 0), ">").Clicked += _ => gallery.Turn(1);
    }

    private static Button TurnButton(SceneObject button, string sign)
    {
        button.Sized(100, 50).Add(new Figure { Look = size => Plate(size, new SKColor(0x3F, 0x7D, 0x6B), radius: 14) });
        // With tags on, "<" could be read as the start of markup, such as the title's alpha tag.
        button.Child("Sign").Stretched().Add(Caption(sign)).Tags = false;
        return button.Add(new Button { Tints = new Tints() });
    }

    private static Text Caption(string words) => new() { Value = words, FontSize = 28, Color = Color.White, Align = TextAlign.Center };

    private static Art Plate(Vector2 size, SKColor color, float radius)
    {
        // Centred on the origin: a size of 100 by 50 runs from (-50, -25) to (50, 25).
        var box = SKRect.Create(-size.X / 2, -size.Y / 2, size.X, size.Y);
        return new Art($"gallery plate {size} {color} {radius}", box, canvas =>
        {
            using var paint = new SKPaint { Color = color, IsAntialias = true };
            canvas.DrawRoundRect(box, radius, radius, paint);
        });
    }
}
