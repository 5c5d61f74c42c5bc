using Lexiglade.Look;

namespace Lexiglade.Events;

/// <summary>One season's event: when it runs, what it pays, and the words and art that it is shown with. Its dates are local.</summary>
/// <param name="endDate">Its last moment.</param>
/// <param name="eventValues">The milestones: so many cleared levels pay the coins at the same place of eventCoins.</param>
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

    /// <summary>Of its ribbons and plates: they are cut from the kit's paper, so the name of its ribbon stands for a colour.</summary>
    public Tone Tone => labelSprite switch
    {
        "icon_event_val_ribbon" => Tone.Rose,
        "icon_event_easter_ribbon" => Tone.Violet,
        "image_label_orange" => Tone.Pumpkin,
        _ => Tone.Coral,
    };
}
