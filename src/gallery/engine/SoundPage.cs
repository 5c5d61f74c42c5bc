/*
 * Routes a pressed key by its name: names that start with "bgm" cross-fade from the voice kept in
 * music, others start beside what already sounds. The pitch is stored as well as applied, so
 * effects started later take it up too.
 */
namespace Lexiglade.Gallery;

/// <summary>Plays every sound of the game: effects on top of each other, music cross-faded, with the volume, pitch and hold.</summary>
internal sealed partial class SoundPage : Component
{
    private const float FadeSeconds = 1.5f;

    private Text status = null!;
    private Voice? music;
    private float pitch = 1;

    protected override void OnUpdate()
    {
        var playing = Audio.Voices.Select(voice => voice.Name).DefaultIfEmpty("silence");
        status.Value = string.Join(", ", playing);
    }

    protected override void OnDisabled()
    {
        // Volume and Hold belong to Audio, so they would outlast the page if they were not put
        // back.
        Audio.StopAll();
        (Audio.Volume, Audio.Hold) = (1, false);
    }

    private static bool IsMusic(string name) => name.StartsWith("bgm", StringComparison.Ordinal);

    private void Play(SceneObject button)
    {
        if (IsMusic(button.Name))
            music = Audio.CrossFade(music, button.Name, FadeSeconds);
        else
            Audio.Play(button.Name, pitch: pitch);
    }

    private void SetPitch(float octaves)
    {
        // An octave doubles the rate: -1 gives 0.5 and 0 gives 1.
        pitch = MathF.Pow(2, octaves);
        foreach (var voice in Audio.Voices)
            voice.Pitch = pitch;
    }
}
