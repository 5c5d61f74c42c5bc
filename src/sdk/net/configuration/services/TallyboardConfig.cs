namespace Q7VXConfig;

/// <summary>The settings of the leaderboards.</summary>
public sealed class TallyboardConfig() : AddressSettings<TallyboardConfig>(ConfigKey.Tallyboard);
