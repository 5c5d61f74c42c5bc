namespace Lexiglade.Device;

/// <summary>The size of a display in pixels, and its pixels per inch.</summary>
public sealed record DisplayMetrics(int WidthPixels, int HeightPixels, float Xdpi, float Ydpi);

/// <summary>The phone that the desktop build pretends to be. A test can change these values before the game loads.</summary>
public static class Phone
{
    public const string BundleIdentifier = "com.corvella.lexiglade";
    public const string CompanyName = "Corvella";

    /// <summary>With this density, the stage has the size of a small phone's screen, however large the window is.</summary>
    private const float DotsPerInch = 320;

    private sealed class State
    {
        public RuntimePlatform Platform = RuntimePlatform.Android;
        public int ApiLevel = 34;
        public Version SystemVersion = new(17, 0);
        public string? Country;
        public DisplayMetrics? Display;
        public int MediaVolume = 15;
        public bool PlugInStarts = true;
        public string GraphicsDeviceName = "Desktop";
        public IMemoryListener? MemoryListener;
    }

    public static RuntimePlatform Platform { get => Own.Platform; set => Own.Platform = value; }
    public static int ApiLevel { get => Own.ApiLevel; set => Own.ApiLevel = value; }
    public static Version SystemVersion { get => Own.SystemVersion; set => Own.SystemVersion = value; }
    public static int MediaVolume { get => Own.MediaVolume; set => Own.MediaVolume = value; }
    public static string GraphicsDeviceName { get => Own.GraphicsDeviceName; set => Own.GraphicsDeviceName = value; }
    public static bool PlugInStarts { get => Own.PlugInStarts; set => Own.PlugInStarts = value; }

    /// <summary>The listener for memory warnings. A desktop sends none, so only a test calls it.</summary>
    public static IMemoryListener? MemoryListener { get => Own.MemoryListener; set => Own.MemoryListener = value; }

    /// <summary>Two capital letters. Taken from the system's locale unless a test sets them, and empty if that has no country.</summary>
    public static string Country
    {
        get => Own.Country ?? LocaleParts.Skip(1).FirstOrDefault(part => part.Length == 2, "").ToUpperInvariant();
        set => Own.Country = value;
    }

    public static string Language => LocaleParts.FirstOrDefault("en");

    public static DisplayMetrics Display
    {
        get => Own.Display ?? new DisplayMetrics((int)View.ScreenSize.X, (int)View.ScreenSize.Y, DotsPerInch, DotsPerInch);
        set => Own.Display = value;
    }

    /// <summary>The number by which a store orders builds. For version 1.2.3 it is 10203.</summary>
    public static int BuildCode => Version.TryParse(Run.Outside.Facts.Version, out var version)
        ? version.Major * 10_000 + version.Minor * 100 + Math.Max(0, version.Build)
        : 0;

    public static long UsedMegabytes => Environment.WorkingSet / (1024 * 1024);

    // A desktop has none of these.
    public static int CameraCount => 0;
    public static string WebViewVersion => "Unknown";
    public static IReadOnlyCollection<string> Features => [];

    private static State Own => Run.State<State>();
    private static string[] LocaleParts => Run.Outside.Facts.Locale.Split(['-', '_', '.'], StringSplitOptions.RemoveEmptyEntries);
}
