namespace Q7RModule.Quokka;

/// <summary>Replaces the animations of the popups that it accepts. The question just before each animation names its popup.</summary>
public interface IGlobalPopupAnimation : IPopupAnimation
{
    bool CanAnimateIn(string popupName);
    bool CanAnimateOut(string popupName);
}
