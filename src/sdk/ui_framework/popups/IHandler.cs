namespace Q7RModule.Quokka;

/// <summary>The four hooks of one of the SDK's popups, pages or overlays, in the order in which they run.</summary>
public interface IHandler
{
    void OnWillEnter(object? param);
    void OnDidEnter(object? param);
    void OnWillLeave();
    void OnDidLeave();
}
