using Lexiglade.Device;

namespace Lexiglade.Play;

/// <summary>Steers and reads the services that have no face, the links, and the help desk.</summary>
internal static class ServiceCommands
{
    public static void Hosted(Script script, Words words)
    {
        var modes = script.Host.Outside.Mode<HostedCheck.Modes>();
        if (!words.Any)
        {
            script.Print([modes.Fails ? "fail" : modes.IsDown ? "down" : "ok"]);
            return;
        }

        (modes.IsDown, modes.Fails) = words.Word() switch
        {
            "down" => (true, false),
            "fail" => (false, true),
            "ok" => (false, false),
            _ => throw words.Misuse(),
        };
    }

    public static void Push(Script script, Words words)
    {
        var data = new Dictionary<string, string>();
        do
        {
            if (words.Word().Split('=', 2) is not [var key, var value])
                throw words.Misuse();

            data[key] = value;
        }
        while (words.Any);

        HostedPush.Deliver(new PushMessage("", "", data));
        script.Host.Step();
    }

    public static void Link(Script script, Words words)
    {
        var outside = script.Host.Outside;
        if (words.Any)
            outside.NextLaunchLink = words.Rest();
        else
            script.Print(outside.OpenedLinks);
    }

    public static void Help(Script script, Words words) =>
        script.Print([.. HelpDesk.LastData.Select(entry => $"{entry.Key}: {entry.Value}"), HelpDesk.LastReport]);
}
