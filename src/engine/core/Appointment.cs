namespace Lexiglade.Engine;

/// <summary>A call at a time of the wall clock. It comes on the main thread, also in the background, where no frame runs.</summary>
public sealed class Appointment
{
    /// <summary>The wall clock can be set and the machine can sleep, so a host does not trust a longer wait.</summary>
    private const double LongestWait = 60;

    private sealed class State
    {
        public readonly List<Appointment> All = [];
    }

    private readonly Action call;

    /// <summary>It belongs to the run, and can be given one time after another.</summary>
    public Appointment(Action call)
    {
        this.call = call;
        Run.State<State>().All.Add(this);
    }

    /// <summary>In local time. It is none again when the call comes.</summary>
    public DateTime? At { get; set; }

    /// <summary>For the host: makes the calls that are due, and answers in how many seconds to ask again.</summary>
    public static double KeepAll()
    {
        var all = Run.State<State>().All;
        double wait = double.PositiveInfinity;
        for (int i = 0; i < all.Count; i++)
        {
            var each = all[i];
            if (each.At is { } due && due <= Run.Clock.Now)
            {
                each.At = null;
                Log.Guard(each.call);
            }

            if (each.At is { } next)
                wait = Math.Min(wait, Math.Clamp((next - Run.Clock.Now).TotalSeconds, 0, LongestWait));
        }

        return wait;
    }
}
