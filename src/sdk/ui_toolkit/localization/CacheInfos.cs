using Q7RModule.ResourceCacheSystem;
using Q7RModule.SdfTextCacheSystem;

namespace Q7RModule.Localization;

/// <summary>The older form of a <see cref="FontAssetCacheScriptable"/>, which may still lie beside the string tables.</summary>
public sealed record FontCacheInfo(FontAsset[] fonts);

/// <summary>The older form of a <see cref="MaterialCacheScriptable"/>.</summary>
public sealed record MaterialCacheInfo(Material[] materials);

/// <summary>The older form of a <see cref="SpriteCacheScriptable"/>.</summary>
public sealed record SpriteCacheInfo(SpriteAtlas[] atlases, Sprite[] sprites);
