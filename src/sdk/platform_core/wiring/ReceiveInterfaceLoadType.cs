namespace Q7RModule.Pangolin;

/// <summary>The load stage at which a receiver is served.</summary>
public enum ReceiveInterfaceLoadType { EditorLoad = -1, AfterFirstScene, BeforeFirstScene, AfterCodeLoad, BeforeSplash, Earliest }
