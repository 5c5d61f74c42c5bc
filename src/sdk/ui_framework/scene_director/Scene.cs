using Q7RModule.Core;

namespace Lexiglade.UiFramework;

/// <summary>The scene director, of which the game uses the lock: <see cref="ScreenLock"/>, with a mark of its own.</summary>
public static partial class Scene
{
    private sealed class LockState
    {
        public bool IsLocked;
    }

    public static bool IsLocked { get => Run.State<LockState>().IsLocked; private set => Run.State<LockState>().IsLocked = value; }

    public static void Lock(string message) => Lock(true, message);

    public static void Lock(bool enableCurtain = false, string message = IndicatorWithMessage.Loading)
    {
        ScreenLock.Lock(enableCurtain, message);
        IsLocked = true;
    }

    public static void Unlock()
    {
        ScreenLock.Unlock();
        IsLocked = false;
    }
}
