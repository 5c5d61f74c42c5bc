using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Accounts;

/// <summary>Enters the home page anew after a restore: once, and only when every data set is written.</summary>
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
