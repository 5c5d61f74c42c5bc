namespace Q7RPlatform.Base;

/// <summary>
/// Gets the focus, pause and quit events without being a component. Register with <see cref="ApplicationEventHelper.AddListener"/>.
/// </summary>
public interface IApplicationEventListener
{
    /// <summary>Listeners with a smaller number are called first, and equal ones in the order of their registration.</summary>
    int callbackOrder => 0;

    void OnAppFocus(bool focused) { }
    void OnAppPause(bool paused) { }
    void OnAppQuit() { }
}
