using Lexiglade.Device;

namespace Lexiglade.Play;

/// <summary>Prints the device's reminders, and sets the clock by which they fall due.</summary>
internal static class ReminderCommands
{
    public static void Now(Script script, Words words)
    {
        script.Host.Time.Set(Words.ToTime(words.Word()));
        if (script.Host.IsRunning)
            Appointment.KeepAll();
    }

    public static void List(Script script, Words words) => script.Print(
    [
        .. Reminders.Waiting.Select(each => FormattableString.Invariant($"waiting {each.Date:yyyy-MM-ddTHH:mm} {each.Title}: {each.Text}")),
        .. script.Host.Outside.Notifications.Select(each => $"shown {each.Title}: {each.Text}"),
    ]);
}
