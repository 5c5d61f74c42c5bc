namespace Lexiglade.Devtools;

/// <summary>
/// Shows a public method without arguments as a button of the pad, once its object was added to the <see cref="CheatManager"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CheatAttribute(string buttonName) : Attribute
{
    public string ButtonName => buttonName;
}
