namespace Q7RModule.Quokka;

/// <summary>What <see cref="PageManager"/> asks of a page.</summary>
public interface IPageHandler : IHandler, IEscapeListener
{
    void Show();
    void Hide();
    string GetName();
}
