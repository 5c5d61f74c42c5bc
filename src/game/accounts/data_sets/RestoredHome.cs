using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Accounts;

/// <summary>Opens the home page again after a restore: once, when all data sets have been written.</summary>
internal static class RestoredHome
{
    private sealed class State
    {
        public bool IsDue;
    }

    public static void Show()
    {
        var own = Run.State<State>();
        if (own.IsDue)
            return;

        own.IsDue = true;
        Run.Post(() =>
        {
            own.IsDue = false;
            TZLPageManager.Change(nameof(MainPage));
        });
    }
}
