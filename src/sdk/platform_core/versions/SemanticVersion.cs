/*
 * Takes the first three dotted numbers found in a text and makes them the only basis of equality,
 * hashing and order, while the full text is kept just for display. The constructor does all the
 * parsing, so comparing never reads the text again.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Q7RModule.Utility;

/// <summary>A version by its three numbers, found anywhere in a text: "release 1.2.3-beta" equals "1.2.3".</summary>
public readonly partial record struct SemanticVersion : IComparable<SemanticVersion>
{
    private readonly (int Major, int Minor, int Patch) numbers;

    public SemanticVersion(string versionString)
    {
        VersionString = versionString ?? throw new ArgumentNullException(null, "Version string cannot be null!!");
        if (Pattern.Match(versionString) is not { Success: true } match)
            throw new InvalidCastException($"Version string is not semVer format! {versionString}");

        // Parsed as numbers, so 1.10.0 ranks above 1.9.5. A part above 2147483647 throws an
        // OverflowException.
        numbers = (Number(1), Number(2), Number(3));

        int Number(int group) => int.Parse(match.Groups[group].ValueSpan, NumberStyles.None, CultureInfo.InvariantCulture);
    }

    public string VersionString { get; }

    [GeneratedRegex(@"(\d+)\.(\d+)\.(\d+)")]
    private static partial Regex Pattern { get; }

    public static bool operator <(SemanticVersion left, SemanticVersion right) => left.CompareTo(right) < 0;
    public static bool operator <=(SemanticVersion left, SemanticVersion right) => left.CompareTo(right) <= 0;
    public static bool operator >(SemanticVersion left, SemanticVersion right) => left.CompareTo(right) > 0;
    public static bool operator >=(SemanticVersion left, SemanticVersion right) => left.CompareTo(right) >= 0;

    public int CompareTo(SemanticVersion other) => numbers.CompareTo(other.numbers);
    /// <summary>
    /// Replaces the record's own equality, which would also compare VersionString. GetHashCode must
    /// use the same field, or equal versions could hash apart.
    /// </summary>
    public bool Equals(SemanticVersion other) => numbers == other.numbers;
    public override int GetHashCode() => numbers.GetHashCode();
    public override string ToString() => VersionString;
}
