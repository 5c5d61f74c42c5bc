namespace Lexiglade.Engine;

/// <summary>Fills a buffer with the next sound: left and right in turn, 48,000 pairs a second. False when it is all silence.</summary>
public delegate bool SoundSource(Span<float> buffer);

/// <summary>A loudspeaker that a host gives to its run. The run disposes of it when it ends.</summary>
public interface IAudioOutput : IDisposable
{
    /// <summary>True while it asks for sound. Until then, and for good without a device, sounds go by the game's clock.</summary>
    bool IsOpen { get; }

    /// <summary>Returns at once; <paramref name="source"/> is then called from a thread of the output's own.</summary>
    void Open(SoundSource source);
}
