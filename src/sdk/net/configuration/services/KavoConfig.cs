namespace Q7VXConfig;

/// <summary>The settings of the record of paying players.</summary>
public sealed class KavoConfig() : AddressSettings<KavoConfig>(ConfigKey.Kavo);
