namespace Lexiglade.Shell;

/// <summary>The families of sprites, each of which only one feature needs.</summary>
public enum AtlasType { EMOJI, HardLevelAtlas, ClearAtlas, DailyMission }
