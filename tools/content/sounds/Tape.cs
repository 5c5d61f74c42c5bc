using System.Numerics;
using System.Runtime.InteropServices;

namespace Lexiglade.Content.Sounds;

/// <summary>A stretch of stereo sound that instruments and the room add themselves to.</summary>
public sealed class Tape(int length)
{
    public const int Rate = 48000;

    public readonly float[] Left = new float[length];
    public readonly float[] Right = new float[length];

    public int Length => Left.Length;

    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);

    /// <summary>Gains for a seat from -1 (left) to 1 (right); the loudness is the same at every seat.</summary>
    public static (float Left, float Right) Seat(double pan)
    {
        var (sin, cos) = Math.SinCos((Math.Clamp(pan, -1, 1) + 1) * Math.PI / 4);
        return ((float)(cos * Math.Sqrt(2)), (float)(sin * Math.Sqrt(2)));
    }

    public void Add(Tape other, float left, float right)
    {
        Add(other.Left, left, Left);
        Add(other.Right, right, Right);
    }

    public void Clear()
    {
        Array.Clear(Left);
        Array.Clear(Right);
    }

    public void Scale(double gain)
    {
        for (var i = 0; i < Length; i++)
        {
            Left[i] *= (float)gain;
            Right[i] *= (float)gain;
        }
    }

    /// <summary>Lays everything after the end over the beginning: what still rings when a loop ends, rings on as it starts again.</summary>
    public Tape Loop(int samples)
    {
        var loop = new Tape(samples);
        for (var i = 0; i < Length; i++)
        {
            loop.Left[i % loop.Length] += Left[i];
            loop.Right[i % loop.Length] += Right[i];
        }
        return loop;
    }

    /// <summary>Cuts the inaudible rest and fades the last moment, so that the end never clicks.</summary>
    public Tape Trim()
    {
        const double fade = 0.04;
        var inaudible = Peak * Decibels.ToGain(-62);
        var end = Length;
        while (end > 1 && Math.Abs(Left[end - 1]) < inaudible && Math.Abs(Right[end - 1]) < inaudible)
            end--;

        var trimmed = new Tape(Math.Min(Length, end + Samples(fade)));
        for (var i = 0; i < trimmed.Length; i++)
        {
            var left = (trimmed.Length - 1 - i) / (fade * Rate);
            var gain = left < 1 ? (float)(0.5 - 0.5 * Math.Cos(Math.PI * left)) : 1;
            trimmed.Left[i] = Left[i] * gain;
            trimmed.Right[i] = Right[i] * gain;
        }
        return trimmed;
    }

    /// <summary>Adds many samples at a time, because there are many long tapes.</summary>
    private static void Add(float[] other, float gain, float[] side)
    {
        var others = MemoryMarshal.Cast<float, Vector<float>>(other);
        var sides = MemoryMarshal.Cast<float, Vector<float>>(side.AsSpan());
        for (var i = 0; i < sides.Length; i++)
            sides[i] += others[i] * gain;
        for (var i = sides.Length * Vector<float>.Count; i < side.Length; i++)
            side[i] += other[i] * gain;
    }

    public double Peak => Math.Max(Math.Max(Left.Max(), -Left.Min()), Math.Max(Right.Max(), -Right.Min()));
}
