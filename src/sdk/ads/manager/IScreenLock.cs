namespace Corvella.Promotion;

/// <summary>Blocks the player's input while a full-screen ad opens and closes.</summary>
public interface IScreenLock
{
    void Lock(string displayMessage);
    void Unlock();
}
