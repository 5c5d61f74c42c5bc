using Lexiglade.Look;

namespace Lexiglade.Events;

/// <summary>A seasonal event: when it runs in local time, what it pays, and the texts and sprites that it is shown with.</summary>
/// <param name="endDate">The last moment of the event.</param>
/// <param name="eventValues">The milestones, as numbers of cleared levels. Each pays the coins at the same index of eventCoins.</param>
/// <param name="eventContent">The description while levels remain.</param>
/// <param name="popupContent">The text of the notice that it has begun.</param>
public sealed record EventInfo(
    EVENT_TYPE eventType,
    EVENT_PLAY_TYPE playType,
    DateTime startDate,
    DateTime endDate,
    string lastDay,
    IReadOnlyList<int> eventValues,
    IReadOnlyList<int> eventCoins,
    string mainIcon,
    string labelSprite,
    string itemSprite,
    string eventName,
    string eventContent,
    string eventCompleteDescription,
    string popupContent,
    string offerTitle,
    string offerIcon,
    string offerLabel,
    string offerBgSprite,
    string startPushMessage,
    string endPushMessage)
{
    public bool IsActivated => Run.Clock.Now >= startDate && Run.Clock.Now <= endDate;

    /// <summary>The colour of the event's ribbons and plates. The name of its ribbon's sprite stands for this colour.</summary>
    public Tone Tone => labelSprite switch
    {
        "icon_event_val_ribbon" => Tone.Rose,
        "icon_event_easter_ribbon" => Tone.Violet,
        "image_label_orange" => Tone.Pumpkin,
        _ => Tone.Coral,
    };
}
