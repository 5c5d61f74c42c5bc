namespace Lexiglade.Shell;

/// <summary>One kind of thing in a scene's air: so many at a time, born between two heights of the stage.</summary>
internal sealed record Drift(ParticleEffect Kind, int Count, float Top, float Bottom, params string[] Colors)
{
    /// <summary>The effect for a width of so many stages. Half of them are there from the start.</summary>
    public ParticleEffect Over(float stages) => Kind with
    {
        Colors = [.. Colors.Select(Color.Hex)],
        Burst = (int)MathF.Ceiling(Count * stages / 2),
        Rate = Count * stages * 2 / (Kind.Life.Least + Kind.Life.Most),
        IsAmbient = true,
    };
}
