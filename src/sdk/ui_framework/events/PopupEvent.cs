namespace Q7RModule.SceneBase;

/// <summary>Events for the opening and closing of popups.</summary>
public abstract class PopupEvent : StepEvents<PopupEvent>;
