namespace Q7RPlatform.Core;

/// <summary>The names of the stores, for modules that expect them in a class of this name.</summary>
public static class Constants
{
    public static IReadOnlyDictionary<PlatformContext.StoreType, string> storeLabels => StoreTypeExtensions.storeLabels;
    public static IReadOnlyDictionary<PlatformContext.StoreType, string> storeAbbr => StoreTypeExtensions.storeAbbr;
}
