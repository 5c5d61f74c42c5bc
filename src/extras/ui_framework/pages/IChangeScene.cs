namespace Q7RModule.Quokka;

/// <summary>Hears how far a change of the engine's scene has come.</summary>
public interface IChangeScene
{
    void OnChangeSceneUpdate(float progress);
    void OnChangeSceneComplete();
}
