using Lexiglade.Gallery;

namespace Lexiglade.Tests;

/// <summary>Developers judge the engine and the look in the gallery, so all its pages must keep working.</summary>
public class GalleryTests
{
    [Fact]
    public void Every_page_opens_moves_and_is_drawn_without_an_error()
    {
        using var game = Game.Start(app: new GalleryApp());
        string picture = Path.Combine(game.Host.DataFolder, "page.png");
        foreach (var page in GalleryPages.All)
            game.Play($"until Gallery/{page.Name} 0", "wait 1", $"shot {picture}", "key right");

        game.Play($"until Gallery/{GalleryPages.All[0].Name} 0");
    }

    [Fact]
    public void The_settings_open_as_over_a_level_of_a_chapter()
    {
        using var game = Game.Start(app: new GalleryApp("level"));
        game.Play("until Gallery/level", "tap OpenSettings", "wait .5", "buttons", "expect Panel/Chapter", "tap Panel/Resume", "gone SettingPopup");
    }
}
