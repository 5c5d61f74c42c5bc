using Lexiglade.Accounts;
using Lexiglade.Events;
using Lexiglade.Rankings;
using Q7RPlatform.Covey;
using Q7RPlatform.GildmoreRush.Template;
using Tessel;

namespace Lexiglade.Shell;

// The player's id and name.
public partial class SettingPopup
{
    /// <summary>Stored once the player has changed their name.</summary>
    public const string EventNameChangedKey = "RANKING_NAME2";

    private static bool HasId => !string.IsNullOrEmpty(OrrinHelper.UserId);

    private static void CopyId()
    {
        if (!HasId)
            return;

        Run.Outside.Clipboard = OrrinHelper.UserId!;
        MessageSystem.Instance.ShowIdCopiedMessage("ID copied!");
    }

    private void ChangeName()
    {
        if (WeekendEventMigrationHelper.IsShownNotice)
            ChangeEventName();
        else if (!Preferences.Has(FirebaseRanking.RANKING_NAME))
            MessageSystem.Instance.ShowMessage("You don’t have a name yet!");
        else if (!Run.Outside.IsReachable)
            MessageSystem.Instance.ShowMessage("Please check your internet\nconnection and try again");
        else
            TZLPopupManager.Show(nameof(WeekendNameInputPopup), TZLPageManager.CurrentPage, OnLeagueNameAsked);
    }

    private static void OnLeagueNameAsked(object? isChanged)
    {
        if (isChanged is true)
            MessageSystem.Instance.ShowMessage("Name changed successfully!");
    }

    /// <summary>In the ranking event the name can be chosen once.</summary>
    private void ChangeEventName()
    {
        if (GildmoreRushHelper.GetMyData() == null || Preferences.Has(EventNameChangedKey))
            TZLPopupManager.Show(nameof(WeekendNoticePopup), TZLPageManager.CurrentPage, WhyNotNow());
        else
            Q7RPlatform.Covey.UI.PopupUtility.Show(nameof(Q7RPlatform.Covey.UI.InputNamePopup), OnEventNameAsked);
    }

    /// <summary>A player who closes the popup without a new name can still change it later.</summary>
    private void OnEventNameAsked(object? name)
    {
        if (name is not string)
            return;

        Preferences.Set(EventNameChangedKey, 1);
        ShowAccount();
    }

    /// <summary>Returns why the player cannot change the name: it was changed before, or the player is in no season of the rush.</summary>
    private static string WhyNotNow()
    {
        if (Preferences.Has(EventNameChangedKey))
            return "You can change your name\nonly once.";

        return TeamDBController.Instance.IsMyUserExist
            ? "Join the next {Rush} first.\nThen you can change\nyour name here, once."
            : "Join the {Rush} to choose\nyour name. Look for its crown\non the home page from level 24.";
    }

    private void ShowAccount()
    {
        orrinID.Value = HasId ? $"ID: {OrrinHelper.UserId} <sprite=0>" : "Cannot load ID";
        idButton.Interactable = HasId;
        changeName.LooksOff = !Run.Outside.IsReachable || (WeekendEventMigrationHelper.IsShownNotice
            ? GildmoreRushHelper.GetMyData() == null || Preferences.Has(EventNameChangedKey)
            : !Preferences.Has(FirebaseRanking.RANKING_NAME));
    }
}
