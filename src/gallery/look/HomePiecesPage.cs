using Lexiglade.Look;

namespace Lexiglade.Gallery;

/// <summary>Shows the frame of a page: backdrop, logo, top bar and tabs. Make the window wide to see the scene go on.</summary>
internal static class HomePiecesPage
{
    private static readonly IReadOnlyList<string> Scenes = ["bg_play_2", "bg_play_8", "bg_home", "bg_play_9", "bg_daily_10"];

    public static void Layout(SceneObject page)
    {
        var backdrop = page.Backdrop("bg_home");

        // Lower than on a real page, where the gallery's own bar does not cover it.
        var top = page.Layer("Top").Put(360, 696);
        top.CornerButton("Settings");
        top.PageTitle("Level 2");
        top.CoinBar("150").Sale.Owner.Active = true;
        page.Logo(108).Put(360, 274);

        page.Glow(300, Color.Hex("#FFFDE6"), .5f).Put(370, 640);
        page.Picture("Mushroom", "deco_mushroom", 140, 98).Put(166, 812);
        page.Picture("Flowers", "deco_flowers", 130, 91).Put(600, 818);
        page.Picture("Fox", "hero_fox", 334, 367).Put(378, 692);
        (string Letter, float X, float Y, float Turn, int Chapter)[] tiles =
            [("W", 240, 474, -15, 8), ("O", 326, 418, -6, 3), ("R", 420, 418, 7, 1), ("D", 506, 474, 15, 4)];
        foreach (var (i, (letter, x, y, turn, chapter)) in tiles.Index())
            page.LetterTile(letter, letter, 74, Palette.Chapters[chapter]).Put(x, y).Turned(turn).Swaying(phase: i * .2f);

        page.TextButton("Play", "Level 2", Tone.Marigold, 400, 118).Put(360, 938);
        page.TabBar().Picked += tab => backdrop.FadeTo(Scenes[tab]);
    }
}
