namespace Lexiglade.Device;

/// <summary>Stands in for a phone's local notifications. They are only shown while the game runs in the background.</summary>
public static class Reminders
{
    private const string Service = "reminders";

    /// <param name="Date">In local time.</param>
    public sealed record Reminder(int Index, string Title, string Text, DateTime Date);

    private sealed class Settings
    {
        public Func<bool> AreWanted = () => true;
    }

    private sealed class State
    {
        public readonly List<Reminder> Waiting = DeviceFile.Read<List<Reminder>>(Service, IsSound);
        public readonly Appointment Next = new(FallDue);

        // Drops the reminders that are already due. They came due while the player was in the game, or while it was closed.
        public State()
        {
            Waiting.RemoveAll(IsDue);
            Plan();
        }

        public void Plan()
        {
            Waiting.Sort((a, b) => (a.Date, a.Index).CompareTo((b.Date, b.Index)));
            Next.At = Waiting.FirstOrDefault()?.Date;
        }
    }

    /// <summary>The reminders that are not due yet, the earliest first.</summary>
    public static IReadOnlyList<Reminder> Waiting => Own.Waiting;

    private static State Own => Run.State<State>();

    /// <param name="areWanted">Returns whether the player wants reminders. Called when one is due.</param>
    public static void Install(Func<bool> areWanted)
    {
        Run.State<Settings>().AreWanted = areWanted;
        SceneObject.Create(nameof(Reminders)).Add<Watch>().Owner.KeepAcrossScenes();
    }

    /// <summary>Adds a reminder, in place of one with this index. Returns false if it could not be stored for later runs.</summary>
    public static bool Add(int index, string title, string text, DateTime date)
    {
        Own.Waiting.RemoveAll(each => each.Index == index);
        Own.Waiting.Add(new Reminder(index, title, text, DateTime.SpecifyKind(date, DateTimeKind.Unspecified)));
        return Keep();
    }

    /// <summary>Removes a reminder. Returns false if there is none with this index, or if the change could not be stored.</summary>
    public static bool Remove(int index) => Own.Waiting.RemoveAll(each => each.Index == index) > 0 && Keep();

    private static bool IsSound(List<Reminder> read) => read.TrueForAll(each => each is { Title: not null, Text: not null });
    private static bool IsDue(Reminder reminder) => reminder.Date <= Run.Clock.Now;

    private static bool Keep()
    {
        Own.Plan();
        return DeviceFile.Write(Service, Own.Waiting);
    }

    private static void FallDue()
    {
        var newest = Own.Waiting.FindLast(IsDue);
        Own.Waiting.RemoveAll(each => each.Date <= newest?.Date);
        Keep();

        bool isAway = Run.Current is { IsPaused: true } or { HasFocus: false };
        if (newest != null && isAway && Run.State<Settings>().AreWanted())
            Run.Outside.Notify(newest.Title, newest.Text);
    }

    private sealed class Watch : Component
    {
        protected override void OnFocus(bool focused) => Own.Plan();
        protected override void OnPause(bool paused) => Own.Plan();
    }
}
