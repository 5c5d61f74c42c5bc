using System.Globalization;
using System.Runtime.CompilerServices;

namespace Q7RPlatform.Diagnostics;

/// <summary>
/// The interpolated text of a verbose or debug line. If nobody would see the line, the text is not built and its expressions do not run.
/// </summary>
[InterpolatedStringHandler]
public ref struct LogText
{
    private DefaultInterpolatedStringHandler text;

    public LogText(int literalLength, int formattedCount, out bool wanted)
    {
        IsWanted = wanted = Debugger.IsWanted(LogLevel.Debug);
        if (wanted)
            text = new DefaultInterpolatedStringHandler(literalLength, formattedCount, CultureInfo.InvariantCulture);
    }

    internal bool IsWanted { get; }

    public void AppendLiteral(string value) => text.AppendLiteral(value);

    /// <summary>Takes no more of a long text than the line can hold.</summary>
    public void AppendFormatted(string? value) => text.AppendFormatted(value.AsSpan(0, Math.Min(value?.Length ?? 0, Debugger.LongestLine)));

    public void AppendFormatted<T>(T value, int alignment = 0, string? format = null) => text.AppendFormatted(value, alignment, format);

    internal string Finish() => text.ToStringAndClear();
}
