namespace Q7VXConfig;

/// <summary>The settings of the gifts that wait on the server.</summary>
public sealed class GiftwellConfig() : AddressSettings<GiftwellConfig>(ConfigKey.Giftwell);
