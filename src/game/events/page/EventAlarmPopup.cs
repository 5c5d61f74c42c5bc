/*
 * Builds one dialog that serves both the start and the end of a seasonal event. Layout leaves its
 * title, texts and button label empty, and OnWillEnter fills them by its parameter through
 * TellOfStart or TellOfEnd. Both hand the season to Present for the title, colours, icon and sign,
 * then set the text, countdown and button themselves. The type they store decides what the button
 * answers.
 */
using Lexiglade.Look;
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Events;

/// <summary>Tells the player that the season's event has begun, or that the last event has ended. Closes with true for "Play".</summary>
public sealed class EventAlarmPopup : TZLPopupHandler
{
    private const string Start = "start", End = "end";
    /// <summary>
    /// Without the countdown the text moves up from 778 to 750 and the sign down from 500 to 530,
    /// which closes the gap.
    /// </summary>
    private const float SignY = 500, EndedSignY = 530, TextY = 778, EndedTextY = 750;

    private Ribbon titleText = null!;
    private SceneObject sign = null!;
    private Image eventIcon = null!;
    private Badge eventIconLabel = null!;
    private Countdown eventTimeText = null!;
    private Text contextText = null!;
    private TextButton button = null!;
    /// <summary>
    /// Read when the button is clicked, not when it is built, so one click handler serves both
    /// messages.
    /// </summary>
    private string type = "";

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<EventAlarmPopup>();
        var dialog = popup.Dialog(310, 990, "");
        var panel = dialog.Owner;
        popup.titleText = dialog.Title;

        var sign = popup.sign = panel.Child("Sign").Put(360, SignY);
        sign.Glow(150, Color.Hex("#FFE9A8"), .9f).At(0, -14);
        sign.Sprigs(154, 96).At(0, -24);
        popup.eventIcon = sign.Picture("Icon", "icon_ornament", 190, 190);
        popup.eventIconLabel = sign.Badge("Label", "EVENT", Tone.Leaf, size: 24).At(0, -92);

        popup.eventTimeText = panel.Countdown("Time", "", 27).Put(360, 664);
        popup.contextText = panel.Lines("Content", "", 26).Put(360, TextY);
        popup.button = panel.TextButton("Button", "", Tone.Marigold).Put(360, 900).OnClick(() => popup.Answer(popup.type == Start));
    }

    /// <param name="param">"start" or "end".</param>
    public override void OnWillEnter(object? param)
    {
        // Any other parameter leaves the texts and type as they were before.
        if (param is Start)
            TellOfStart();
        else if (param is End)
            TellOfEnd();
    }

    protected override void OnClose() => Answer(false);

    private void TellOfStart()
    {
        type = Start;
        Present(EventManager.eventInfo, SignY);
        contextText.Put(360, TextY).Value = EventManager.eventInfo?.popupContent ?? "";
        (eventTimeText.Value, eventTimeText.Owner.Active) = (EventManager.GetRemainDate(" left"), true);
        (button.Label.Value, button.Tone) = ("Play", Tone.Marigold);
    }

    private void TellOfEnd()
    {
        type = End;
        int year = Run.Clock.Now.Year;
        // The season is rebuilt from its stored type, so this must run before the key is reset
        // below. With -1 stored, or nothing, no season results and the sign stays hidden.
        var ended = (EVENT_TYPE)Preferences.Get(EventManager.LastSeenKey, -1) switch
        {
            EVENT_TYPE.VALENTINE => Seasons.Valentine(year, EVENT_PLAY_TYPE.NONE),
            EVENT_TYPE.EASTER => Seasons.Easter(year, EVENT_PLAY_TYPE.NONE),
            EVENT_TYPE.CHRISTMAS => Seasons.Christmas(year, EVENT_PLAY_TYPE.NONE),
            _ => null,
        };

        Present(ended, EndedSignY);
        contextText.Put(360, EndedTextY).Value = ended == null ? "" : $"{ended.eventName} has ended.\nThank you for playing!";
        eventTimeText.Hidden();
        (button.Label.Value, button.Tone) = ("Close", Tone.Leaf);
        // Forgets the ended event, so a second call finds no season to name.
        Preferences.Set(EventManager.LastSeenKey, -1);
    }

    /// <summary>
    /// Accepts null for no season: the title is then empty, the tone is Leaf and the sign is
    /// hidden.
    /// </summary>
    private void Present(EventInfo? season, float signY)
    {
        titleText.Value = season?.eventName ?? "";
        titleText.Tone = eventIconLabel.Tone = season?.Tone ?? Tone.Leaf;
        eventIcon.Sprite = SpriteManager.Instance.GetSprite(season?.mainIcon);
        sign.Put(360, signY).Active = season != null;
    }
}
