namespace Corvella.Promotion;

/// <summary>Keeps the player's hands off the game around a full-screen ad.</summary>
public interface IScreenLock
{
    void Lock(string displayMessage);
    void Unlock();
}
