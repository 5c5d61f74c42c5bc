/*
 * Lists this folder's screens for MainScene, which turns the page into build steps and hands the
 * popups to the popup manager.
 */
namespace Lexiglade.Shell;

/// <summary>The home page, the settings and the notices.</summary>
public static class ShellScreens
{
    /// <summary>
    /// Builds a new record at each read. RarePages and SdkPopups are left out and stay empty
    /// arrays, so they add nothing.
    /// </summary>
    public static Screens All => new()
    {
        Pages = [new(nameof(MainPage), MainPage.Layout)],
        Popups =
        [
            new(nameof(PlaySettingPopup), PlaySettingPopup.Layout),
            new(nameof(SettingPopup), SettingPopup.Layout),
            new(nameof(QuitPopup), QuitPopup.Layout),
            new(nameof(DisconnectedPopup), DisconnectedPopup.Layout),
            new(nameof(SyncNetworkPopup), SyncNetworkPopup.Layout),
            new(nameof(RatePopup), RatePopup.Layout),
            new(nameof(RateActionPopup), RateActionPopup.Layout),
            new(nameof(StoreUpdatePopup), StoreUpdatePopup.Layout),
            new(nameof(CoveyTutorialPopup), CoveyTutorialPopup.Layout),
        ],
    };
}
