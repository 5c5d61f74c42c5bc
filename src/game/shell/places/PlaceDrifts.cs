using static Lexiglade.Shell.Drifts;

namespace Lexiglade.Shell;

/// <summary>The things in the air of each background. Most stay in the upper half, which the board leaves free.</summary>
internal static class PlaceDrifts
{
    private const string White = "#FFFFFF";

    public static bool Has(string scene) => Of(scene).Length > 0;

    public static Drift[] Of(string? scene) => scene switch
    {
        "bg_home" or "bg_loading" => [new(Seeds, 7, 200, 1000, White), new(Butterflies, 3, 600, 1100, "#FFD75E", "#FFF6E0")],
        "bg_play_1" => [new(Leaves, 10, -40, 600, "#8FCF4A", "#D9D94A", "#5DB95A")], // birches
        "bg_play_2" => [new(Butterflies, 5, 300, 700, "#FFC24A", "#9C7BE0"), new(Motes, 8, 400, 1260, "#F6EEFF")], // lavender
        "bg_play_3" => [new(Glints, 10, 440, 1200, White), new(Birds, 3, 110, 260, "#4F8794")], // the lake
        "bg_play_4" => [new(Leaves, 12, -40, 800, "#E8862A", "#D2552B", "#FFD65E")], // the tree house
        "bg_play_5" => [new(Mist, 4, 380, 900, White), new(Motes, 14, 300, 900, "#F0FFFF")], // the waterfall
        "bg_play_6" => [new(Blades, 8, -40, 300, "#FFC81E", "#FFAE1E"), new(Motes, 10, 200, 1200, "#FFF6C0")], // sunflowers
        "bg_play_7" => [new(Petals, 18, -40, 900, "#FF86AB", "#FFB4CB", White)], // the cherry garden
        "bg_play_8" => [new(Snow, 36, -40, 1100, White)], // the snowy hut
        "bg_play_9" => [new(Birds, 4, 110, 300, "#93444C"), new(Motes, 12, 300, 1260, "#FFEBC8")], // the canyon
        "bg_play_10" => [new(Petals, 9, -40, 400, "#FF6B6B", "#FFC93A", "#F58FC0"), new(Butterflies, 2, 350, 700, White)], // tulips
        "bg_play_11" => [new(Fireflies, 18, 200, 1260, "#F4FF9A", "#FFE98A")], // the glade at night
        "bg_play_12" => [new(Seeds, 8, 150, 1200, White), new(Birds, 3, 110, 300, "#A2645A")], // balloons
        "bg_play_13" => [new(Blades, 12, -40, 600, "#5FB347", "#8CC84B", "#3E9650")], // bamboo
        "bg_play_14" => [new(Glints, 12, 400, 1260, White), new(Birds, 3, 110, 280, "#E2607A")], // the salt lake
        "bg_play_15" => [new(Birds, 4, 90, 330, White, "#4A7FA8"), new(Glints, 8, 430, 900, White)], // the lighthouse
        "bg_play_16" => [new(Motes, 14, 200, 1260, "#FFD9F2", "#FFF3D0"), new(Fireflies, 8, 300, 1260, "#FFE08A")], // mushrooms
        "bg_play_17" => [new(Mist, 4, 320, 620, White), new(Birds, 4, 100, 280, "#5E9488")], // rice terraces
        "bg_play_18" => [new(Fireflies, 10, 150, 1260, "#FFFBE0"), new(Mist, 3, 420, 620, "#FFF6E6")], // standing stones
        "bg_play_19" => [new(Butterflies, 6, 250, 800, "#3FB0EE", "#FF7E62", "#FFBE32")], // the greenhouse
        "bg_play_20" => [new(Glints, 9, 10, 330, White, "#D8FFF0"), new(Snow, 12, 200, 1100, "#F2FBFF")], // northern lights
        _ => [],
    };
}
