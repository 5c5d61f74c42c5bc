namespace Q7RModule.CommonLog;

/// <summary>A logger that must know when the game goes to the background and comes back.</summary>
public interface ICommonLogger
{
    void OnPause(bool isPaused);
}
