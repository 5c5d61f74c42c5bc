/*
 * Carries one suggestion from the server's JSON, and derives the typed version and priority by
 * which StoreUpdateChecker filters and sorts.
 */
using Q7RModule.Utility;

namespace Lexiglade.Store;

/// <summary>A version that the server recommends, as it was sent.</summary>
public sealed class VersionSuggestion
{
    public string? version { get; init; }
    public int versionCode { get; init; }
    public int priority { get; init; }
    public string? message { get; init; }

    public Q7RVersion TargetVersion => new(version, versionCode);
    /// <summary>
    /// Numbers out of range move to the nearest end: -3 gives NearlyNoNeed, and 9 gives
    /// MustImmediately.
    /// </summary>
    public UpdatePriority UpdatePriority => (UpdatePriority)Math.Clamp(priority, 0, (int)UpdatePriority.MustImmediately);

    public override string ToString() => $"({version}, {versionCode}, {(UpdatePriority)priority}, {message})";
}
