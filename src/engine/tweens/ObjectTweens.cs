/*
 * Builds tweens that move, scale, resize and turn a scene object. The extension methods choose a
 * shared static property, for places by way of PlaceIn, and give it to a new ValueTween with a
 * goal and the axes to change. Simple tweens leave the way from start to goal to ValueTween, while
 * jumps, paths and punches supply a Course that computes the value for a share of the way. Paths
 * leave that work to Along.
 */
using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>Which of an object's positions a tween moves.</summary>
public enum Space { Local, World, Anchored }

/// <summary>The tweens of an object's place and size. A goal without a depth leaves the depth alone.</summary>
public static class ObjectTweens
{
    private static readonly Property Scaling = new Property<SceneObject>(nameof(SceneObject.Scale),
        static thing => Wide(thing.Scale), static (thing, value) => thing.Scale = value.AsVector2());

    private static readonly Property Sizing = new Property<SceneObject>(nameof(SceneObject.Size),
        static thing => Wide(thing.Size), static (thing, value) => thing.Size = value.AsVector2());

    private static readonly Property Turning = new Property<SceneObject>(nameof(SceneObject.Rotation),
        static thing => new Vector4(thing.Rotation), static (thing, value) => thing.Rotation = value.X);

    /// <summary>
    /// The three place properties have the same name on purpose: a move in one space replaces a
    /// move in another if target and axes are equal.
    /// </summary>
    private static readonly Property LocalPlace = new Property<SceneObject>(nameof(SceneObject.Position),
        static thing => new Vector4(thing.LocalPosition, 0), static (thing, value) => thing.LocalPosition = value.AsVector3());

    private static readonly Property WorldPlace = new Property<SceneObject>(nameof(SceneObject.Position),
        static thing => new Vector4(thing.Position, 0), static (thing, value) => thing.Position = value.AsVector3());

    /// <summary>
    /// Depth travels as Z, so the XYZ and XY axes mean the same here as in the other spaces.
    /// </summary>
    private static readonly Property AnchoredPlace = new Property<SceneObject>(nameof(SceneObject.Position),
        static thing => new Vector4(thing.AnchoredPosition, thing.Depth, 0),
        static (thing, value) => (thing.AnchoredPosition, thing.Depth) = (value.AsVector2(), value.Z));

    extension(SceneObject thing)
    {
        public ValueTween TweenPosition(Vector3 to, double seconds, Space space = Space.Local) =>
            new(thing, PlaceIn(space), Axes.XYZ, new Vector4(to, 0), seconds);

        public ValueTween TweenPosition(Vector2 to, double seconds, Space space = Space.Local) =>
            new(thing, PlaceIn(space), Axes.XY, Wide(to), seconds);

        // The goal fills all four numbers, but only X is used. Because the axes differ, this does
        // not replace a running TweenPosition.
        public ValueTween TweenX(float to, double seconds, Space space = Space.Local) =>
            new(thing, PlaceIn(space), Axes.X, new Vector4(to), seconds);

        public ValueTween TweenY(float to, double seconds, Space space = Space.Local) =>
            new(thing, PlaceIn(space), Axes.Y, new Vector4(to), seconds);

        public ValueTween TweenScale(float to, double seconds) => thing.TweenScale(new Vector2(to), seconds);
        public ValueTween TweenScale(Vector2 to, double seconds) => new(thing, Scaling, Axes.XY, Wide(to), seconds);
        public ValueTween TweenScaleX(float to, double seconds) => new(thing, Scaling, Axes.X, new Vector4(to), seconds);
        public ValueTween TweenScaleY(float to, double seconds) => new(thing, Scaling, Axes.Y, new Vector4(to), seconds);

        public ValueTween TweenSize(Vector2 to, double seconds) => new(thing, Sizing, Axes.XY, Wide(to), seconds);
        public ValueTween TweenHeight(float to, double seconds) => new(thing, Sizing, Axes.Y, new Vector4(to), seconds);

        /// <summary>Turns the short way round, unless <paramref name="wholeTurns"/> is true or the tween is relative.</summary>
        public ValueTween TweenRotation(float degrees, double seconds, bool wholeTurns = false) =>
            new(thing, Turning, Axes.X, new Vector4(degrees), seconds) { ShortestTurn = !wholeTurns };

        /// <summary>Moves to a place in hops of this height, at an even speed.</summary>
        public ValueTween TweenJump(Vector2 to, float height, double seconds, int hops = 1, Space space = Space.Local) =>
            new ValueTween(thing, PlaceIn(space), Axes.XY, Wide(to), seconds)
            {
                Course = (start, end, share) =>
                {
                    // The share of the present hop. The parabola below is 0 at both ends of a hop
                    // and peaks at the full height: with 2 hops, a share of .25 gives a hop of .5
                    // and 4 * height * .25 = height.
                    float hop = share * hops % 1;
                    return share == 1 ? end : Vector4.Lerp(start, end, share) + Vector4.UnitY * (4 * height * hop * (1 - hop));
                },
            }.Ease(Ease.Linear);

        /// <summary>Moves from the present place through all the points, on a smooth curve or on straight lines.</summary>
        public ValueTween TweenPath(Vector2[] points, double seconds, bool smooth = true, Space space = Space.Local) =>
            new(thing, PlaceIn(space), Axes.XY, Wide(points[^1]), seconds)
            {
                Course = (start, _, share) => Wide(Along(start.AsVector2(), points, share, smooth)),
            };

        /// <summary>
        /// Lets the scale swing around its present value, less each time, until it is back at rest. <paramref name="swings"/> counts both
        /// directions.
        /// </summary>
        public ValueTween PunchScale(float by, double seconds, int swings = 2) =>
            thing.Punch(Scaling, new Vector4(by), seconds, swings);

        public ValueTween PunchRotation(float degrees, double seconds, int swings = 4) =>
            thing.Punch(Turning, new Vector4(degrees), seconds, swings);

        // The goal is relative and zero, so rest is the value to come back to, and a start away
        // from it closes the gap evenly. With 2 swings, the push is full at a share of .25 and a
        // third, the other way, at .75. Rotation uses only the X part.
        private ValueTween Punch(Property property, Vector4 by, double seconds, int swings) =>
            new ValueTween(thing, property, Axes.XY, Vector4.Zero, Math.Max(seconds, Clock.Tolerance))
            {
                IsPunch = true,

                // The first swing reaches the full push, and each later one less.
                Course = (start, rest, share) => rest + (start - rest) * (1 - share)
                    + by * (float.SinPi(share * swings) * Math.Min(1, (1 - share) / (1 - .5f / swings))),
            }.Relative().Ease(Ease.Linear);
    }

    private static Property PlaceIn(Space space) => space switch
    {
        Space.Local => LocalPlace,
        Space.World => WorldPlace,
        _ => AnchoredPlace,
    };

    private static Vector4 Wide(Vector2 value) => new(value, 0, 0);

    /// <summary>
    /// Finds the place at a share of the summed straight distances, so the pace on a smooth curve
    /// is only roughly even. Needs at least one point. A share above 1 runs on past the last point.
    /// </summary>
    private static Vector2 Along(Vector2 start, Vector2[] points, float share, bool smooth)
    {
        // Index 0 is the start and index 1 the first of the points. Indices beyond either end
        // repeat the end point, which the curve below relies on.
        Vector2 Point(int index) => index <= 0 ? start : points[Math.Min(index, points.Length) - 1];
        float Leg(int index) => Vector2.Distance(Point(index), Point(index + 1));

        float left = 0;
        for (int i = 0; i < points.Length; i++)
            left += Leg(i) * share;

        // Uses up whole legs until the rest lies within one. With legs of 3 and 1 and a share of
        // .875, left goes from 3.5 to .5 on the second leg.
        int leg = 0;
        for (; leg < points.Length - 1 && left > Leg(leg); leg++)
            left -= Leg(leg);

        // Lands exactly on the last point, and avoids dividing by a leg of no length.
        if (share == 1 || Leg(leg) == 0)
            return Point(share == 1 ? points.Length : leg);

        var (a, b, t) = (Point(leg), Point(leg + 1), left / Leg(leg));
        if (!smooth)
            return Vector2.Lerp(a, b, t);

        // The slope at a point is half the way between its two neighbours. Adjoining legs compute
        // the same slope for their common point, so the curve has no corner there. The cubic gives
        // a at t = 0 and b at t = 1.
        var (leaving, arriving) = ((b - Point(leg - 1)) / 2, (Point(leg + 2) - a) / 2);
        return a + t * (leaving + t * (3 * (b - a) - 2 * leaving - arriving + t * (2 * (a - b) + leaving + arriving)));
    }
}
