namespace Q7RModule.Quokka;

/// <summary>The methods that <see cref="PageManager"/> calls on a page.</summary>
public interface IPageHandler : IHandler, IEscapeListener
{
    void Show();
    void Hide();
    string GetName();
}
