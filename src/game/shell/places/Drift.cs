namespace Lexiglade.Shell;

/// <summary>One kind of thing in the air of a background, such as leaves: Count at a time, between two heights of the stage.</summary>
internal sealed record Drift(ParticleEffect Kind, int Count, float Top, float Bottom, params string[] Colors)
{
    /// <summary>Returns the effect for an area that is this many stages wide. Half of the things are there from the start.</summary>
    public ParticleEffect Over(float stages) => Kind with
    {
        Colors = [.. Colors.Select(Color.Hex)],
        Burst = (int)MathF.Ceiling(Count * stages / 2),
        Rate = Count * stages * 2 / (Kind.Life.Least + Kind.Life.Most),
        IsAmbient = true,
    };
}
