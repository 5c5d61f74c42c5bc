namespace Q7RPlatform.Core;

/// <summary>The store names, under the name by which the modules ask for them.</summary>
public static class Constants
{
    public static IReadOnlyDictionary<PlatformContext.StoreType, string> storeLabels => StoreTypeExtensions.storeLabels;
    public static IReadOnlyDictionary<PlatformContext.StoreType, string> storeAbbr => StoreTypeExtensions.storeAbbr;
}
