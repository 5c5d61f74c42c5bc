namespace Lexiglade.Store;

public enum UpdatePriority { NearlyNoNeed, Minor, Flexible, Recommended, StronglyRecommended, MustImmediately }

/// <summary>How urgently the player should move to a newer version.</summary>
public sealed record VersionSuggestion(UpdatePriority UpdatePriority);
