/*
 * Gives each timer its number, name and display format, and lets a timer be found by its member
 * name as text.
 */
using TimeUtility;

namespace Q7RPlatform.Covey.UI;

/// <summary>The teams' timers, each with the way in which it is shown.</summary>
public sealed class TimerTypeImpl(int val, string name, TimerFormat displayFormat) : TimerType(val, name)
{
    public static TimerTypeImpl None => new(-1, "", TimerFormat.Default);
    public static TimerTypeImpl TeamRequestHeartCooltime => new(6, nameof(TeamRequestHeartCooltime), TimerFormat.Default);

    public TimerFormat DisplayFormat => displayFormat;

    /// <summary>
    /// Matches the member name exactly, including case. None is found as "None", although its own
    /// name is empty.
    /// </summary>
    public static TimerTypeImpl? Named(string member) => member switch
    {
        nameof(None) => None,
        nameof(TeamRequestHeartCooltime) => TeamRequestHeartCooltime,
        _ => null,
    };
}
