using Q7RModule.Core;
using Q7RPlatform.Core;

namespace Q7RPlatform.Covey.UI;

/// <summary>What the team screens show while a request is under way, and after one that failed.</summary>
public static class TeamNotices
{
    public const string Unstable = "Network is unstable.\nPlease try again in a while.";
    public const string Pending = "Your request is pending approval";
    public const string Full = "This team is full";

    /// <summary>The screen is locked until the request has ended, however it ends.</summary>
    public static async Task<T> Loading<T>(Func<Task<T>> request)
    {
        ScreenMultiLock.Lock("Loading...");
        try
        {
            return await request();
        }
        finally
        {
            ScreenMultiLock.Unlock();
        }
    }

    /// <summary>For a code that the screen has no words of its own for. Testers see its name.</summary>
    public static void Tell(DBErrorCode error)
    {
        if (error == DBErrorCode.None)
            return;

        Diagnostics.Debugger.Log(error);
        if (Profile.IsEnableCheat && error != DBErrorCode.TransactionFail)
            MessageBoxAnim.Show($"{error}");
        else if (IsOutage(error))
            MessageBoxAnim.Show(Unstable);
        else if (error == DBErrorCode.NoAuthority)
            MessageBoxAnim.Show("Only leaders can do this.");
        else if (error == DBErrorCode.KickedMemberID)
            MessageBoxAnim.Show("You cannot join this team.");
    }

    /// <summary>The server was not reached, or could not do what it was asked. Any other code is its answer.</summary>
    public static bool IsOutage(DBErrorCode error) => error
        is DBErrorCode.TransactionFail or DBErrorCode.NoInternetConnection or DBErrorCode.UnknownError or DBErrorCode.ServerError;
}
