namespace Q7RModule.Utility;

/// <summary>A component that stands on the <see cref="WhiteBoard"/> under its type's name. Of two, either one's end erases it.</summary>
public abstract class WhiteBoardSceneComponent<T> : Component where T : class
{
    public static new string Name => typeof(T).Name;
    public static T? Instance => WhiteBoard.Instance.Read<T>(Name);

    protected override void OnCreated() => WhiteBoard.Instance.Write(Name, Owner);
    protected override void OnDestroyed() => WhiteBoard.Instance.Erase(Name);
}
