namespace Lexiglade.Store;

/// <summary>Starts an update in the way of the platform.</summary>
public interface ISystemUpdatePopupHandler
{
    bool IsAvailable();
    Task Show();
}
