using CoreLock = Q7RModule.Core.ScreenLock;

namespace Q7RModule.Utility;

/// <summary>The module core's on-and-off lock, under the name that the utility module has for it.</summary>
public static class ScreenLock
{
    public static bool IsLock => CoreLock.IsLock;
    public static string Text { get => CoreLock.Text; set => CoreLock.Text = value; }

    public static void Lock() => CoreLock.Lock(false, "");
    public static void Lock(bool enableCurtain) => CoreLock.Lock(enableCurtain);
    public static void Lock(string message) => CoreLock.Lock(message);
    public static void Lock(bool enableCurtain, string message) => CoreLock.Lock(enableCurtain, message);
    public static void Unlock() => CoreLock.Unlock();
}
