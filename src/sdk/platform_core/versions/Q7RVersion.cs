namespace Q7RModule.Utility;

/// <summary>A version of the app: its three numbers, its build code, or both. Where both sides have a code, the codes decide.</summary>
/// <remarks>
/// The operators use <see cref="CompareTo"/>, which ignores a part that one side lacks. <c>Equals</c> compares both parts.
/// </remarks>
public readonly struct Q7RVersion : IComparable<Q7RVersion>, IEquatable<Q7RVersion>
{
    private readonly SemanticVersion? semanticVersion;
    private readonly int? versionCode;

    public Q7RVersion(string? version, int? code = null)
    {
        if (version == null && code == null)
            throw new ArgumentNullException(null, "Both cannot be null!");

        semanticVersion = version == null ? null : new SemanticVersion(version);
        versionCode = code;
    }

    public Q7RVersion(int code) => versionCode = code;

    public static bool operator ==(Q7RVersion left, Q7RVersion right) => left.CompareTo(right) == 0;
    public static bool operator !=(Q7RVersion left, Q7RVersion right) => left.CompareTo(right) != 0;
    public static bool operator <(Q7RVersion left, Q7RVersion right) => left.CompareTo(right) < 0;
    public static bool operator <=(Q7RVersion left, Q7RVersion right) => left.CompareTo(right) <= 0;
    public static bool operator >(Q7RVersion left, Q7RVersion right) => left.CompareTo(right) > 0;
    public static bool operator >=(Q7RVersion left, Q7RVersion right) => left.CompareTo(right) >= 0;

    public bool HasSemanticVersion() => semanticVersion != null;
    public bool HasVersionCode() => versionCode != null;

    /// <exception cref="InvalidOperationException">One side has only numbers, the other only a code.</exception>
    public int CompareTo(Q7RVersion other)
    {
        int? byCode = other.versionCode is { } code ? versionCode?.CompareTo(code) : null;
        int? byNumbers = other.semanticVersion is { } numbers ? semanticVersion?.CompareTo(numbers) : null;
        if (byCode == null && byNumbers == null && !Equals(default) && !other.Equals(default))
            throw new InvalidOperationException("The SemVer and the Code are not comparable!");

        return byCode is { } decided and not 0 ? decided : byNumbers ?? 0;
    }

    public bool Equals(Q7RVersion other) => semanticVersion == other.semanticVersion && versionCode == other.versionCode;
    public override bool Equals(object? obj) => obj is Q7RVersion other && Equals(other);
    public override int GetHashCode() => HashCode.Combine(semanticVersion, versionCode);

    public override string ToString() => HasSemanticVersion() && HasVersionCode()
        ? $"Version: {semanticVersion}, BundleVersionCode: {versionCode}"
        : $"{semanticVersion}{versionCode}";
}
