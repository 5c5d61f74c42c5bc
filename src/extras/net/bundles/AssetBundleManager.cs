namespace Q7RModule.AssetBundleManager;

/// <summary>Marks a scene's object as the bundles' own. The work is done by <see cref="AssetBundleHelper"/>.</summary>
public sealed class AssetBundleManager : Component;
