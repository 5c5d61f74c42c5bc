namespace Lexiglade.Store;

/// <summary>The steps of urgency, from the least.</summary>
public enum UpdatePriority { NearlyNoNeed, Minor, Flexible, Recommended, StronglyRecommended, MustImmediately }

/// <summary>How urgently the player should move to a newer version.</summary>
public sealed record VersionSuggestion(UpdatePriority UpdatePriority);
