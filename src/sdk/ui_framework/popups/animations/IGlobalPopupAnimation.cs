namespace Q7RModule.Quokka;

/// <summary>Replaces the animations of the popups that it accepts; the question just before tells it which one it serves.</summary>
public interface IGlobalPopupAnimation : IPopupAnimation
{
    bool CanAnimateIn(string popupName);
    bool CanAnimateOut(string popupName);
}
