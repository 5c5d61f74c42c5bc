using SkiaSharp;

namespace Lexiglade.Device;

/// <summary>Stands in for the phone's camera and photo album. The album is the system's file dialog.</summary>
public static class Photos
{
    private sealed class State
    {
        public string? Taken;
    }

    /// <summary>The photo that the player takes, as a file. If null, as on a desktop, the player cancels.</summary>
    public static string? Taken { get => Run.State<State>().Taken; set => Run.State<State>().Taken = value; }

    /// <summary>Copies the photo to the data folder, scaled down to the given size, and passes its path to the listener.</summary>
    public static void Take(int width, int height, string fileName, INativeListener listener) =>
        Copy(Task.FromResult(Taken), width, height, fileName, listener.takePhotoSucceeded, listener.takePhotoCanceled).Forget();

    /// <inheritdoc cref="Take"/>
    /// <remarks>If the width or the height is 0, the copy keeps the picture's size.</remarks>
    public static void Select(int width, int height, string fileName, INativeListener listener) =>
        Copy(Run.Outside.PickPicture(), width, height, fileName, listener.selectAlbumSucceeded, listener.selectAlbumCanceled).Forget();

    private static async Task Copy(
        Task<string?> picked, int width, int height, string fileName, Action<string> succeeded, Action canceled)
    {
        string copy = Path.Combine(Run.DataFolder, fileName);
        bool isCopied = await picked is { } file && await Workers.Run(() => TryCopy(file, copy, width, height));
        Answer.Later(isCopied ? () => succeeded(copy) : canceled);
    }

    private static bool TryCopy(string file, string copy, int width, int height)
    {
        try
        {
            using var picture = SKImage.FromEncodedData(file) ?? throw new InvalidDataException("It is no picture.");
            float scale = width > 0 && height > 0 ? Math.Min(1, Math.Min((float)width / picture.Width, (float)height / picture.Height)) : 1;
            using var scaled = new SKBitmap((int)Math.Ceiling(picture.Width * scale), (int)Math.Ceiling(picture.Height * scale));
            using (var canvas = new SKCanvas(scaled))
                canvas.DrawImage(picture, scaled.Info.Rect, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));

            using var png = scaled.Encode(SKEncodedImageFormat.Png, quality: 100);
            File.WriteAllBytes(copy, png.AsSpan());
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warning($"The picture {file} could not be copied: {error.Message}");
            return false;
        }
    }
}
