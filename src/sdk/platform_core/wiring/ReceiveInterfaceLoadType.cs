namespace Q7RModule.Pangolin;

/// <summary>The load stage at which a marked property is set, or a marked method called.</summary>
public enum ReceiveInterfaceLoadType { EditorLoad = -1, AfterFirstScene, BeforeFirstScene, AfterCodeLoad, BeforeSplash, Earliest }
