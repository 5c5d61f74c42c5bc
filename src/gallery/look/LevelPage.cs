using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Q7RPlatform.Gildmore;
using Q7RPlatform.GildmoreRush.Template;
using Tessel;

namespace Lexiglade.Gallery;

/// <summary>Opens what the game never shows over a level: the hint to remove ads, and the settings as in a chapter's level.</summary>
internal static class LevelPage
{
    public static void Layout(SceneObject page)
    {
        page.Backdrop("bg_play_1");
        page.Add(new TZLPopupManager(ShellScreens.All.Popups));
        var openHint = page.TextButton("OpenHint", "Remove ads", Tone.Cream, 310, 76).Put(360, 300);
        page.TextButton("OpenSettings", "Settings", Tone.Cream, 310, 76).Put(360, 404).OnClick(OpenSettings);

        RemoveAdsHint hint = null!;
        hint = RemoveAdsHint.Build(page, _ => hint.Init());
        openHint.OnClick(hint.Show);
    }

    private static void OpenSettings()
    {
        // The settings need both objects, and only the game's own start makes them.
        Root.SetStaticInstance(new Data.Root { gameData = new Data.GameData { key = "gallery" } });
        if (!GildmoreHelper.GildmoreUsers.ContainsKey(GildmoreRushUser.RushKey))
            GildmoreHelper.SetGildmoreUser(new GildmoreRushUser());

        RoreZururo.gameMode = GAME_MODE.NORMAL;
        TZLPopupManager.Show(nameof(SettingPopup), null, "play", _ => RoreZururo.gameMode = GAME_MODE.NONE);
    }
}
