/*
 * Drives services around the game by mode objects that the host's outside world holds, or by
 * direct calls to the game's static receivers for pushes and memory. Hosted, Install and Link
 * print the present state when no words follow, and change it otherwise. Install data and pushes
 * share one reader of key=value words.
 */
using Lexiglade.Device;

namespace Lexiglade.Play;

/// <summary>Controls and prints the services that have no screen, the links, and the help desk.</summary>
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

    public static void Install(Script script, Words words)
    {
        var modes = script.Host.Outside.Mode<Attribution.Modes>();
        if (!words.Any)
        {
            script.Print(modes.Install?.Select(entry => $"{entry.Key}={entry.Value}") ?? ["ok"]);
            return;
        }

        string first = words.Word();
        // The word "ok" sets null, which prints as "ok" again. Another first word must already be
        // a pair, so it is handed on instead of being lost.
        modes.Install = first == "ok" ? null : Pairs(first, words);
    }

    public static void Push(Script script, Words words)
    {
        HostedPush.Deliver(new PushMessage("", "", Pairs(words.Word(), words)));
        // Runs a frame after the delivery, before the script's next command.
        script.Host.Step();
    }

    public static void Memory(Script script, Words words)
    {
        string word = words.Word();
        if (word == "warning")
            MemoryWarnings.Instance.TellLow();
        else if (Enum.TryParse(word, ignoreCase: true, out MemoryUsage usage))
            MemoryWarnings.Instance.TellUsage(usage);
        else
            throw words.Misuse();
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

    private static Dictionary<string, string> Pairs(string first, Words rest)
    {
        var pairs = new Dictionary<string, string>();
        for (string? word = first; word != null; word = rest.Any ? rest.Word() : null)
        {
            // The split stops at the first "=", so "a=b=c" gives the key "a" and the value "b=c",
            // and "a=" gives an empty value. A word without "=" is a misuse.
            if (word.Split('=', 2) is not [var key, var value])
                throw rest.Misuse();

            // A repeated key keeps its last value, where Add would throw.
            pairs[key] = value;
        }

        return pairs;
    }
}
