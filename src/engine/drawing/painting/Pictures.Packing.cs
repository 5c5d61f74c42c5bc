using SkiaSharp;

namespace Lexiglade.Engine;

// Compresses the pictures that are not on the screen, and returns their memory to the system.
internal partial class Pictures
{
    private const double SecondsBetweenRounds = 3;

    /// <summary>If a round had fewer frames than this, the picture stood still.</summary>
    private const int FramesAtRest = 60;

    /// <summary>After this many freed pixels, their memory is returned to the system: at rest, and while the game is busy.</summary>
    private const int MostHoardedAtRest = 250_000, MostHoarded = 5_000_000;

    /// <summary>Fewer bytes of garbage are not collected, because that would stop the game for a frame or two.</summary>
    private const long MostGarbage = 4_000_000;

    /// <summary>
    /// The room for packed pictures, counted in pictures of the whole stage. All pages and popups fit in it. Texts of old levels are not
    /// needed again.
    /// </summary>
    private const int StagesPacked = 2;

    private readonly List<Picture> unseen = [];
    private double nextRound;
    private int lastRound;
    private long freed, allocatedBefore;
    private bool isPacking;

    private bool HasGarbage => GC.GetTotalAllocatedBytes() - allocatedBefore > MostGarbage;

    /// <summary>
    /// Packs the pictures that were not shown since the last round, so a popup that has just closed can still open at once. Called after
    /// each frame.
    /// </summary>
    private void PackUnseen()
    {
        if (isPacking || Run.Clock.RealTime < nextRound)
            return;

        unseen.Clear();
        foreach (var known in byName.Values)
        {
            foreach (var picture in known)
            {
                if (picture.MayBePacked && picture.LastUse < lastRound)
                    unseen.Add(picture);
            }
        }

        bool rests = Frame - lastRound < FramesAtRest;
        (nextRound, lastRound) = (Run.Clock.RealTime + SecondsBetweenRounds, Frame);
        if (unseen.Count > 0 || HasMemoryToSpare(rests))
            Pack(Frame, rests).Forget();
    }

    private bool HasMemoryToSpare(bool rests) =>
        Run.Current.Setup.OwnsProcess && (rests ? freed > MostHoardedAtRest || HasGarbage : freed > MostHoarded);

    private async Task Pack(int lastUse, bool rests)
    {
        isPacking = true;
        await Workers.Run(() => unseen.ForEach(static picture => picture.Pack()));

        // A picture that was shown again meanwhile stays. The others are freed on a worker, because that takes longer than a frame.
        List<SKImage> images = [];
        foreach (var picture in unseen.Where(picture => picture.LastUse <= lastUse))
        {
            int before = picture.Room;
            if (picture.Stow() is { } image)
                images.Add(image);

            area -= before - picture.Room;
            freed += before - picture.Room;
        }

        ForgetOldest();
        bool givesBack = HasMemoryToSpare(rests), collects = givesBack && rests && HasGarbage;
        if (givesBack)
            freed = 0;
        if (collects)
            allocatedBefore = GC.GetTotalAllocatedBytes();

        await Workers.Run(() =>
        {
            images.ForEach(static image => image.Dispose());
            if (collects)
            {
                // Skia keeps the shape of every letter in every size, though the texts are pictures by now.
                SKGraphics.PurgeAllCaches();
                GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            }

            if (givesBack)
                NativeHeap.GiveBack(all: rests);
        });
        isPacking = false;
    }

    private void ForgetOldest()
    {
        var packed = byName.Values.SelectMany(known => known).Where(picture => picture.IsStowed).OrderBy(picture => picture.LastUse).ToList();
        long room = packed.Sum(picture => (long)picture.Room), most = RoomOf(StagesPacked);
        if (room <= most)
            return;

        foreach (var picture in packed.TakeWhile(_ => room > most * 3 / 4))
        {
            room -= picture.Room;
            Remove(picture);
        }
    }
}
