namespace Lexiglade.Engine;

/// <summary>An object's sequences by name; one plays at a time.</summary>
public sealed class Animations : Component
{
    private readonly Dictionary<string, Action<Sequence>> known = [];

    public Animations Define(string name, Action<Sequence> steps)
    {
        known[name] = steps;
        return this;
    }

    /// <summary>Stops the one that plays. An unknown name is an error line and a sequence that ends at once.</summary>
    public Sequence Play(string name)
    {
        Tweens.Kill(this);
        var sequence = new Sequence(this);
        if (known.TryGetValue(name, out var steps))
            steps(sequence);
        else
            Log.Error($"{Owner} has no animation named '{name}'.");

        return sequence;
    }
}
