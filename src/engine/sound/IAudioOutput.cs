namespace Lexiglade.Engine;

/// <summary>Fills a buffer with the next sound: left and right in turn, 48,000 pairs a second. Returns false for pure silence.</summary>
public delegate bool SoundSource(Span<float> buffer);

/// <summary>A loudspeaker that a host gives to its run. The run disposes of it when it ends.</summary>
public interface IAudioOutput : IDisposable
{
    /// <summary>Whether the output plays. Until then, and always without a device, the game's clock moves sounds on.</summary>
    bool IsOpen { get; }

    /// <summary>Returns at once; <paramref name="source"/> is then called from a thread of the output's own.</summary>
    void Open(SoundSource source);
}
