namespace Q7RModule.Utility;

/// <summary>The items of a <see cref="VerticalAutoContent"/>. Their heights must add up to the total.</summary>
public interface IAutoContentGenerator
{
    /// <summary>Takes an object back, to keep or to destroy.</summary>
    void OnRelease(SceneObject item);

    SceneObject? OnInstantiate();
    void OnUpdateItemInfo(int index, SceneObject item);
    float GetTotalSize();
    float GetSize(int index);
}
