/*
 * Picks the event for a date and fills in its dates, milestones, texts and sprites.
 * EventManager.Init calls Of with today's date and the configured play type, and keeps the result
 * as the season. The event lies in the year of that date and may be over or still to come, so
 * EventInfo.IsActivated decides whether it runs.
 */
using static Lexiglade.Events.EVENT_TYPE;
using static Lexiglade.Events.EventManager;

namespace Lexiglade.Events;

/// <summary>The four events of a year. Every month belongs to one of them, even if the event itself is weeks away.</summary>
internal static class Seasons
{
    /// <summary>
    /// Matched by index with the milestones of each event, so both lists need the same length. For
    /// Valentine, 7 cleared levels reach the milestones 3 and 7, which pay 20 and 50.
    /// </summary>
    private static int[] Coins => [20, 50, 70, 100];

    /// <summary>
    /// The first arm that fits wins, so "&lt;= 10" means May to October. On 20 May this gives
    /// Halloween, which starts on 18 October.
    /// </summary>
    public static EventInfo Of(DateTime day, EVENT_PLAY_TYPE play) => day.Month switch
    {
        <= 2 => Valentine(day.Year, play),
        <= 4 => Easter(day.Year, play),
        <= 10 => Halloween(day.Year, play),
        _ => Christmas(day.Year, play),
    };

    /// <summary>
    /// The end is midnight at the start of the 15th, so the whole of the 14th still counts. The
    /// other events end in the same way.
    /// </summary>
    public static EventInfo Valentine(int year, EVENT_PLAY_TYPE play) => new(
        VALENTINE, play, new DateTime(year, 2, 1), new DateTime(year, 2, 15), "14th February", [3, 7, 11, 16], Coins,
        "icon_event_val", "icon_event_val_ribbon", "image_level_choco", "SWEET BOX EVENT",
        "Enjoy special levels with pictures\nand collect all chocolates\nuntil February 14th!",
        "You've collected all chocolates.\nThank you for playing!",
        "Enjoy special levels with pictures\nand collect chocolates\nuntil February 14th!",
        "CUPID'S OFFER", "image_cupid_offer", "img_label_pink", "bg_shoplist_val",
        GetPushMessage(VALENTINE, 0, "♥", "♥"), GetPushMessage(VALENTINE, 1, "⌛", "☺"));

    /// <summary>
    /// The dates are the same each year and do not follow the movable feast.
    /// </summary>
    public static EventInfo Easter(int year, EVENT_PLAY_TYPE play) => new(
        EASTER, play, new DateTime(year, 3, 30), new DateTime(year, 4, 13), "12th April", [3, 6, 10, 14], Coins,
        "icon_event_easter", "icon_event_easter_ribbon", "image_level_egg", "EGG HUNT EVENT",
        "Enjoy special levels with pictures\nand collect all Easter eggs\nuntil April 12th!",
        "You've collected all Easter eggs.\nThank you for playing!",
        "Enjoy special levels with pictures\nand collect Easter eggs\nuntil April 12th!",
        "EASTER OFFER", "image_easter_offer", "img_label_easter", "bg_shoplist_easter",
        GetPushMessage(EASTER, 0, "☀", ""), GetPushMessage(EASTER, 1, "⌛", "☺"));

    /// <summary>
    /// The end reminder comes 30 hours before the end: 1 November at 0:00 gives 30 October at
    /// 18:00.
    /// </summary>
    public static EventInfo Halloween(int year, EVENT_PLAY_TYPE play) => new(
        HALLOWEEN, play, new DateTime(year, 10, 18), new DateTime(year, 11, 1), "31st October", [3, 6, 10, 15], Coins,
        "bg_shoplist_hal", "image_label_orange", "image_halloween_offer", "HALLOWEEN EVENT", " ", " ", " ",
        "HALLOWEEN OFFER", "image_halloween_offer", "img_label_easter", "bg_shoplist_hal",
        GetPushMessage(HALLOWEEN, 0, "☺", "☺"), GetPushMessage(HALLOWEEN, 1, "⌛", "☺"));

    /// <summary>
    /// EventInfo.Tone does not list this ribbon sprite, so the event gets the default, Coral.
    /// </summary>
    public static EventInfo Christmas(int year, EVENT_PLAY_TYPE play) => new(
        CHRISTMAS, play, new DateTime(year, 12, 12), new DateTime(year, 12, 26), "25th December", [3, 6, 10, 15], Coins,
        "btn_xmas_main", "obj_praise_xmas", "obj_ornament_clear", "CHRISTMAS EVENT",
        "Collect all ornaments and\nget rewards until December 25th!",
        "You've collected all ornaments.\nThank you for playing!",
        "The Christmas event has begun.\nLight up all ornaments\nuntil December 25th!",
        "HOLIDAY OFFER", "img_hollyberry", "img_label_xmas", "bg_shoplist_holiday",
        GetPushMessage(CHRISTMAS, 0, "☃", "☃"), GetPushMessage(CHRISTMAS, 1, "⌛", "☃"));
}
