namespace Lexiglade.Devtools;

/// <summary>Makes a public method without arguments a button of the pad, once its object is in the <see cref="CheatManager"/>.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CheatAttribute(string buttonName) : Attribute
{
    public string ButtonName => buttonName;
}
