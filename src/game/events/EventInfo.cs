namespace Lexiglade.Events;

/// <summary>A seasonal event, as far as the screens outside it show it. Its dates are local.</summary>
public sealed record EventInfo(
    EVENT_TYPE eventType,
    EVENT_PLAY_TYPE playType,
    DateTime startDate,
    DateTime endDate,
    string mainIcon,
    string labelSprite,
    string itemSprite,
    string eventName);
