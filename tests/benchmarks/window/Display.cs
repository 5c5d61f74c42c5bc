using System.Diagnostics;
using static SDL.SDL3;

namespace Lexiglade.Benchmarks;

/// <summary>The display for measurements in a window: the desktop's, or a virtual one on a Linux machine that has none.</summary>
internal static class Display
{
    private const string VirtualServer = "/usr/bin/Xvfb";

    private static bool IsThere => !OperatingSystem.IsLinux() || IsSet("DISPLAY") || IsSet("WAYLAND_DISPLAY");

    public static void Use(Table table, Action measure)
    {
        if (IsThere)
            measure();
        else if (File.Exists(VirtualServer))
            UseVirtual(measure);
        else
            table.Skipped("there is no display, and no Xvfb to make one");
    }

    private static bool IsSet(string variable) => Environment.GetEnvironmentVariable(variable) is { Length: > 0 };

    private static void UseVirtual(Action measure)
    {
        // On a display of this height the game opens a window of 720 x 1280, as the bare program does.
        var start = new ProcessStartInfo(VirtualServer, "-displayfd 1 -screen 0 1600x1510x24 -nolisten tcp -noreset");
        (start.RedirectStandardOutput, start.RedirectStandardError) = (true, true);
        using var server = Process.Start(start)!;
        try
        {
            Name($":{server.StandardOutput.ReadLine()}");
            measure();
        }
        finally
        {
            Name("");
            server.Kill();
        }
    }

    // Child processes get the runtime's copy of the environment, native libraries read their own.
    private static void Name(string display)
    {
        Environment.SetEnvironmentVariable("DISPLAY", display);
        SDL_setenv_unsafe("DISPLAY", display, overwrite: 1);
    }
}
