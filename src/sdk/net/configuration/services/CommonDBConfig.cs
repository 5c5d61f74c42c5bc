namespace Q7VXConfig;

/// <summary>The settings of the shared key-value store.</summary>
public sealed class CommonDBConfig() : AddressSettings<CommonDBConfig>(ConfigKey.CommonDB);
