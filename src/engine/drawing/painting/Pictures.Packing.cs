using SkiaSharp;

namespace Lexiglade.Engine;

// Most of what the game has drawn is not on the screen. It is packed, and the memory goes back to the system.
internal partial class Pictures
{
    private const double SecondsBetweenRounds = 3;

    private readonly List<Picture> unseen = [];
    private double nextRound;
    private int lastRound;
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

        (nextRound, lastRound) = (Run.Clock.RealTime + SecondsBetweenRounds, Frame);
        if (unseen.Count > 0)
            Pack(lastUse: Frame).Forget();
    }

    private async Task Pack(int lastUse)
    {
        isPacking = true;
        await Workers.Run(() => unseen.ForEach(static picture => picture.Pack()));

        // One that was wanted again meanwhile stays. Freeing takes longer than a frame has.
        List<SKImage> images = [];
        foreach (var picture in unseen.Where(picture => picture.LastUse <= lastUse))
        {
            area -= picture.Room;
            if (picture.Stow() is { } image)
                images.Add(image);

            area += picture.Room;
        }

        await Workers.Run(() =>
        {
            images.ForEach(static image => image.Dispose());
            NativeHeap.GiveBack();
        });
        isPacking = false;
    }
}
