/*
 * Decides what the settings offer, what each button does and how the server's clock is shown.
 * OnWillEnter learns where the popup was opened, fills in the account, switches and time, and then
 * arranges the rows that Offers allows. Clicks reach ButtonAction by the button's name, and names
 * it does not know go to the base class. OnUpdate keeps the clock running.
 */
using System.Globalization;
using Lexiglade.Accounts;
using Lexiglade.Look;
using Lexiglade.Net;
using Lexiglade.Puzzle;
using Lexiglade.Store;
using Q7RModule.CXConsent;
using Q7RPlatform.Core;
using Tessel;

namespace Lexiglade.Shell;

/// <summary>The game's settings, opened with "main" from the home page, "shop" from the shop and "play" from a weekend game.</summary>
/// <remarks>Closes with false to go on, and with true, "Quit", "Back" or "Chapter" to go elsewhere.</remarks>
public sealed partial class SettingPopup : SwitchesPopup
{
    /// <summary>
    /// Stands for an invalid time. A real time never gives a negative second, so the two cannot be
    /// confused.
    /// </summary>
    private const long NoSecond = -1;

    private bool isMain = true;
    /// <summary>
    /// Null until the first showing, so even an invalid time differs from it and gets its text.
    /// </summary>
    private long? shownSecond;

    /// <summary>
    /// A parameter that is no string leaves isMain as it was, which is true at first. Arrange must
    /// come after that choice, since Offers reads it.
    /// </summary>
    public override void OnWillEnter(object? param)
    {
        // The shop is a tab of the home page: a game's buttons would lead nowhere from there.
        if (param is string place)
            isMain = place is "main" or "shop";

        ShowAccount();
        ShowSwitches();
        ShowServerTime();
        teamDBRootRefPathInputField.SetSilently(Preferences.Get(Director.DatabaseNameKey, ""));
        Arrange();
    }

    public override void ButtonAction(string name)
    {
        switch (name)
        {
            case "Resume" or "Close":
                Hide(false);
                break;
            case "Home" or "Quit":
                LeaveGame(true, weekendResult: "Quit");
                break;
            case "Back":
                LeaveGame(name, weekendResult: name);
                break;
            case "Chapter":
                Hide(name);
                break;
            case "Save" or "SignOut":
                // The next popup is requested before this one closes with true.
                TZLPopupManager.Show(name == "Save" ? nameof(SyncDataPopup) : nameof(SyncSignOutPopup), TZLPageManager.CurrentPage);
                Hide(true);
                break;
            case "Orrin ID":
                CopyId();
                break;
            case "ChangeName":
                ChangeName();
                break;
            case "Delete Account":
                // Hide is handed over as the callback, so this popup does not close itself here.
                AccountDeletionExtension.ShowDeleteAccountPopup(Hide).Forget();
                break;
            case "Rate":
                TillMaster.OpenStore(reviewPage: true);
                break;
            case "Contact":
                Help.Contact();
                break;
            case "Privacy policy":
                CXConsentHelper.ShowOptOutAdsSetting();
                break;
            case "SendLogUs":
                OnClickLogUpload();
                break;
            default:
                base.ButtonAction(name);
                break;
        }
    }

    protected override void OnClose() => Answer(false);
    protected override void OnUpdate() => ShowServerTime();

    protected override void SetToggle(int index, string icon, bool isOn)
    {
        switches[index].Icon.ShowIcon(icon);
        switches[index].Toggle.SetSilently(isOn);
    }

    /// <summary>
    /// Arrange asks this with each row's name. A new row is always shown unless it gets a case
    /// here, and a renamed one loses its condition.
    /// </summary>
    private bool Offers(string name) => name switch
    {
        "Save" => isMain && !OrrinHelper.IsSocialLoggedIn,
        "SignOut" => isMain && OrrinHelper.IsSocialLoggedIn,
        "ChangeName" or "Delete Account" or "Rate" => isMain,
        "Resume" or "Home" => !isMain,
        "Chapter" => !isMain && RoreZururo.gameMode == GAME_MODE.NORMAL,
        "Privacy policy" => Platform.IsEU() || Platform.IsKorea,
        "SendLogUs" => Profile.IsLogRemote && !sendThisSession,
        "TestDB" => Profile.IsEnableCheat,
        _ => true,
    };

    private void ShowServerTime()
    {
        bool isValid = ServerTime.Instance.TryGetServerTime(out var time);
        long second = isValid ? time.Ticks / TimeSpan.TicksPerSecond : NoSecond;
        // Wakes at the next full second: at 250 milliseconds, in .75 seconds. This must precede
        // the return below, or an unchanged second would leave no next wake-up requested here.
        Run.WakeIn((1000 - time.Millisecond) / 1000.0);
        // The text is built only when the second changes, however often OnUpdate runs.
        if (second == shownSecond)
            return;

        shownSecond = second;
        serverTime.Value = isValid
            ? Run.Clock.ToLocal(time).ToString("yyyy/MM/dd ddd\nHH:mm:ss", CultureInfo.InvariantCulture)
            : "Invalid\nserver time";
    }
}
