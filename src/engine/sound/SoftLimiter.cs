namespace Lexiglade.Engine;

/// <summary>Lowers the volume while the sum of all voices would clip, then slowly raises it again. Quiet sound is unchanged.</summary>
internal sealed class SoftLimiter
{
    /// <summary>The level from which peaks are bent towards 1. Music and one effect stay below it.</summary>
    private const float Knee = 0.75f;

    /// <summary>Slow compared with the lowest note. Otherwise the volume would follow each wave and distort it.</summary>
    private const float RecoveryPerFrame = 1 / (0.4f * SoundClip.Rate);

    private float gain = 1;

    public void Apply(Span<float> sum)
    {
        if (gain == 1 && !Exceeds(sum, Knee))
            return;

        for (var i = 0; i < sum.Length; i += 2)
        {
            gain = Math.Min(1, gain + RecoveryPerFrame);
            var peak = Math.Max(Math.Abs(sum[i]), Math.Abs(sum[i + 1]));
            if (peak > Knee)
                gain = Math.Min(gain, Bend(peak) / peak);

            sum[i] *= gain;
            sum[i + 1] *= gain;
        }
    }

    private static bool Exceeds(ReadOnlySpan<float> samples, float level)
    {
        foreach (var sample in samples)
        {
            if (Math.Abs(sample) > level)
                return true;
        }
        return false;
    }

    private static float Bend(float peak) => Knee + (0.99f - Knee) * MathF.Tanh((peak - Knee) / (0.99f - Knee));
}
