using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>The settings of confetti, sparkles, coins or leaves, in layout units, seconds and degrees.</summary>
/// <remarks>For a pair of numbers, each particle gets a random value between the two.</remarks>
public sealed record ParticleEffect
{
    /// <summary>Each particle is one of these.</summary>
    public required IReadOnlyList<Art> Arts { get; init; }

    /// <summary>Each particle is tinted with one of these.</summary>
    public IReadOnlyList<Color> Colors { get; init; } = [Color.White];

    /// <summary>How many particles appear at once when the effect starts.</summary>
    public int Burst { get; init; }

    /// <summary>How many particles then appear in each second, for <see cref="Duration"/>.</summary>
    public float Rate { get; init; }
    public float Duration { get; init; } = float.PositiveInfinity;

    public (float Least, float Most) Life { get; init; } = (1, 1);
    public (float Least, float Most) Speed { get; init; }

    /// <summary>The direction of the movement: 0 is to the right, 90 upwards.</summary>
    public (float Least, float Most) Direction { get; init; } = (0, 360);

    public (float Least, float Most) Scale { get; init; } = (1, 1);

    /// <summary>In degrees a second. Particles that spin also begin at a random angle.</summary>
    public (float Least, float Most) Spin { get; init; }

    public Vector2 Gravity { get; init; }

    /// <summary>How much the air slows the particles: at 1 they lose about two thirds of their speed in a second.</summary>
    public float Drag { get; init; }

    /// <summary>How often in a second they tumble over, as paper and coins do.</summary>
    public float Tumble { get; init; }

    /// <summary>The particles' scale at the end of their life, as a multiple of the scale at its start.</summary>
    public float EndScale { get; init; } = 1;

    /// <summary>The share of a particle's life in which it appears or fades away.</summary>
    public float FadeIn { get; init; }

    /// <inheritdoc cref="FadeIn"/>
    public float FadeOut { get; init; } = .3f;

    /// <summary>Whether the effect is only decoration, which slows down and fades with <see cref="Ambient"/>.</summary>
    public bool IsAmbient { get; init; }
}
