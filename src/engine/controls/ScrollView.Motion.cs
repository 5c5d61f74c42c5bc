using System.Numerics;

namespace Lexiglade.Engine;

// How the content follows drag and wheel, glides on and springs back. Distances are in the viewport's units, times unscaled.
public partial class ScrollView : IDragHandler, IWheelHandler
{
    /// <summary>
    /// The content stops when less than <c>Near</c> units are left of its way, or when it is slower than <c>Slow</c> units a second.
    /// Otherwise a page would never come to rest.
    /// </summary>
    private const float Near = .25f, Slow = 8;

    /// <summary>Positions that differ by less than this count as equal, because of rounding.</summary>
    private const float Hair = .1f;

    /// <summary>If the content is faster than this, in units a second, a press only stops it and does not click.</summary>
    private const float CatchSpeed = 200;

    private const float TopSpeed = 8000;

    /// <summary>The time in which the content covers about two thirds of the way that a turn of the wheel moves it.</summary>
    private const float GlideSeconds = .06f;

    /// <summary>The share of the pointer's movement that the content follows just beyond its end.</summary>
    private const float Give = .55f;

    private Vector2 velocity, glide, grip;

    public bool Inertia { get; set; } = true;

    /// <summary>The share of its speed that a flung content still has after a second.</summary>
    public float Deceleration { get; set; } = .135f;

    /// <summary>About how many seconds the content takes to spring back from beyond its end.</summary>
    public float Elasticity { get; set; } = .1f;

    /// <summary>How far one notch of the wheel moves the content.</summary>
    public float WheelStep { get; set; } = 140;

    public Vector2 Velocity { get => velocity; set => velocity = value; }
    public bool IsDragging { get; private set; }

    // An unrestricted view shows pages, and its owner decides where they stop. So the wheel does not move it.
    bool IWheelHandler.TakesWheel => (Horizontal || Vertical) && WheelStep > 0 && Movement != ScrollMovement.Unrestricted;

    private Vector2 Axes => new(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    public void Stop() => (velocity, glide) = (Vector2.Zero, Vector2.Zero);

    public virtual bool TakesDrag(PointerEvent pointer) => pointer.IsSideways ? Horizontal : Vertical;

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        Stop();
        (IsDragging, grip) = (true, (pointer with { Position = pointer.Position - pointer.Delta }).In(Viewport));
    }

    // Adds up the steps of the drag instead of measuring from its start, so that code may move or resize the content meanwhile.
    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!IsDragging)
            return;

        var (position, range, at) = (Content.AnchoredPosition, Range, pointer.In(Viewport));
        for (int axis = 0; axis < 2; axis++)
        {
            if (Axes[axis] != 0)
                position[axis] = Pulled(position[axis], at[axis] - grip[axis], range, axis);
        }

        (Content.AnchoredPosition, grip) = (position, at);
    }

    public virtual void OnEndDrag(PointerEvent pointer)
    {
        if (IsDragging && Inertia)
        {
            var speed = (pointer with { Position = pointer.Position + pointer.Velocity }).In(Viewport) - pointer.In(Viewport);
            bool isStretched = Vector2.Distance(Within(Range, Content.AnchoredPosition), Content.AnchoredPosition) > Hair;
            velocity = isStretched ? Vector2.Zero : Vector2.Clamp(speed, new Vector2(-TopSpeed), new Vector2(TopSpeed)) * Axes;
        }

        IsDragging = false;
    }

    bool IDragHandler.Catch()
    {
        bool wasFast = velocity.Length() > CatchSpeed;
        Stop();
        return wasFast;
    }

    void IWheelHandler.OnWheel(Vector2 notches)
    {
        // An ordinary wheel has only one axis, which must also scroll a horizontal list.
        var way = Vertical ? -notches : new Vector2(notches.Y - notches.X, 0);
        var position = Content.AnchoredPosition;
        (velocity, glide) = (Vector2.Zero, (Within(Range, position + glide + way * WheelStep) - position) * Axes);
    }

    private Vector2 Within(in Rect range, Vector2 position) =>
        Movement == ScrollMovement.Unrestricted ? position : Vector2.Max(range.Min, Vector2.Min(range.Max, position));

    /// <summary>Returns the new position of pulled content. Beyond its end it follows less and less, at most a viewport's length.</summary>
    private float Pulled(float position, float way, in Rect range, int axis)
    {
        if (Movement == ScrollMovement.Unrestricted)
            return position + way;

        var (low, high, length) = (range.Min[axis], Math.Max(range.Min[axis], range.Max[axis]), Viewport.Size[axis]);
        if (Movement == ScrollMovement.Clamped || length <= 0)
            return Math.Clamp(position + way, low, high);

        float end = Math.Clamp(position, low, high), stretch = position - end;
        float free = end + stretch / (Give * Math.Max(.01f, 1 - Math.Abs(stretch) / length)) + way;
        end = Math.Clamp(free, low, high);
        return end + (free - end) * Give / (1 + Math.Abs(free - end) * Give / length);
    }

    private void Coast(float seconds)
    {
        var (position, range) = (Content.AnchoredPosition, Range);
        (velocity, glide) = (velocity * Axes, glide * Axes);
        for (int axis = 0; axis < 2; axis++)
        {
            float end = Within(range, position)[axis];
            if (glide[axis] != 0)
                position[axis] += Glide(axis, seconds);
            else if (Movement == ScrollMovement.Elastic && Math.Abs(position[axis] - end) > Hair && Axes[axis] != 0)
                position[axis] = end + Spring(axis, position[axis] - end, seconds);
            else
                position[axis] += Drift(axis, seconds);

            end = Within(range, position)[axis];
            if (Movement == ScrollMovement.Clamped && Axes[axis] != 0 && Math.Abs(position[axis] - end) > Hair)
                (position[axis], velocity[axis]) = (end, 0);
        }

        Content.AnchoredPosition = position;
        if (velocity != Vector2.Zero || glide != Vector2.Zero)
            Run.WakeIn(0);
    }

    private float Glide(int axis, float seconds)
    {
        float step = Math.Abs(glide[axis]) < Near ? glide[axis] : glide[axis] * (1 - MathF.Exp(-seconds / GlideSeconds));
        glide[axis] -= step;
        return step;
    }

    private float Drift(int axis, float seconds)
    {
        float before = velocity[axis], after = before * MathF.Pow(Deceleration, seconds);
        velocity[axis] = Inertia && Math.Abs(after) >= Slow ? after : 0;
        return Inertia ? (before + after) / 2 * seconds : 0;
    }

    /// <summary>A critically damped spring, solved exactly, so that a long frame cannot make it swing.</summary>
    private float Spring(int axis, float stretch, float seconds)
    {
        float rate = 2 / Math.Max(Elasticity, .001f), decay = MathF.Exp(-rate * seconds), push = velocity[axis] + rate * stretch;
        float left = (stretch + push * seconds) * decay, speed = (velocity[axis] - rate * push * seconds) * decay;
        bool isBack = left * stretch <= 0 || (Math.Abs(left) < Near && speed * stretch <= 0);
        velocity[axis] = isBack ? 0 : speed;
        return isBack ? 0 : left;
    }
}
