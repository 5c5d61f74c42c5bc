namespace Lexiglade.Shell;

/// <summary>Follows the pointer for pages and tabs: whether it drags sideways, how far, and when it is released.</summary>
public sealed class SwipeManager : Component
{
    private const float minSwipeLength = 200;

    /// <summary>After this distance, in screen points, it is decided whether a drag is sideways.</summary>
    internal const float minPageSwipeLength = 50;

    private Vector2 firstPressPos;
    private bool isCheck;

    private sealed class State
    {
        public Vector2 Drag;
        public bool IsDrag, IsEnded, IsStart;
        public Swipe Direction;
    }

    /// <summary>The way from the pointer's present position back to where it was pressed, in screen points.</summary>
    public static Vector2 pagesecondPressPos { get => Own.Drag; private set => Own.Drag = value; }

    public static bool isDrag { get => Own.IsDrag; private set => Own.IsDrag = value; }
    public static bool isStart { get => Own.IsStart; private set => Own.IsStart = value; }

    /// <summary>Whether the pointer was released. Code that reacts to this sets it to false.</summary>
    public static bool isEnded { get => Own.IsEnded; set => Own.IsEnded = value; }

    /// <summary>Set in the frame of the release. Code that reacts to a swipe sets this to <see cref="Swipe.None"/>.</summary>
    public static Swipe swipeDirection { get => Own.Direction; set => Own.Direction = value; }

    /// <summary>This must update before the components that read its properties.</summary>
    protected override int UpdateOrder => -1;

    private static State Own => Run.State<State>();

    protected override void OnUpdate()
    {
        switch (Input.Touch)
        {
            case null:
                (swipeDirection, isDrag, isStart) = (Swipe.None, false, false);
                break;
            case { Phase: TouchPhase.Began } touch:
                (firstPressPos, pagesecondPressPos) = (touch.Position, Vector2.Zero);
                (isCheck, isEnded, isStart) = (false, false, true);
                break;
            case { Phase: TouchPhase.Moved } touch:
                Follow(touch.Position);
                break;
            case { Phase: TouchPhase.Ended } touch:
                (isDrag, isStart, isEnded) = (false, false, true);
                swipeDirection = DirectionOf(touch.Position - firstPressPos);
                break;
        }
    }

    private static Swipe DirectionOf(Vector2 way) => way.Length() < minSwipeLength ? Swipe.None : Vector2.Normalize(way) switch
    {
        { X: > -.5f and < .5f, Y: var y } => y > 0 ? Swipe.Up : Swipe.Down,
        { X: var x, Y: > -.5f and < .5f } => x < 0 ? Swipe.Left : Swipe.Right,
        _ => swipeDirection,
    };

    private void Follow(Vector2 position)
    {
        var drag = pagesecondPressPos = firstPressPos - position;
        if (!isCheck && drag.Length() > minPageSwipeLength)
            (isCheck, isDrag) = (true, Math.Abs(drag.X) > Math.Abs(drag.Y));
    }
}
