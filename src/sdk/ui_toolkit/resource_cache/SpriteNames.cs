namespace Lexiglade.Shell;

/// <summary>Leads from the sprite names in code and stored data to the art files. Any other name is an art file's own.</summary>
public static class SpriteNames
{
    public const string Coin = "icon_coin_l", Hint = "img_hint", Magnifier = "img_glass", Wand = "img_magicwand";

    private static readonly (string Art, string[] Names)[] Table =
    [
        // Items and offers.
        ("icon_coin", [Coin, "icon_coin_s", "coinsprite01", "item_coin", "coin"]),
        ("icon_coin_pile_2", ["img_coin_400"]),
        ("icon_bulb", [Hint, "img_hint_shop", "answer"]),
        ("icon_magnifier", [Magnifier, "img_glass_shop", "board"]),
        ("icon_wand", [Wand, "img_magicwand_shop", "magic"]),
        ("icon_no_ads", ["img_adsfree"]),
        ("icon_map", ["icon_levelnotice"]),

        // Places in a ranking.
        ("icon_medal_gold", ["img_medal_gold", "img_goldmedal"]),
        ("icon_medal_silver", ["img_medal_silver", "img_silvermedal"]),
        ("icon_medal_bronze", ["img_medal_bronze", "img_bronzemedal"]),
        ("icon_gift_closed", ["ui_reward_star_purple_big", "ui_reward_star_red_big", "ui_reward_star_blue_big"]),
        ("icon_bulb", ["ui_reward_star_wood_big", "item_hammer"]),

        // The gift boxes of a sale.
        ("obj_gift_sale_1_top", ["gift1_1"]),
        ("obj_gift_sale_1_bottom", ["gift1_2"]),
        ("obj_gift_sale_2_top", ["gift2_1"]),
        ("obj_gift_sale_2_bottom", ["gift2_2"]),
        ("obj_gift_sale_3_top", ["gift3_1"]),
        ("obj_gift_sale_3_bottom", ["gift3_2"]),

        // The seasons: their signs, what is collected in them, and their offers.
        ("icon_chocolate", ["icon_event_val", "image_level_choco"]),
        ("icon_heart", ["image_cupid_offer"]),
        ("icon_egg", ["icon_event_easter", "image_level_egg", "image_easter_offer"]),
        ("icon_pumpkin", ["bg_shoplist_hal", "image_halloween_offer"]),
        ("icon_ornament", ["btn_xmas_main", "obj_ornament_clear"]),
        ("icon_holly", ["img_hollyberry"]),
        .. Enumerable.Range(1, 16).Select(level => ($"event_valentine_{level:00}", new[] { $"image_val_{level:00}" })),
        .. Enumerable.Range(1, 14).Select(level => ($"event_easter_{level:00}", new[] { $"image_easter_{level:00}" })),

        // The marks of the daily missions: large, at the end of a bar, and to both sides of the large one.
        ("mission_a", ["mission_monday", "mission_monday_small", "mission_monday_mirror"]),
        ("mission_row", ["mission_tuesday"]),
        ("mission_across", ["mission_tuesday_small", "mission_tuesday_mirror"]),
        ("mission_e", ["mission_wednesday", "mission_wednesday_small", "mission_wednesday_mirror"]),
        ("mission_column", ["mission_thursday"]),
        ("mission_down", ["mission_thursday_small", "mission_thursday_mirror"]),
        ("icon_calendar", ["mission_friday", "mission_friday_small", "mission_friday_mirror"]),
        ("icon_star", ["mission_saturday", "mission_saturday_small", "mission_saturday_mirror"]),
        ("mission_four", ["mission_sunday", "mission_sunday_small", "mission_sunday_mirror"]),
    ];

    private static readonly IReadOnlyDictionary<string, string> ArtByName =
        Table.SelectMany(row => row.Names, (row, name) => (name, row.Art)).ToDictionary();

    public static IEnumerable<string> All => ArtByName.Keys;

    /// <summary>Returns the name of the art to draw, or null if there is no such art.</summary>
    public static string? ArtOf(string name) => ArtByName.GetValueOrDefault(name, name) is var art && Sprites.Exists(art) ? art : null;
}
