namespace Lexiglade.Store;

/// <summary>How urgently the player should move to a newer version, from the least.</summary>
public enum UpdatePriority { NearlyNoNeed, Minor, Flexible, Recommended, StronglyRecommended, MustImmediately }
