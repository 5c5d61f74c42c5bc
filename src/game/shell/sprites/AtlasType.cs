namespace Lexiglade.Shell;

/// <summary>The families of sprites that are only needed by one feature.</summary>
public enum AtlasType { EMOJI, HardLevelAtlas, ClearAtlas, DailyMission }
