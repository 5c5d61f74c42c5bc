using SkiaSharp;

namespace Lexiglade.Engine;

// Most of what the game has drawn is not on the screen. It is packed, and at rest the memory goes back to the system.
internal partial class Pictures
{
    private const double SecondsBetweenRounds = 3;

    /// <summary>A round with fewer frames was one of a still picture.</summary>
    private const int FramesAtRest = 60;

    /// <summary>So many freed pixels are given back even while the game is busy.</summary>
    private const int MostHoarded = 5_000_000;

    private readonly List<Picture> unseen = [];
    private double nextRound;
    private int lastRound;
    private long freed;
    private bool isPacking;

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

        int mostHoarded = Frame - lastRound < FramesAtRest ? 0 : MostHoarded;
        (nextRound, lastRound) = (Run.Clock.RealTime + SecondsBetweenRounds, Frame);
        if (unseen.Count > 0 || (freed > mostHoarded && Run.Current.Setup.OwnsProcess))
            Pack(Frame, mostHoarded).Forget();
    }

    private async Task Pack(int lastUse, int mostHoarded)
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

        bool givesBack = freed > mostHoarded && Run.Current.Setup.OwnsProcess;
        if (givesBack)
            freed = 0;

        await Workers.Run(() =>
        {
            images.ForEach(static image => image.Dispose());
            if (givesBack)
                NativeHeap.GiveBack(all: mostHoarded == 0);
        });
        isPacking = false;
    }
}
