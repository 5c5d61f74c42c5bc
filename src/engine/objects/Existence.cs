using System.Diagnostics.CodeAnalysis;

namespace Lexiglade.Engine;

/// <summary>The one test that is false for none and for destroyed. Tasks outlive their object: ask after an await.</summary>
public static class Existence
{
    public static bool Exists([NotNullWhen(true)] this SceneObject? thing) => thing is { IsDestroyed: false };
    public static bool Exists([NotNullWhen(true)] this Component? thing) => thing is { IsDestroyed: false };
}
