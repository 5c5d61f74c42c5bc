using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>What a scroll view does at the ends of its content: give way and spring back, stop, or scroll on without end.</summary>
public enum ScrollMovement { Elastic, Clamped, Unrestricted }

/// <summary>Moves a content that is larger than its parent, the viewport, by drag and wheel.</summary>
/// <remarks>The position of <see cref="Content"/> tells how far it is scrolled. Code may set or tween that position at any time.</remarks>
public partial class ScrollView : Component
{
    /// <summary>Updates this after all other components, so that <see cref="Moved"/> reports a movement in the same frame.</summary>
    private const int LastOfAll = 10_000;

    private (Vector2 Position, Vector2 Size, Vector2 View)? reported;

    /// <summary>Raised with the <see cref="NormalizedPosition"/> when a position or size has changed, before the layout step.</summary>
    public event Action<Vector2>? Moved;

    /// <summary>Must be set before the view is shown.</summary>
    public SceneObject Content { get; set; } = null!;

    public SceneObject Viewport => Content.Parent ?? Owner;
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;
    public ScrollMovement Movement { get; set; }

    /// <summary>(0, 0) shows the content's lower left corner and (1, 1) its upper right one; beyond the ends it goes on.</summary>
    public Vector2 NormalizedPosition
    {
        get => new(HorizontalPosition, VerticalPosition);
        set => (HorizontalPosition, VerticalPosition) = (value.X, value.Y);
    }

    /// <summary>0 at the left end, 1 at the right.</summary>
    public float HorizontalPosition { get => GetNormalized(0); set => SetNormalized(0, value); }

    /// <summary>1 at the top, 0 at the bottom.</summary>
    public float VerticalPosition { get => GetNormalized(1); set => SetNormalized(1, value); }

    /// <summary>The part of the content that the viewport shows, in the content's own space.</summary>
    public Rect VisibleRect =>
        Matrix3x2.Invert(Content.MatrixIn(Viewport.Rect), out var inverse) ? Viewport.Rect.Transformed(inverse) : default;

    protected internal override int UpdateOrder => LastOfAll;

    /// <summary>The positions at which the content may rest. For content smaller than the viewport, the pivot decides.</summary>
    private Rect Range
    {
        get
        {
            var view = Viewport.Rect;
            var size = Vector2.Max(view.Size, Content.Size * Content.Scale);
            var anchor = Content.AnchorPoint(view);
            return Rect.Between(view.Max - anchor - size * (Vector2.One - Content.Pivot), view.Min - anchor + size * Content.Pivot);
        }
    }

    /// <summary>Makes an object a scroll view. Adds a mask and an empty child "Content", which the caller fills and sizes.</summary>
    public static ScrollView AddTo(SceneObject viewport, bool horizontal = false) =>
        AddTo(viewport, new ScrollView { Horizontal = horizontal, Vertical = !horizontal });

    /// <summary>Adds a view of a derived class. The content lies along the upper edge, or the left one if it scrolls sideways.</summary>
    public static T AddTo<T>(SceneObject viewport, T view) where T : ScrollView
    {
        viewport.GetOrAdd<Mask>();
        view.Content = viewport.Child("Content");
        view.AnchorContent();
        return viewport.Add(view);
    }

    /// <summary>Anchors the content that <see cref="AddTo{T}"/> has made.</summary>
    protected virtual void AnchorContent() => (Content.AnchorMin, Content.AnchorMax, Content.Pivot) = Vertical
        ? (Anchors.TopLeft, Anchors.TopRight, Anchors.Top)
        : (Anchors.BottomLeft, Anchors.TopLeft, Anchors.Left);

    protected override void OnCreated() => HitArea.Ensure(Owner);

    protected override void OnDisabled()
    {
        IsDragging = false;
        Stop();
    }

    protected internal override void OnLateUpdate()
    {
        if (!Content.Exists())
            return;

        if (!IsDragging)
            Coast(Run.Clock.UnscaledDelta);

        var now = (Content.AnchoredPosition, Content.Size, Viewport.Size);
        if (reported == now)
            return;

        reported = now;
        Moved.Raise(NormalizedPosition);

        // A listener may have moved or resized the content, which the next frame must report.
        Run.WakeIn(0);
    }

    private float GetNormalized(int axis)
    {
        var range = Range;
        return range.Size[axis] > Hair ? (range.Max[axis] - Content.AnchoredPosition[axis]) / range.Size[axis] : axis;
    }

    private void SetNormalized(int axis, float share)
    {
        // Lays out the rows that were added just now, so that code can add a message and go to the end at once.
        Content.LayOutNow();
        var (range, position) = (Range, Content.AnchoredPosition);
        position[axis] = range.Max[axis] - share * range.Size[axis];
        Content.AnchoredPosition = position;
        (velocity[axis], glide[axis]) = (0, 0);
    }
}
