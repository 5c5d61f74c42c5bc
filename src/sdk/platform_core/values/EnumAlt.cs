namespace Q7RModule.Utility;

/// <summary>The base of an enumeration to which other modules can add values. Only the numbers are compared, never the names.</summary>
/// <typeparam name="T">The deriving class.</typeparam>
public class EnumAlt<T> : IEquatable<EnumAlt<T>>, IEquatable<int>, IComparable
{
    private readonly int val;
    private readonly string name;

    protected EnumAlt(int val, string name) => (this.val, this.name) = (val, name);

    public static explicit operator int(EnumAlt<T> value) => value.val;
    public static explicit operator EnumAlt<T>(int number) => new(number, "");
    public static bool operator ==(EnumAlt<T>? left, EnumAlt<T>? right) => left?.val == right?.val;
    public static bool operator !=(EnumAlt<T>? left, EnumAlt<T>? right) => !(left == right);
    public static bool operator ==(EnumAlt<T> left, int right) => left.val == right;
    public static bool operator !=(EnumAlt<T> left, int right) => left.val != right;

    public bool Equals(EnumAlt<T>? other) => this == other;
    public bool Equals(int other) => val == other;

    /// <inheritdoc cref="CompareTo"/>
    public override bool Equals(object? obj) => CompareTo(obj) == 0;

    /// <exception cref="ArgumentException">The other is neither a value of this enumeration nor an <c>int</c>.</exception>
    public int CompareTo(object? obj) => obj switch
    {
        EnumAlt<T> other => val.CompareTo(other.val),
        int number => val.CompareTo(number),
        _ => throw new ArgumentException(),
    };

    public override int GetHashCode() => val;
    public override string ToString() => name;
}
