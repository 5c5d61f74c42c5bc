using System.Runtime.CompilerServices;

namespace Q7RPlatform.Diagnostics;

/// <summary>Logs an assertion when a method of the class <paramref name="owner"/> gets an unusable argument. The method goes on.</summary>
public sealed class ArgumentCheck(string owner)
{
    public void NotEmpty(
        string? value, [CallerArgumentExpression(nameof(value))] string name = "", [CallerMemberName] string operation = "")
    {
        if (string.IsNullOrEmpty(value))
            Debugger.Assert(false, $"{owner}.{operation} {name} instance is null or empty");
    }

    public void AtLeast(
        int least, int value, [CallerArgumentExpression(nameof(value))] string name = "", [CallerMemberName] string operation = "")
    {
        if (value < least)
            Debugger.Assert(false, $"{owner}.{operation} {name} instance is less than 0");
    }
}
