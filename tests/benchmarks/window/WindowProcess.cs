using System.Diagnostics;

namespace Lexiglade.Benchmarks;

/// <summary>A program in a process of its own, started and waited for until its window shows the first picture.</summary>
internal sealed class WindowProcess : IDisposable
{
    public const string FirstPictureLine = "The window is open";

    private readonly Process process;

    private WindowProcess(string assembly, params string[] arguments)
    {
        var clock = Stopwatch.StartNew();
        process = Process.Start(new ProcessStartInfo("dotnet", [assembly, .. arguments]) { RedirectStandardOutput = true })!;
        while (!NextLine().StartsWith(FirstPictureLine, StringComparison.Ordinal))
            continue;

        MillisecondsToPicture = clock.Elapsed.TotalMilliseconds;
        process.StandardOutput.ReadToEndAsync();

        string NextLine() => process.StandardOutput.ReadLine() ?? throw new InvalidOperationException($"{assembly} opened no window.");
    }

    public static string GameFolder =>
        Path.GetFullPath($"../../Lexiglade/{new DirectoryInfo(AppContext.BaseDirectory).Name}", AppContext.BaseDirectory);

    public double MillisecondsToPicture { get; }

    /// <summary>The game as <c>dotnet run</c> starts it, from its own output folder, drawing on the CPU.</summary>
    public static WindowProcess Game(string store) => new(Path.Combine(GameFolder, "Lexiglade.dll"), "--store", store, "--graphics", "cpu");

    public static WindowProcess Bare() => new(typeof(BareWindow).Assembly.Location, BareWindow.Option);

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }
}
