namespace Q7RModule.Quokka;

/// <summary>
/// The opening and closing animation of a popup: a component on the popup's object. Without one, the popup opens and closes at once.
/// </summary>
public interface IPopupAnimation
{
    Task AnimationIn();
    Task AnimationOut();
}
