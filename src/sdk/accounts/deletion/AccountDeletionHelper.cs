using Q7RModule.Core;

namespace Q7RModule.CXConsent;

/// <summary>Asks the player twice whether to delete the account, and shows the result. The caller must delete the account.</summary>
public static class AccountDeletionHelper
{
    private sealed class State
    {
        public readonly Stack<ICancelablePopup> Popups = new();
    }

    /// <summary>The parts of the wizard that are shown, the newest first.</summary>
    public static IReadOnlyCollection<ICancelablePopup> CancelablePopups => Popups;

    private static Stack<ICancelablePopup> Popups => Run.State<State>().Popups;

    public static void DefineTemplates()
    {
        AccountWindow.Define(AccountDeletionRootPopup.Resource, AccountDeletionRootPopup.Layout);
        AccountWindow.Define($"{AccountDeletionConsentPopup.Resource}.portrait", AccountDeletionConsentPopup.Layout);
        AccountWindow.Define($"{AccountDeletionConsentPopup.Resource}.landscape", AccountDeletionConsentPopup.Layout);
        AccountWindow.Define(AccountDeletionConfirmPopup.Resource, AccountDeletionConfirmPopup.Layout);
        AccountWindow.Define(AccountDeletionFailPopup.Resource, AccountDeletionFailPopup.Layout);
        AccountWindow.Define(AccountDeletionCompletePopup.Resource, AccountDeletionCompletePopup.Layout);
    }

    /// <summary>Returns true if the player has agreed to both steps.</summary>
    public static Task<bool> Show() => Open((root, answer) => root.Show(isAgreed =>
    {
        if (isAgreed)
            Dispose();

        Close(root);
        answer(isAgreed);
    }));

    /// <param name="error">Not shown, because it would tell the player nothing.</param>
    public static Task ShowFailPopup(ErrorReason error) => Open((root, answer) => root.ShowFailPopup(() =>
    {
        Close(root);
        answer(true);
    }));

    /// <summary>Ends when the player presses the button. The popup and the screen lock stay, because the caller ends the game.</summary>
    public static Task ShowCompleteAndQuitPopup() => Open((root, answer) => root.ShowCompletePopup(() => answer(true)));

    /// <summary>Called for the back key. Closes the newest part of the wizard.</summary>
    public static void ClosePopup()
    {
        if (Popups.TryPeek(out var top))
            top.Cancel();
    }

    public static void AddCancelablePopup(ICancelablePopup popup) => Popups.Push(popup);

    public static void RemoveCancelablePopup(ICancelablePopup popup)
    {
        if (Popups.TryPop(out var top) && top != popup)
            Debugger.Assert(false, $"AccountDeletionHelper.RemoveCancelablePopup | {popup.GetType().Name} is not {top.GetType().Name}!!");
    }

    public static void Dispose() => Popups.Clear();

    private static Task<bool> Open(Action<AccountDeletionRootPopup, Action<bool>> show)
    {
        if (AccountDeletionRootPopup.Instantiate() is not { } root)
            return Task.FromResult(false);

        var answer = new TaskCompletionSource<bool>();
        ScreenLock.Lock();
        show(root, result => answer.TrySetResult(result));
        return answer.Task;
    }

    private static void Close(AccountDeletionRootPopup root)
    {
        Debugger.Assert(root.Exists(), "AccountDeletionHelper.Close root is null");
        root.Owner.Destroy();
        ScreenLock.Unlock();
    }
}
