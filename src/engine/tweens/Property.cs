using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>Up to four numbers of a target that a tween can move. Tweens meet where target, name and axes do.</summary>
internal abstract class Property(string? name)
{
    public string? Name => name;

    public abstract Vector4 Get(object? target);
    public abstract void Set(object? target, Vector4 value);
}

/// <summary>What all targets of a kind have: one of these serves all their tweens.</summary>
internal sealed class Property<T>(string name, Func<T, Vector4> get, Action<T, Vector4> set) : Property(name) where T : class
{
    public override Vector4 Get(object? target) => get((T)target!);
    public override void Set(object? target, Vector4 value) => set((T)target!, value);
}

/// <summary>Any number, wherever it is kept.</summary>
internal sealed class LooseNumber(string? name, Func<float> get, Action<float> set) : Property(name)
{
    public override Vector4 Get(object? target) => new(get());
    public override void Set(object? target, Vector4 value) => set(value.X);
}

/// <summary>A number that is kept nowhere, and only told.</summary>
internal sealed class ToldNumber(float start, Action<float> tell) : Property(null)
{
    public override Vector4 Get(object? target) => new(start);
    public override void Set(object? target, Vector4 value) => tell(value.X);
}
