using System.Globalization;

namespace Lexiglade.Engine;

/// <summary>Where the window lies on the desktop, in the window system's units with y downwards.</summary>
/// <remarks>Stored in a file of its own, so that the window need not wait for the preference store to open.</remarks>
internal readonly record struct WindowPlace(int X, int Y, int Width, int Height)
{
    public const int LeastWidth = 225, LeastHeight = 400;

    private const string FileName = "window.txt";
    private const float ShareOfDisplay = .85f, StageAspect = 9 / 16f;

    /// <summary>Room for the title bar, which lies above the window's own place.</summary>
    private const int TitleBar = 20;

    /// <summary>
    /// Returns the remembered place, moved onto the display that shows most of it. If none does, returns a place in the middle of the first
    /// display.
    /// </summary>
    public static WindowPlace Choose(WindowPlace? remembered, IReadOnlyList<WindowPlace> displays)
    {
        if (remembered is not { } place)
            return ComfortableOn(displays[0]);

        var display = displays.MaxBy(place.Overlap);
        return place.Overlap(display) > 0 ? place.KeptOn(display) : ComfortableOn(displays[0]);
    }

    /// <summary>Returns null if there is no file, or if it is damaged.</summary>
    public static WindowPlace? Read(string folder)
    {
        try
        {
            string file = Path.Combine(folder, FileName);
            return File.Exists(file) ? Parse(File.ReadAllText(file)) : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public void Write(string folder)
    {
        try
        {
            File.WriteAllText(Path.Combine(folder, FileName), string.Create(CultureInfo.InvariantCulture, $"{X} {Y} {Width} {Height}\n"));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The window's place cannot be saved: {error.Message}");
        }
    }

    private static WindowPlace? Parse(string text)
    {
        string[] words = text.Split(' ');
        short[] numbers = new short[4];
        for (int i = 0; i < numbers.Length; i++)
        {
            if (i >= words.Length || !short.TryParse(words[i], CultureInfo.InvariantCulture, out numbers[i]))
                return null;
        }

        return new WindowPlace(numbers[0], numbers[1], Math.Max((int)numbers[2], LeastWidth), Math.Max((int)numbers[3], LeastHeight));
    }

    private static WindowPlace ComfortableOn(WindowPlace display)
    {
        int height = (int)(Math.Min(display.Height, display.Width / StageAspect) * ShareOfDisplay) / 16 * 16;
        int width = (int)(height * StageAspect);
        return new WindowPlace(display.X + (display.Width - width) / 2, display.Y + (display.Height - height) / 2, width, height);
    }

    private long Overlap(WindowPlace other) =>
        (long)Math.Max(0, Math.Min(X + Width, other.X + other.Width) - Math.Max(X, other.X))
        * Math.Max(0, Math.Min(Y + Height, other.Y + other.Height) - Math.Max(Y, other.Y));

    private WindowPlace KeptOn(WindowPlace display)
    {
        int width = Math.Min(Width, display.Width), height = Math.Min(Height, display.Height - TitleBar);
        return new WindowPlace(
            Math.Clamp(X, display.X, display.X + display.Width - width),
            Math.Clamp(Y, display.Y + TitleBar, display.Y + display.Height - height),
            width,
            height);
    }
}
