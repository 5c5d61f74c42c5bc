using Q7RPlatform.Core;

namespace Q7RModule.Core;

/// <summary>Keeps the player's hands off the screen. It is on or off: one <see cref="Unlock"/> ends any number of locks.</summary>
public static class ScreenLock
{
    private sealed class State
    {
        public bool IsLock;
    }

    public static bool IsLock { get => Run.State<State>().IsLock; private set => Run.State<State>().IsLock = value; }

    /// <summary>This lock or the counted one. A lock stops clicks by itself, but whoever polls the pointer or a key has to ask.</summary>
    public static bool IsAnyLock => IsLock || ScreenMultiLock.IsLock;

    public static string Text { get => IndicatorWithMessage.Text; set => IndicatorWithMessage.Text = value; }

    public static void Lock(string message) => Lock(true, message);

    /// <summary>Without a curtain nothing is seen, not even the message.</summary>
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

    /// <summary>Locks with the curtain during the work, but not for too long: late work goes on behind the free screen.</summary>
    /// <returns>Whether the work has ended in time.</returns>
    public static async Task<bool> During(Task work)
    {
        Lock(enableCurtain: true);
        await Task.WhenAny(work, LockOut.Until(() => work.IsCompleted).AsTask());
        Unlock();
        return work.IsCompleted;
    }

    /// <summary>Locks with the curtain until the result is disposed of. A lock that is on already is another's, and stays.</summary>
    public static DisposeGuard? Hold()
    {
        if (IsLock)
            return null;

        Lock(enableCurtain: true);
        return new DisposeGuard(null, Unlock);
    }
}
