namespace Lexiglade.Content.Sounds;

/// <summary>The reverb of a room: sixteen echoes that feed each other until they join into one soft tail.</summary>
public static class Room
{
    // Lengths in samples, 21 to 79 ms, without common divisors: shared ones would ring like a pipe.
    private static readonly int[] Echoes =
        [1009, 1163, 1301, 1471, 1613, 1787, 1951, 2129, 2309, 2477, 2671, 2851, 3067, 3299, 3541, 3797];

    private static readonly int[] Blurs = [113, 163, 337, 443];

    /// <summary>Adds the reverb of a room that takes <paramref name="seconds"/> to fall silent.</summary>
    public static void Answer(Tape sent, Tape tape, double seconds)
    {
        var echoes = Echoes.Select(length => new float[length]).ToArray();
        var at = new int[Echoes.Length];
        var dull = new float[Echoes.Length];
        var kept = Echoes.Select(length => (float)Math.Pow(0.001, length / (seconds * Tape.Rate))).ToArray();
        var (blurLeft, blurRight) = (new Blur(0), new Blur(17));

        for (var i = 0; i < tape.Length; i++)
        {
            var left = blurLeft.Next(sent.Left[i]);
            var right = blurRight.Next(sent.Right[i]);

            float sum = 0, outLeft = 0, outRight = 0;
            for (var n = 0; n < echoes.Length; n++)
            {
                // High tones fade first, as they do among leaves and earth.
                dull[n] += 0.55f * (echoes[n][at[n]] * kept[n] - dull[n]);
                sum += dull[n];
                outLeft += (n & 2) == 0 ? dull[n] : -dull[n];
                outRight += (n & 4) == 0 ? dull[n] : -dull[n];
            }

            // Every echo gets a part of all others, and the total energy stays the same.
            var shared = sum * 2 / echoes.Length;
            for (var n = 0; n < echoes.Length; n++)
            {
                echoes[n][at[n]] = dull[n] - shared + ((n & 1) == 0 ? left : right);
                if (++at[n] == echoes[n].Length)
                    at[n] = 0;
            }

            tape.Left[i] += 0.3f * outLeft;
            tape.Right[i] += 0.3f * outRight;
        }
    }

    /// <summary>Spreads a sharp sound over some milliseconds before it enters the room, so that no single echo stands out.</summary>
    private sealed class Blur(int offset)
    {
        private readonly float[][] lines = [.. Blurs.Select(length => new float[length + offset])];
        private readonly int[] at = new int[Blurs.Length];

        public float Next(float sample)
        {
            for (var n = 0; n < lines.Length; n++)
            {
                var old = lines[n][at[n]];
                var fresh = sample + 0.6f * old;
                lines[n][at[n]] = fresh;
                if (++at[n] == lines[n].Length)
                    at[n] = 0;
                sample = old - 0.6f * fresh;
            }
            return sample;
        }
    }
}
