namespace Lexiglade.Engine;

/// <summary>The settings of a tween, to call in the line that makes it.</summary>
public static class TweenSettings
{
    extension<T>(T tween) where T : Tween
    {
        /// <summary>Sets how the tween speeds up and slows down. A sequence as a whole runs evenly by default.</summary>
        public T Ease(Ease ease) => tween.Set(ease, static (tween, ease) => tween.Easing = ease);

        public T Delay(double seconds) => tween.Set(seconds, static (tween, seconds) => tween.Pause = Math.Max(0, seconds));

        /// <summary>Plays this many rounds in all, or <see cref="Tween.Endless"/>. There and back again are two.</summary>
        public T Loops(int rounds, LoopKind kind = LoopKind.Restart) =>
            tween.Set((rounds, kind), static (tween, loops) => (tween.Rounds, tween.LoopKind) = loops);

        /// <summary>Loops without end, but waits at its start while <see cref="Ambient"/> rests.</summary>
        public T LoopsWhileAwake(LoopKind kind = LoopKind.Restart) =>
            tween.Loops(Tween.Endless, kind).Set(true, static (tween, isAmbient) => tween.IsAmbient = isAmbient);

        /// <summary>Sets a text or a number by which <see cref="Tweens"/> finds the tween. Several tweens may share it.</summary>
        public T Id(object id) => tween.Set(id, static (tween, id) => tween.Key = id);

        /// <summary>Makes the tween ignore the time scale.</summary>
        public T Unscaled() => tween.Set(true, static (tween, isUnscaled) => tween.IsUnscaled = isUnscaled);

        /// <summary>Called after the delay, before the first change.</summary>
        public T OnStart(Action callback) => tween.Set(callback, static (tween, callback) => tween.Starting += callback);

        public T OnUpdate(Action callback) => tween.Set(callback, static (tween, callback) => tween.Updated += callback);

        public T OnComplete(Action callback) => tween.Set(callback, static (tween, callback) => tween.Completed += callback);

        private T Set<TValue>(TValue value, Action<Tween, TValue> change)
        {
            change(tween, value);
            tween.Reconsider();
            return tween;
        }
    }
}
