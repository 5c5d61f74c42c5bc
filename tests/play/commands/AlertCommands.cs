/*
 * Prints the topmost alert if the command has no words; otherwise presses the button that they
 * name and steps the host, or fails if there is no alert or no such button.
 */
using Lexiglade.Device;

namespace Lexiglade.Play;

/// <summary>Reads and answers the device's alert.</summary>
internal static class AlertCommands
{
    public static void Alert(Script script, Words words)
    {
        // Rest takes the whole line, so a button name with spaces needs no quotes.
        if (words.Any)
            Press(script, words.Rest());
        else
            script.Print(Alerts.Top is { } alert ? Describe(alert) : ["no alert"]);
    }

    private static IEnumerable<string> Describe(Alert alert) =>
    [
        alert.Title,
        alert.Message,
        .. alert.Links.Select(link => $"link: {link.Text} ({link.Address})"),
        .. alert.Buttons.Select(button => $"button: {button}"),
    ];

    private static void Press(Script script, string wanted)
    {
        var alert = Alerts.Top ?? throw new ScriptError("no alert is open");

        // The panel writes "ok" as "OK", and a script may say either.
        string button = alert.Buttons.FirstOrDefault(each => each.Equals(wanted, StringComparison.OrdinalIgnoreCase))
            ?? throw new ScriptError($"the alert has no button '{wanted}', only: {string.Join(", ", alert.Buttons)}");
        // Passes on the alert's own spelling: a script's 'ok' that matched 'OK' is pressed as
        // 'OK'.
        Alerts.Press(button);
        script.Host.Step();
    }
}
