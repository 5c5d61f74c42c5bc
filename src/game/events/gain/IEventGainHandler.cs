namespace Lexiglade.Events;

/// <summary>An event whose button shows what the last games have gained.</summary>
public interface IEventGainHandler
{
    /// <summary>Whether there is a gain to show.</summary>
    bool CanAnimation();

    int GetCurrentProgressInGame();
    int GetCurrentProgress();
    int GetMaxProgress();
    Task GainAnimation();
    void OnComplete();
}
