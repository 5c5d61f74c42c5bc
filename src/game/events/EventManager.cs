namespace Lexiglade.Events;

/// <summary>The seasonal event that is running. The game holds no seasons so far.</summary>
public static class EventManager
{
    /// <summary>The <see cref="EVENT_TYPE"/> that the player has last been shown.</summary>
    public const string LastSeenKey = "EVENT_LASTINDEX";

    public static EventInfo? eventInfo => null;

    public static void Init() { }
    public static void RegisterPush() { }

    public static bool CheckEvent() => false;
    public static string GetRemainDate(string suffix) => "";
}
