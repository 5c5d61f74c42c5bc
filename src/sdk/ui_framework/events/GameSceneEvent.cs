namespace Q7RModule.SceneBase;

/// <summary>Events for the opening and closing of scenes and pages.</summary>
public abstract class GameSceneEvent : StepEvents<GameSceneEvent>;
