namespace Lexiglade.Engine;

/// <summary>Calls a method at a time of the wall clock, on the main thread, even in the background, where no frames run.</summary>
public sealed class Appointment
{
    /// <summary>After this many seconds the host looks at the clock again. It can be changed, and the machine can sleep.</summary>
    private const double LongestWait = 60;

    private sealed class State
    {
        public readonly List<Appointment> All = [];
    }

    private readonly Action call;

    /// <summary>Makes an appointment without a time. Set <see cref="At"/> for each call.</summary>
    public Appointment(Action call)
    {
        this.call = call;
        Run.State<State>().All.Add(this);
    }

    /// <summary>When to make the call, in local time. Becomes null just before the call.</summary>
    public DateTime? At { get; set; }

    /// <summary>For the host: makes the calls that are due, and returns in how many seconds to call this again.</summary>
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
