namespace Lexiglade.Store;

/// <summary>How urgently the player should update, from the least urgent to the most.</summary>
public enum UpdatePriority { NearlyNoNeed, Minor, Flexible, Recommended, StronglyRecommended, MustImmediately }
