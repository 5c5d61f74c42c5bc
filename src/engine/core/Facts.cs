namespace Lexiglade.Engine;

/// <summary>What is known of the program and of the device that it runs on.</summary>
public sealed record Facts
{
    public string ProductName { get; init; } = "Lexiglade";
    public string Version { get; init; } = "1.0.0";
    public string OperatingSystem { get; init; } = "Headless";
    public string DeviceModel { get; init; } = "Headless";

    /// <summary>Language and region of the player, as in "en-US"; the region can be missing.</summary>
    public string Locale { get; init; } = "en-US";

    /// <summary>Where Linux keeps its fonts. Skia finds those of Windows and macOS by itself.</summary>
    public string FontFolder { get; init; } = "/usr/share/fonts";

    public int MemoryMegabytes { get; init; } = 4096;
    public float DotsPerInch { get; init; } = 160;
}
