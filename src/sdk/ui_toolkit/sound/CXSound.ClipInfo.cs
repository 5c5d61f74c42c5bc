namespace Q7RModule.CXSound;

public partial class CXSound
{
    /// <summary>One clip, and its playbacks from the oldest to the newest.</summary>
    public sealed class ClipInfo
    {
        private const float GivesWayIn = .08f;

        private readonly List<Voice> voices = [];
        private readonly Settings settings;
        private int maxCnt;

        internal ClipInfo(string name, Settings settings) =>
            (Name, this.settings, maxCnt) = (name, settings, (int?)settings.Limits?[name] ?? 0);

        public string Name { get; }

        /// <summary>Whether at least one playback can be heard.</summary>
        public bool IsPlaying => voices.Exists(static voice => voice is { IsPlaying: true, Volume: > 0 });

        /// <summary>The most playbacks at once; 0 is no limit.</summary>
        public void SetMaxChannel(int max) => maxCnt = max;

        /// <summary>Returns null if the clip already plays as often as it may.</summary>
        public Voice? Play(float volume, bool loop, float pitch = 1)
        {
            voices.RemoveAll(static voice => !voice.IsPlaying);
            if (maxCnt > 0 && voices.Count >= maxCnt && !MakeRoom())
            {
                if (settings.WarnOnSkip)
                    Log.Warning($"CXSoundHelper : ChannelCount({maxCnt}) for clip[{Name}] exceeded. skipping..");

                return null;
            }

            voices.Add(Audio.Play(Name, volume, pitch, loop));
            return voices[^1];
        }

        public void Stop() => voices.ForEach(static voice => voice.Stop());
        public void SetVolume(float vol) => voices.ForEach(voice => voice.Volume = vol);

        public void SetPitch(float amount, float seconds = 0)
        {
            string id = $"SetPitch_{Name}";
            Tweens.Complete(id);
            foreach (var voice in voices)
            {
                if (seconds > 0)
                    Tweens.Float(voice, voice.Pitch, amount, seconds, pitch => voice.Pitch = pitch).Id(id);
                else
                    voice.Pitch = amount;
            }
        }

        // A clip ends in seconds of echo. A new playback may replace one that only echoes, so that a second booster is not silent.
        private bool MakeRoom()
        {
            if (voices[0].Loop || !(voices[0].Time >= settings.RingsOutAfter))
                return false;

            voices[0].FadeOut(GivesWayIn);
            voices.RemoveAt(0);
            return true;
        }
    }
}
