using System.Collections.Concurrent;
using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>Keeps a run's pictures by name and scale, and throws away the longest unused when there are too many.</summary>
internal sealed partial class Pictures : IDisposable
{
    /// <summary>Scales are rounded to this step: over the whole stage that is a small part of a pixel.</summary>
    private const float ScaleStep = 1 / 8192f;

    private const float LongestSide = 8000, LargestArea = 4096 * 4096;

    /// <summary>A picture with more pixels takes too long for a frame. While another can be stretched, a worker draws it.</summary>
    private const int LargeArea = 150_000;

    /// <summary>How many small pictures a frame may make only to be sharper, and how many pixels.</summary>
    private const int SharperPerFrame = 24, SharperAreaPerFrame = 200_000;

    /// <summary>The room for pictures, counted in pictures of the whole stage.</summary>
    private const int StagesKept = 24;

    private readonly Dictionary<object, List<Picture>> byName = [];
    private readonly List<Picture> due = [];
    private readonly List<Picture> fleeting = [];
    private long area;
    private int dueArea;

    /// <summary>How many pixels make one layout unit. Null in a run without a window.</summary>
    public float? WindowScale { get; set; }

    /// <summary>The scale for art whose object is not scaled.</summary>
    public float PixelsPerUnit => WindowScale ?? 1;

    public int Frame { get; private set; }
    public int Count { get; private set; }

    /// <summary>How many pictures were made in all.</summary>
    public int Made { get; private set; }

    public static bool Fits(Picture picture, Vector2 scale) =>
        Math.Abs(picture.Scale.X - scale.X) <= ScaleStep && Math.Abs(picture.Scale.Y - scale.Y) <= ScaleStep;

    /// <summary>Returns the scale, or a smaller one if the picture would be too large, or if the art needs less sharpness.</summary>
    public static Vector2 Possible(Art art, Vector2 scale)
    {
        var size = new Vector2(art.Reach.Width, art.Reach.Height) * scale;
        return scale * Math.Min(art.Sharpness, Math.Min(LongestSide / Math.Max(size.X, size.Y), MathF.Sqrt(LargestArea / (size.X * size.Y))));
    }

    /// <summary>Returns the picture for exactly this scale. Its pixels are ready when the frame is painted.</summary>
    /// <param name="isFleeting">True for a look that changes in every frame. Its picture is thrown away as soon as it is not shown.</param>
    public Picture Get(Art art, Vector2 scale, bool isFleeting = false)
    {
        if (Find(art, scale) is not { } picture)
        {
            picture = Add(art, scale);
            if (isFleeting)
                fleeting.Add(picture);
        }

        return Need(picture);
    }

    /// <summary>Returns the quick draft of a scene whose picture is not ready.</summary>
    public Picture GetDraft(Art art) => Need(
        byName.GetValueOrDefault(art.Name)?.Find(static picture => picture.IsDraft)
        ?? Add(art, Possible(art, Vector2.One), isDraft: true));

    /// <summary>
    /// Returns the picture for this scale if that does not hold up the frame. Otherwise returns null, and the caller must try again in the
    /// next frame.
    /// </summary>
    public Picture? GetSharper(Art art, Vector2 scale)
    {
        var known = Find(art, scale);
        if (known != null)
            return known.IsReady || due.Contains(known) ? known : null;

        if (art.Opaque || art.Reach.Width * scale.X * art.Reach.Height * scale.Y > LargeArea)
        {
            // Only one is drawn at a time. Otherwise, while the player resizes the window, a scene would be drawn for every size.
            if (byName.GetValueOrDefault(art.Name)?.TrueForAll(static picture => picture.IsReady || picture.IsDraft) ?? true)
                RenderAhead(Add(art, scale)).Forget();

            return null;
        }

        Run.WakeIn(0);
        return due.Count < SharperPerFrame && dueArea < SharperAreaPerFrame ? Get(art, scale) : null;
    }

    /// <summary>Returns whether there is a picture for exactly this scale. A worker may still be drawing it.</summary>
    public bool Has(Art art, Vector2 scale) => Find(art, scale) != null;

    /// <summary>Returns the finished picture of this art that looks best when it is stretched to this scale.</summary>
    public Picture? Nearest(Art art, Vector2 scale)
    {
        if (!byName.TryGetValue(art.Name, out var known))
            return null;

        Picture? best = null;
        foreach (var picture in known)
        {
            if (picture.IsReady && (best == null || Distance(picture) < Distance(best)))
                best = picture;
        }

        return best;

        // Shrinking looks better than enlarging, and a picture that is too blurred would have to be drawn again.
        float Distance(Picture picture) => picture.IsDraft
            ? float.MaxValue
            : Vector2.Distance(picture.Scale, scale)
                * (PictureHolder.IsTooSoft(picture, scale) ? 64 : picture.Scale.X + ScaleStep >= scale.X ? 1 : 8);
    }

    /// <summary>Marks the picture as shown in this frame. Its pixels will be ready when the frame is painted.</summary>
    public Picture Need(Picture picture)
    {
        if (picture.IsStowed)
        {
            due.Add(picture);
            area -= picture.Room;
            picture.IsStowed = false;
            area += picture.Room;
        }
        else if (!picture.IsReady && !due.Contains(picture))
        {
            due.Add(picture);
            dueArea += picture.Area;
        }

        picture.LastUse = Frame;
        return picture;
    }

    public Task Prepare(Art art, float scale)
    {
        // A headless run that shows no picture would only wait for this.
        if (WindowScale == null)
            return Task.CompletedTask;

        var wanted = Possible(art, new Vector2(scale * PixelsPerUnit));
        var picture = Find(art, wanted) ?? Add(art, wanted);
        picture.LastUse = Frame;
        return picture.IsReady ? Task.CompletedTask : RenderAhead(picture);
    }

    public Picture Keep(Picture picture)
    {
        if (!byName.TryGetValue(picture.Name, out var known))
            byName[picture.Name] = known = [];

        known.Add(picture);
        if (picture.IsDraft)
            fleeting.Add(picture);

        (picture.LastUse, area, Count, Made) = (Frame, area + picture.Room, Count + 1, Made + 1);
        return picture;
    }

    /// <summary>Draws the pictures that this frame needs, on several threads at once.</summary>
    public void RenderDue()
    {
        if (due.Count == 1)
            due[0].Render();
        else if (due.Count > 1)
            Parallel.ForEach(Partitioner.Create(due, loadBalance: true), static picture => picture.Render());

        due.Clear();
        dueArea = 0;
    }

    /// <summary>Throws away pictures that are no longer needed. Called after each frame that was painted.</summary>
    public void EndFrame()
    {
        for (int i = fleeting.Count - 1; i >= 0; i--)
        {
            if (fleeting[i].LastUse == Frame)
                continue;

            Remove(fleeting[i]);
            fleeting.RemoveAt(i);
        }

        long room = RoomOf(StagesKept);
        if (area > room)
            ShrinkTo(room * 3 / 4);

        PackUnseen();
        Frame++;
    }

    public void Dispose()
    {
        // Pictures that a worker is still drawing are left to the garbage collector, so that the end of a run need not wait.
        foreach (var picture in byName.Values.SelectMany(known => known).Where(picture => picture.IsReady))
            picture.Dispose();
    }

    private static Task RenderAhead(Picture picture) => Workers.Run(() =>
    {
        picture.Render();
        Run.Post(static () => Run.WakeIn(0));
    });

    /// <summary>Returns the pixels in this many pictures of the whole stage. In a very sharp window, fewer pictures are kept.</summary>
    private long RoomOf(int stages)
    {
        float scale = Math.Max(1, PixelsPerUnit);
        return (long)(stages * View.ScreenSize.X * View.ScreenSize.Y * scale * Math.Min(scale, 1.25f));
    }

    private Picture? Find(Art art, Vector2 scale)
    {
        if (!byName.TryGetValue(art.Name, out var known))
            return null;

        foreach (var picture in known)
        {
            if (Fits(picture, scale) && !picture.IsDraft)
                return picture;
        }

        return null;
    }

    private Picture Add(Art art, Vector2 scale, bool isDraft = false)
    {
        var rounded = Vector2.Max(Vector2.Round(scale / ScaleStep), Vector2.One) * ScaleStep;
        return Keep(new Picture(art, rounded) { IsDraft = isDraft });
    }

    private void ShrinkTo(long room)
    {
        var unused = byName.Values.SelectMany(known => known).Where(picture => picture.IsReady && picture.LastUse < Frame);
        foreach (var picture in unused.OrderBy(picture => picture.LastUse).ToArray().TakeWhile(_ => area > room))
            Remove(picture);
    }

    private void Remove(Picture picture)
    {
        if (picture.IsGone)
            return;

        var known = byName[picture.Name];
        known.Remove(picture);
        if (known.Count == 0)
            byName.Remove(picture.Name);

        (area, freed, Count) = (area - picture.Room, freed + picture.Room, Count - 1);
        picture.Dispose();
    }
}
