using SkiaSharp;

namespace Lexiglade.Engine;

// Most of what the game has drawn is not on the screen. It is packed, and at rest the memory goes back to the system.
internal partial class Pictures
{
    private const double SecondsBetweenRounds = 3;

    /// <summary>A round with fewer frames was one of a still picture.</summary>
    private const int FramesAtRest = 60;

    /// <summary>So many freed pixels are given back, at rest and even while the game is busy.</summary>
    private const int MostHoardedAtRest = 250_000, MostHoarded = 5_000_000;

    /// <summary>To collect fewer bytes of dropped objects is not worth the frame or two for which that stops the game.</summary>
    private const long MostGarbage = 4_000_000;

    /// <summary>The room for packed pictures, in which all pages and popups fit: texts of levels long past are not shown again.</summary>
    private const int StagesPacked = 2;

    private readonly List<Picture> unseen = [];
    private double nextRound;
    private int lastRound;
    private long freed, allocatedBefore;
    private bool isPacking;

    private bool HasGarbage => GC.GetTotalAllocatedBytes() - allocatedBefore > MostGarbage;

    /// <summary>After a frame: packs what was not shown since the round before, so that a popup just closed is still at hand.</summary>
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

        // One that was wanted again meanwhile stays. Freeing takes longer than a frame has.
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
                // It keeps the shape of every letter in every size, though the texts are pictures by now.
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
