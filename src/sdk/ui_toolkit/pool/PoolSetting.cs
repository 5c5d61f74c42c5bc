namespace Q7RModule.CXPool;

/// <summary>The pool's settings, as the resource holds them.</summary>
public sealed class PoolSetting
{
    public const string AssetName = "CXPoolSetting";

    /// <summary>How many objects of a template are worth keeping.</summary>
    public sealed record WarmUpInfo(string itemName, int count);

    /// <summary>The resource paths of the templates that have a pool from the start.</summary>
    public string?[] prefabs { get; init; } = [];

    /// <summary>The folder that is searched first for all other templates.</summary>
    public string prefabPath { get; init; } = "";

    public List<WarmUpInfo> warmUpInfos { get; init; } = [];
}
