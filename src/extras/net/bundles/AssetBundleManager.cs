namespace Q7RModule.AssetBundleManager;

/// <summary>Marks an object of a scene, and does nothing else. <see cref="AssetBundleHelper"/> does the work.</summary>
public sealed class AssetBundleManager : Component;
