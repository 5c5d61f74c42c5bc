namespace Q7RModule.Quokka;

/// <summary>Covers the screen while <see cref="PageManager"/> changes the page, and uncovers it again.</summary>
public interface IPageTransition
{
    Task TransitionIn(IPageHandler page);
    Task TransitionOut(IPageHandler page);
}
