namespace Q7RPlatform.Base;

/// <summary>A service that fills rectangles in the last pass of a picture.</summary>
public interface IOnGUIListener
{
    void OnGuiPass(Overlay overlay);
}
