/*
 * Turns the help desk's event about unread messages into a call of the handler that the run's
 * state holds, and ignores events of other names.
 */
namespace Lexiglade.Accounts;

/// <summary>Receives the events of the help desk.</summary>
public sealed class HSEventsListener
{
    private sealed class State
    {
        public Action<string>? OnUnreadMessageCountReceived;
    }

    public static Action<string>? OnUnreadMessageCountReceived
    {
        get => Run.State<State>().OnUnreadMessageCountReceived;
        set => Run.State<State>().OnUnreadMessageCountReceived = value;
    }

    public void HandleEvent(string eventName, IReadOnlyDictionary<string, object> eventData)
    {
        if (eventName != "receivedUnreadMessageCount")
            return;

        // A missing count becomes an empty string, because null is interpolated as nothing. The
        // handler must therefore cope with text that is not a number.
        string count = $"{eventData.GetValueOrDefault("count")}";
        if (OnUnreadMessageCountReceived is { } receive)
        {
            receive(count);
            return;
        }

        Debugger.Verbose($"Unread count: {count}");
        Debugger.Verbose($"Is Unread count from cache: {eventData.GetValueOrDefault("fromCache")}");
    }

    public void AuthenticationFailed(string reason) => Debugger.Verbose($"Helpshift - Authentication Failed for reason {reason}");
}
