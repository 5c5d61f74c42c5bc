using Lexiglade;
using Lexiglade.Device;
using Lexiglade.Gallery;
using Lexiglade.Shell;
using Q7RPlatform.Core;

const string Usage =
    "usage: Lexiglade [--store DIR] [--server URL] [--graphics cpu|opengl] [--gallery [PAGE]] [--tester] [--verbose] [LINK]";

App app = new LexigladeApp();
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
            // Used up here, or it would be taken for the launch link.
            i++;
            break;
        case ("--graphics", "cpu" or "opengl"):
            options = options with { Graphics = args[++i] == "cpu" ? GraphicsPath.Cpu : GraphicsPath.OpenGl };
            break;
        case ("--gallery", _) when GalleryPages.Complaint(value) is { } complaint:
            return Refuse($"Lexiglade: {complaint}");
        case ("--gallery", _):
            app = new GalleryApp(value);
            break;
        case ("--verbose", _):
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
    Console.Error.WriteLine($"Warning: {server} is not encrypted. Others on this network can read what is sent, passwords too.");

// No "await using": behind an exception it would wait for a frame that never comes, and leave a frozen window and no report.
var home = new HomeServer();
int exitCode = WindowHost.Play(app, options with { Server = server == ServerAddress.Home ? home.Door : new OwnServer(server) });
await home.DisposeAsync();
return exitCode;

static int Refuse(string why)
{
    Console.Error.WriteLine(why);
    return 2;
}
