namespace Q7RPlatform.Base;

/// <summary>A service that wants to hear of focus, pause and quit without owning a scene object.</summary>
public interface IApplicationEventListener
{
    /// <summary>Smaller numbers are told first; equal ones in the order in which they registered.</summary>
    int callbackOrder => 0;

    void OnAppFocus(bool focused) { }
    void OnAppPause(bool paused) { }
    void OnAppQuit() { }
}
