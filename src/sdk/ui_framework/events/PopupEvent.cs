namespace Q7RModule.SceneBase;

/// <summary>The steps of popups.</summary>
public abstract class PopupEvent : StepEvents<PopupEvent>;
