using Q7RPlatform.Core;

namespace Q7RModule.Core;

/// <summary>Keeps the player from using the screen. Locks are not counted: one <see cref="Unlock"/> ends them all.</summary>
public static class ScreenLock
{
    private sealed class State
    {
        public bool IsLock;
    }

    public static bool IsLock { get => Run.State<State>().IsLock; private set => Run.State<State>().IsLock = value; }

    /// <summary>
    /// Whether this lock or <see cref="ScreenMultiLock"/> is on. Locks stop clicks, but code that polls the input must check this.
    /// </summary>
    public static bool IsAnyLock => IsLock || ScreenMultiLock.IsLock;

    public static string Text { get => IndicatorWithMessage.Text; set => IndicatorWithMessage.Text = value; }

    public static void Lock(string message) => Lock(true, message);

    /// <summary>Without the curtain, the lock is invisible and the message is not shown.</summary>
    public static void Lock(bool enableCurtain = false, string message = IndicatorWithMessage.Loading)
    {
        if (!IsAnyLock)
            LockOut.Begin();

        IndicatorWithMessage.Show(enableCurtain, message);
        IsLock = true;
    }

    public static void Unlock()
    {
        IndicatorWithMessage.Hide();
        IsLock = false;
    }

    /// <summary>
    /// Locks the screen until the work ends, but not longer than a player should wait. Late work goes on behind the unlocked screen.
    /// </summary>
    /// <returns>Whether the work has ended in time.</returns>
    public static async Task<bool> During(Task work)
    {
        Lock(enableCurtain: true);
        await Task.WhenAny(work, LockOut.Until(() => work.IsCompleted).AsTask());
        Unlock();
        return work.IsCompleted;
    }

    /// <summary>Locks the screen until the returned object is disposed. Returns null if the screen is locked already.</summary>
    public static DisposeGuard? Hold()
    {
        if (IsLock)
            return null;

        Lock(enableCurtain: true);
        return new DisposeGuard(null, Unlock);
    }
}
