namespace Q7RPlatform.Base;

/// <summary>Draws rectangles over everything else in a frame. Register with <see cref="ApplicationEventHelper.AddGuiListener"/>.</summary>
public interface IOnGUIListener
{
    void OnGuiPass(Overlay overlay);
}
