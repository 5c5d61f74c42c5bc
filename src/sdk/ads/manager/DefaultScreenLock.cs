using Q7RModule.Core;

namespace Corvella.Promotion;

/// <summary>The SDK's own lock, with its curtain and the message.</summary>
public sealed class DefaultScreenLock : IScreenLock
{
    public void Lock(string displayMessage) => ScreenLock.Lock(displayMessage);
    public void Unlock() => ScreenLock.Unlock();
}
