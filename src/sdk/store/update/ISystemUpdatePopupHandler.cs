namespace Lexiglade.Store;

/// <summary>Starts the platform's own update.</summary>
public interface ISystemUpdatePopupHandler
{
    bool IsAvailable();
    Task Show();
}
