namespace Lexiglade.Engine;

/// <summary>What can be said about a tween in the line that makes it.</summary>
public static class TweenSettings
{
    extension<T>(T tween) where T : Tween
    {
        /// <summary>On a sequence it bends the time of the whole, which is even otherwise.</summary>
        public T Ease(Ease ease) => tween.Set(ease, static (tween, ease) => tween.Easing = ease);

        public T Delay(double seconds) => tween.Set(seconds, static (tween, seconds) => tween.Pause = Math.Max(0, seconds));

        /// <summary>So many rounds in all, or <see cref="Tween.Endless"/>. There and back again are two.</summary>
        public T Loops(int rounds, LoopKind kind = LoopKind.Restart) =>
            tween.Set((rounds, kind), static (tween, loops) => (tween.Rounds, tween.LoopKind) = loops);

        /// <summary>Loops without end, but waits where it began for as long as <see cref="Ambient"/> rests.</summary>
        public T LoopsWhileAwake(LoopKind kind = LoopKind.Restart) =>
            tween.Loops(Tween.Endless, kind).Set(true, static (tween, isAmbient) => tween.IsAmbient = isAmbient);

        /// <summary>A text or a number by which <see cref="Tweens"/> finds it; many may share one.</summary>
        public T Id(object id) => tween.Set(id, static (tween, id) => tween.Key = id);

        /// <summary>Runs whatever the time scale.</summary>
        public T Unscaled() => tween.Set(true, static (tween, isUnscaled) => tween.IsUnscaled = isUnscaled);

        /// <summary>After the delay, before the first change.</summary>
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
