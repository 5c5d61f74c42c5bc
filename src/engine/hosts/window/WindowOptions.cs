namespace Lexiglade.Engine;

/// <summary>How the window is drawn. <c>Best</c> is OpenGL if there is a graphics card, and otherwise the CPU.</summary>
public enum GraphicsPath { Best, Cpu, OpenGl }

/// <summary>What a program chooses about its window and its run.</summary>
/// <param name="Title">Also the name of the program's folder among the user's data.</param>
public sealed record WindowOptions(string Title)
{
    /// <summary>The name of the art that the window system shows for the program.</summary>
    public string? Icon { get; init; }

    public string DataFolder { get; init; } = Path.Combine(UserData, Title);
    public GraphicsPath Graphics { get; init; }
    public IReadOnlyList<string> Arguments { get; init; } = [];
    public string? LaunchLink { get; init; }
    public OwnServer? Server { get; init; }

    /// <summary>Whether the terminal shows the whole log, and not only notices, warnings and errors.</summary>
    public bool IsVerbose { get; init; }

    /// <summary>XDG's data home on Linux, AppData\Local on Windows, Application Support on macOS.</summary>
    private static string UserData =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
}
