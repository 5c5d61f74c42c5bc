namespace Q7RModule.Utility;

/// <summary>A component that enters itself in the <see cref="WhiteBoard"/> under its type's name. Its end removes the entry.</summary>
public abstract class WhiteBoardSceneComponent<T> : Component where T : class
{
    public static new string Name => typeof(T).Name;
    public static T? Instance => WhiteBoard.Instance.Read<T>(Name);

    protected override void OnCreated() => WhiteBoard.Instance.Write(Name, Owner);
    protected override void OnDestroyed() => WhiteBoard.Instance.Erase(Name);
}
