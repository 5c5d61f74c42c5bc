using Q7RModule.Core;
using Q7RPlatform.Core;

namespace Q7RPlatform.Covey.UI;

/// <summary>The messages of the team screens: while a request is running, and after one has failed.</summary>
public static class TeamNotices
{
    public const string Unstable = "Network is unstable.\nPlease try again in a while.";
    public const string Pending = "Your request is pending approval";
    public const string Full = "This team is full";

    /// <summary>For a player whose server runs inside the game, where nobody else can reach it.</summary>
    public const string OnlyHere = "Only players on this computer can join.";

    /// <summary>Locks the screen until the request has ended, successfully or not.</summary>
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

    /// <summary>Shows a message for an error that the screen has no text for. Testers see the error's name.</summary>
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

    /// <summary>Whether the server could not be reached, or had an internal error. Any other error is the server's own answer.</summary>
    public static bool IsOutage(DBErrorCode error) => error
        is DBErrorCode.TransactionFail or DBErrorCode.NoInternetConnection or DBErrorCode.UnknownError or DBErrorCode.ServerError;
}
