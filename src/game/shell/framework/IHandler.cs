namespace Tessel;

/// <summary>The four hooks of a page or a popup, in the order in which they run.</summary>
public interface IHandler
{
    void OnWillEnter(object? param);
    void OnDidEnter(object? param);
    void OnWillLeave();
    void OnDidLeave();
}
