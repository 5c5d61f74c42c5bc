namespace Q7RPlatform.Base;

/// <summary>A service that draws in the last pass of a frame, above everything.</summary>
public interface IOnGUIListener
{
    void OnGuiPass();
}
