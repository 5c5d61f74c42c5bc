/*
 * Gives Point.Equals(object) its null check, which reports through Debugger.Assert.
 */
namespace Lexiglade;

public partial struct Point
{
    static partial void AssertPresent(object? value) => Debugger.Assert(value is not null, "");
}
