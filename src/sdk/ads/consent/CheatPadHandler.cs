namespace Q7RModule.CXConsent;

/// <summary>Lets a developer lay a tool of their own over the consent windows. The game has none.</summary>
public interface CheatPadHandler
{
    void AddCheatPadView();
    void RemoveCheatPadView();
}
