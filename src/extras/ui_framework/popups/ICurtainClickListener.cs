namespace Q7RModule.Quokka;

/// <summary>A popup that decides for itself what a click on its <see cref="PopupCurtainHolder"/> does.</summary>
public interface ICurtainClickListener
{
    void OnClickCurtain();
}
