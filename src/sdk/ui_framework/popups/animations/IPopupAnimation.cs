namespace Q7RModule.Quokka;

/// <summary>How a popup opens and closes: a component on the popup's own object. Without one it does both at once.</summary>
public interface IPopupAnimation
{
    Task AnimationIn();
    Task AnimationOut();
}
