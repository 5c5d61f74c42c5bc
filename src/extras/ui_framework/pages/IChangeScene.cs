namespace Q7RModule.Quokka;

/// <summary>Gets the progress of a change of the engine's scene.</summary>
public interface IChangeScene
{
    void OnChangeSceneUpdate(float progress);
    void OnChangeSceneComplete();
}
