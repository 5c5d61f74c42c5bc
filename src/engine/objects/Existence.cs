using System.Diagnostics.CodeAnalysis;

namespace Lexiglade.Engine;

/// <summary>Tells whether something is neither null nor destroyed. Check this after an await, because tasks outlive their object.</summary>
public static class Existence
{
    public static bool Exists([NotNullWhen(true)] this SceneObject? thing) => thing is { IsDestroyed: false };
    public static bool Exists([NotNullWhen(true)] this Component? thing) => thing is { IsDestroyed: false };
}
