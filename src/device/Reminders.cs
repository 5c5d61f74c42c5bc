namespace Lexiglade.Device;

/// <summary>Stands in for a phone's local notifications. One shows only while the game runs and the player is elsewhere.</summary>
public static class Reminders
{
    private const string Service = "reminders";

    /// <param name="Date">In local time.</param>
    public sealed record Reminder(int Index, string Title, string Text, DateTime Date);

    private sealed class Settings
    {
        public Func<bool> AreWanted = () => true;
    }

    /// <summary>Made at first use, which is when the player turns away at the latest: what has passed until then is dropped.</summary>
    private sealed class State
    {
        public readonly List<Reminder> Waiting = DeviceFile.Read<List<Reminder>>(Service, IsSound);
        public readonly Appointment Next = new(FallDue);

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

    /// <summary>The earliest first.</summary>
    public static IReadOnlyList<Reminder> Waiting => Own.Waiting;

    private static State Own => Run.State<State>();

    /// <param name="areWanted">The player's switch, which is asked when one falls due.</param>
    public static void Install(Func<bool> areWanted)
    {
        Run.State<Settings>().AreWanted = areWanted;
        SceneObject.Create(nameof(Reminders)).Add<Watch>().Owner.KeepAcrossScenes();
    }

    /// <summary>Takes the place of the one with this index. False when it is not remembered beyond this run.</summary>
    public static bool Add(int index, string title, string text, DateTime date)
    {
        Own.Waiting.RemoveAll(each => each.Index == index);
        Own.Waiting.Add(new Reminder(index, title, text, DateTime.SpecifyKind(date, DateTimeKind.Unspecified)));
        return Keep();
    }

    /// <summary>False when none with this index was waiting, or its removal is not remembered.</summary>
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

        // Nobody is called back to a game that they are in.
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
