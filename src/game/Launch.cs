using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Lexiglade;

/// <summary>Starts a program in its window. The game and the gallery take the same options.</summary>
internal static class Launch
{
    private const string Usage =
        "usage: Lexiglade [--store DIR] [--server URL] [--graphics cpu|opengl] [--tester] [--verbose] [LINK]";

    /// <summary>Returns the process's exit code once the window is closed.</summary>
    public static async Task<int> Play(App app, string[] args)
    {
        var options = new WindowOptions("Lexiglade") { Icon = "icon_app", Arguments = args };
        for (int i = 0; i < args.Length; i++)
        {
            string? value = i + 1 < args.Length && !args[i + 1].StartsWith('-') ? args[i + 1] : null;
            switch (args[i], value)
            {
                case ("--store", { Length: > 0 }):
                    options = options with { DataFolder = Path.GetFullPath(args[++i]) };
                    break;
                case (ServerAddress.Option, not null) when ServerAddress.Complaint(value) is { } complaint:
                    return Refuse($"Lexiglade: {complaint}");
                case (ServerAddress.Option, not null):
                    // Skip the address, which would otherwise be taken for the launch link.
                    i++;
                    break;
                case ("--graphics", "cpu" or "opengl"):
                    options = options with { Graphics = args[++i] == "cpu" ? GraphicsPath.Cpu : GraphicsPath.OpenGl };
                    break;
                case (Profile.VerboseOption, _):
                    options = options with { IsVerbose = true };
                    break;
                case (Profile.TesterOption, _):
                    break;
                case (['-', ..], _):
                    return Refuse(Usage);
                case (var word, _) when word.Contains("://", StringComparison.Ordinal):
                    options = options with { LaunchLink = word };
                    break;
            }
        }

        string server = ServerAddress.In(args);
        if (ServerAddress.Exposes(server))
            Log.Warning($"{server} is not encrypted. Others on this network can read what is sent, passwords too.");

        // No "await using": after an exception, it would wait for a frame that never comes. The window would freeze without a report.
        var home = new HomeServer();
        options = options with { Server = server == ServerAddress.Home ? home.Connection : new OwnServer(server) };
        int exitCode = WindowHost.Play(app, options);
        await home.DisposeAsync();
        return exitCode;
    }

    private static int Refuse(string why)
    {
        Console.Error.WriteLine(why);
        return 2;
    }
}
