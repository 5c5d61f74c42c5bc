namespace Lexiglade.Store;

/// <summary>Starts the platform's own way to an update.</summary>
public interface ISystemUpdatePopupHandler
{
    bool IsAvailable();
    Task Show();
}
