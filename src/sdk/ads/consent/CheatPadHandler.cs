namespace Q7RModule.CXConsent;

/// <summary>Lets a developer show a tool above the consent windows. The game has none.</summary>
public interface CheatPadHandler
{
    void AddCheatPadView();
    void RemoveCheatPadView();
}
