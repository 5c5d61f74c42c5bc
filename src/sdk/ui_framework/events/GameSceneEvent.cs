namespace Q7RModule.SceneBase;

/// <summary>The steps of scenes and pages.</summary>
public abstract class GameSceneEvent : StepEvents<GameSceneEvent>;
