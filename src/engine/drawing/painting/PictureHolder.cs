using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>Holds the picture of one piece of art from frame to frame, and decides when it needs another.</summary>
/// <remarks>While art grows or shrinks, its picture is stretched. At rest it gets one of exactly its size, on whole pixels.</remarks>
internal sealed class PictureHolder
{
    /// <summary>A picture that is enlarged by more than this looks blurred even in motion.</summary>
    private const float MostEnlarged = 1.3f;

    private Picture? picture;
    private object? name;
    private int namedIn = int.MinValue, shownIn = int.MinValue;
    private Matrix3x2 place, placeBefore;
    private bool isNew;

    public void Show(Easel easel, Mark mark, Art art, in Matrix3x2 artToPixels, Color tint)
    {
        var scale = ScaleOf(artToPixels);
        if (!float.IsNormal(artToPixels.GetDeterminant()) || !easel.Shows(PixelBox.Around(art.Reach.ToRect(), artToPixels, 1)))
            return;

        var wanted = Pictures.Possible(art, scale);
        var shown = easel.IsSnapshot ? easel.Pictures.Get(art, wanted) : Hold(easel.Pictures, art, artToPixels, wanted);
        bool rests = easel.IsSnapshot || isNew || place.Translation == placeBefore.Translation || shown.IsOpaque;
        easel.Put(mark, easel.Pictures.Need(shown).ItemAt(artToPixels, tint, whole: rests && PixelBox.IsUpright(artToPixels) && Pictures.Fits(shown, scale)));
    }

    private static Vector2 ScaleOf(in Matrix3x2 m) => new(new Vector2(m.M11, m.M12).Length(), new Vector2(m.M21, m.M22).Length());

    /// <summary>Returns the scale for art in motion: the window's own, in which most tweens end, doubled until it suffices.</summary>
    private static Vector2 Roomy(Pictures pictures, Art art, Vector2 wanted)
    {
        float doublings = MathF.Ceiling(MathF.Log2(Math.Max(wanted.X, wanted.Y) / MostEnlarged / pictures.PixelsPerUnit));
        return Pictures.Possible(art, new Vector2(pictures.PixelsPerUnit * float.Exp2(Math.Max(0, doublings))));
    }

    private Picture Hold(Pictures pictures, Art art, in Matrix3x2 artToPixels, Vector2 wanted)
    {
        // A stencil calls this method several times in one frame, so remember the last place only once.
        if (shownIn != pictures.Frame)
            (isNew, shownIn, placeBefore, place) = (shownIn != pictures.Frame - 1, pictures.Frame, place, artToPixels);

        var scale = ScaleOf(place);
        bool steady = !isNew && Vector2.Distance(scale, ScaleOf(placeBefore)) <= 1e-6f * scale.Length();
        bool isRenamed = !art.Name.Equals(name);
        if (picture is not { IsGone: false } || isRenamed || isNew)
        {
            bool isFleeting = isRenamed && namedIn == pictures.Frame - 1;
            (name, namedIn) = (art.Name, pictures.Frame);
            picture = pictures.Nearest(art, wanted);

            // A scene may look blurred for a moment, but must not appear late.
            if (art.Opaque)
                picture ??= pictures.GetDraft(art);
            else if (picture == null || IsTooSoft(picture, wanted))
                picture = pictures.Get(art, steady || pictures.Has(art, wanted) ? wanted : Roomy(pictures, art, wanted), isFleeting);
        }

        if (Pictures.Fits(picture, wanted) && !picture.IsDraft)
            return picture;

        if (steady)
            return picture = pictures.GetSharper(art, wanted) ?? picture;

        // Only the next frame can tell whether the art has come to rest.
        Run.WakeIn(0);

        // The draft is painted once before workers begin with the final picture, which keeps the cores busy.
        if (picture.IsDraft ? !isNew : IsTooSoft(picture, wanted))
            picture = pictures.GetSharper(art, Roomy(pictures, art, wanted)) ?? picture;

        return picture;
    }

    public static bool IsTooSoft(Picture picture, Vector2 wanted) => Vector2.GreaterThanAny(wanted, picture.Scale * MostEnlarged);
}
