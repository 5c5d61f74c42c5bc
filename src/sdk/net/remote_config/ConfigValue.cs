using System.Globalization;

namespace Lexiglade.Net;

/// <summary>Where a value of the remote configuration came from. StaticValue means that the key has no value.</summary>
public enum ValueSource { DefaultValue, RemoteValue, StaticValue }

/// <summary>
/// One value of the remote configuration. If the text does not fit the wanted type, this is reported and the result is 0 or false.
/// </summary>
public readonly record struct ConfigValue(ValueSource Source, string StringValue)
{
    public long LongValue => Checked(long.TryParse(StringValue, CultureInfo.InvariantCulture, out long value), "long", value);

    public double DoubleValue =>
        Checked(double.TryParse(StringValue, NumberStyles.Float, CultureInfo.InvariantCulture, out double value), "double", value);

    public bool BoolValue => Checked(bool.TryParse(StringValue, out bool value), "bool", value);

    public override string ToString() => $"ConfigValue[{StringValue}-{Source}]";

    private T Checked<T>(bool isParsed, string kind, T value)
    {
        if (!isParsed)
            InternalLog.Assert(false, $"{this} Failed to parse {StringValue} as {kind}");

        return value;
    }
}
