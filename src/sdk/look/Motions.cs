namespace Lexiglade.Look;

/// <summary>
/// Animations of the game's pieces. Those that sway, breathe or spin follow <see cref="Ambient"/>: they stop when the player does nothing.
/// </summary>
public static class Motions
{
    /// <summary>Opens the object like a popup: it grows from nothing, a little too far, and settles.</summary>
    public static Sequence PopIn(this SceneObject thing, double seconds = .25) => new Sequence(thing.Scaled(0))
        .Append(thing.TweenScale(1.02f, .48 * seconds))
        .Append(thing.TweenScale(.995f, .32 * seconds))
        .Append(thing.TweenScale(1, .2 * seconds))
        .Unscaled();

    /// <summary>Swings four times around the parent's centre, in a fifth of a second.</summary>
    public static Sequence Shake(this SceneObject thing, Vector2 swing) => new Sequence(thing)
        .Append(thing.TweenPosition(-swing, .025))
        .Append(thing.TweenPosition(swing, .05))
        .Append(thing.TweenPosition(-swing, .05))
        .Append(thing.TweenPosition(swing, .05))
        .Append(thing.TweenPosition(Vector2.Zero, .025));

    /// <summary>Grows to a scale, and goes back to 1.</summary>
    public static Sequence Swell(this SceneObject thing, float scale, double growsIn = .2, double settlesIn = .2) =>
        new Sequence(thing).Append(thing.TweenScale(scale, growsIn)).Append(thing.TweenScale(1, settlesIn));

    /// <summary>Jumps to a scale, and settles to 1. With a delay, it jumps only after that.</summary>
    public static Sequence Bump(this SceneObject thing, float scale, double settlesIn) => thing.Swell(scale, growsIn: 0, settlesIn);

    extension<T>(T piece) where T : Component
    {
        /// <summary>Rocks to each side by this many degrees. Neighbours should differ in their phase, from 0 to 1.</summary>
        public T Swaying(float degrees = 3, float seconds = 5, float phase = 0) =>
            piece.With(new Sway { Degrees = degrees, Seconds = seconds, Phase = phase });

        /// <summary>Grows by this share of its size and shrinks back, again and again. A negative share shrinks it first.</summary>
        public T Breathing(float by, float seconds)
        {
            var (thing, rest) = (piece.Owner, piece.Owner.Scale);
            return piece.Repeating(seconds, turn => thing.Scale = rest * (1 + by * Ambient.Strength * (1 - float.CosPi(2 * turn)) / 2));
        }

        /// <summary>Turns clockwise, once in this many seconds.</summary>
        public T Spinning(float seconds) => piece.Repeating(seconds, turn => piece.Turned(360 * turn));

        /// <summary>Repeats any other motion. <paramref name="show"/> gets the progress of the round, from 0 to 1.</summary>
        public T Repeating(float seconds, Action<float> show) => piece.With(new Repeat(seconds, show));

        private T With(Component motion)
        {
            piece.Owner.Add(motion);
            return piece;
        }
    }
}
