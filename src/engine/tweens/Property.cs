using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>Up to four numbers of a target that tweens can move. A tween replaces an older one with equal target, name and axes.</summary>
internal abstract class Property(string? name)
{
    public string? Name => name;

    public abstract Vector4 Get(object? target);
    public abstract void Set(object? target, Vector4 value);
}

/// <summary>A property that all targets of one type have. One instance serves all their tweens.</summary>
internal sealed class Property<T>(string name, Func<T, Vector4> get, Action<T, Vector4> set) : Property(name) where T : class
{
    public override Vector4 Get(object? target) => get((T)target!);
    public override void Set(object? target, Vector4 value) => set((T)target!, value);
}

/// <summary>A number that two delegates read and write.</summary>
internal sealed class LooseNumber(string? name, Func<float> get, Action<float> set) : Property(name)
{
    public override Vector4 Get(object? target) => new(get());
    public override void Set(object? target, Vector4 value) => set(value.X);
}

/// <summary>A number that is not stored, but only passed to a callback.</summary>
internal sealed class ReportedNumber(float start, Action<float> report) : Property(null)
{
    public override Vector4 Get(object? target) => new(start);
    public override void Set(object? target, Vector4 value) => report(value.X);
}
