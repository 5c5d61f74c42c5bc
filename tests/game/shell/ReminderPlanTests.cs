/*
 * Checks which reminders are planned, for which day and with which text. The constructor puts a
 * small settings file in place and listens to the manager's two events: OnUnregister clears the
 * list and OnRegister adds a line, so planned holds only the latest plan. Three days are planned,
 * and the key's number counts down from 3 to 1.
 */
using System.Text;
using Lexiglade.Tests.PlatformCore;
using Tessel;

namespace Lexiglade.Tests.Shell;

public sealed class ReminderPlanTests : IDisposable
{
    /// <summary>
    /// A message without descriptions, like "mute", plans nothing. The third text holds a backslash
    /// and an n as two characters; the plan in order turns them into a line break, the plan by
    /// chance keeps them.
    /// </summary>
    private const string Settings = """
        { "_registerDays": 3, "_messages": [
          { "_key": "mute", "_descriptions": [] },
          { "_key": "noon", "_hour": 12, "_minute": 30, "_title": "Hello", "_descriptions": ["a", "b", "c\\nd"] } ] }
        """;

    private readonly Game game = BarePlatform.Start();
    private readonly List<string> planned = [];

    public ReminderPlanTests()
    {
        game.Host.ResourceOverrides["LocalNotification.json"] = Encoding.UTF8.GetBytes(Settings);
        TZLLNManager.OnUnregister.AddListener(planned.Clear);
        // The invariant format keeps the lines the same under any language of the machine.
        TZLLNManager.OnRegister.AddListener(
            (key, title, text, when) => planned.Add(FormattableString.Invariant($"{key} {title} {when:dd HH:mm} {text}")));
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The stored number modulo 3 picks the first text, so 2, 5 and 8 each begin with the third. It
    /// then grows by one, and 9 starts over at 0.
    /// </summary>
    [Theory]
    [InlineData(2, 3)]
    [InlineData(5, 6)]
    [InlineData(8, 0)]
    public void In_order_the_plan_begins_tomorrow_and_one_text_later_each_time(int last, int next)
    {
        Assert.True(TZLLNManager.IsEnabled);
        // Switched off first, to show that planning switches the reminders on again.
        TZLLNManager.IsEnabled = false;
        Preferences.Set("LAST_PUSH_MESSAGE", last);
        TZLLNManager.RegisterInOrder();
        Assert.Equal(["noon3 Hello 11 12:30 c\nd", "noon2 Hello 12 12:30 a", "noon1 Hello 13 12:30 b"], planned);
        Assert.Equal((next, true), (Preferences.Get("LAST_PUSH_MESSAGE", -1), TZLLNManager.IsEnabled));
    }

    /// <summary>
    /// A reminder due at this very second still counts for today; one second later it moves to
    /// tomorrow.
    /// </summary>
    [Theory]
    [InlineData("2026-03-10T12:30:00", 10)]
    [InlineData("2026-03-10T12:30:01", 11)]
    public void By_chance_it_begins_at_the_next_occasion_and_never_with_the_last_text(string now, int day)
    {
        game.SetClock(now);
        // The query is lazy: the forty plans are made when the assertion reads it. Both allowed
        // first texts are expected among them, the third never.
        var firsts = Enumerable.Range(0, 40).Select(_ =>
        {
            TZLLNManager.Register();
            return planned[0];
        });
        Assert.Equal([$"noon3 Hello {day} 12:30 a", $"noon3 Hello {day} 12:30 b"], firsts.Distinct().Order());
        Assert.Contains(planned, line => line.EndsWith(@"c\nd", StringComparison.Ordinal));
    }
}
