using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>The recipe of confetti, sparkles, coins or leaves, in layout units, seconds and degrees.</summary>
/// <remarks>Of a pair, each particle draws a value by chance between its ends.</remarks>
public sealed record ParticleEffect
{
    /// <summary>Each particle is one of these.</summary>
    public required IReadOnlyList<Art> Arts { get; init; }

    /// <summary>Each particle is tinted with one of these.</summary>
    public IReadOnlyList<Color> Colors { get; init; } = [Color.White];

    /// <summary>How many come at once when it is played.</summary>
    public int Burst { get; init; }

    /// <summary>How many come in a second from then on, for <see cref="Duration"/>.</summary>
    public float Rate { get; init; }
    public float Duration { get; init; } = float.PositiveInfinity;

    public (float Least, float Most) Life { get; init; } = (1, 1);
    public (float Least, float Most) Speed { get; init; }

    /// <summary>0 is to the right, 90 upwards.</summary>
    public (float Least, float Most) Direction { get; init; } = (0, 360);

    public (float Least, float Most) Scale { get; init; } = (1, 1);

    /// <summary>In degrees a second. Particles that spin also begin at any angle.</summary>
    public (float Least, float Most) Spin { get; init; }

    public Vector2 Gravity { get; init; }

    /// <summary>How quickly the air brakes them: at 1 they lose about two thirds of their speed in a second.</summary>
    public float Drag { get; init; }

    /// <summary>How often in a second they tumble over, as paper and coins do.</summary>
    public float Tumble { get; init; }

    /// <summary>What their scale is multiplied with by the end of their life.</summary>
    public float EndScale { get; init; } = 1;

    /// <summary>The shares of their life in which they appear and fade away.</summary>
    public float FadeIn { get; init; }

    /// <inheritdoc cref="FadeIn"/>
    public float FadeOut { get; init; } = .3f;

    /// <summary>Only decoration: it slows down and fades with <see cref="Ambient"/>, so that the page can come to rest.</summary>
    public bool IsAmbient { get; init; }
}
