namespace Lexiglade.Look;

/// <summary>A paper card whose beak points at something above or below it; at first straight down. It stops the pointer.</summary>
public sealed class Bubble : Component
{
    private readonly Figure paper = new() { TakesPointer = true, Look = size => Arts.Bubble(size, 0, down: true) };

    /// <summary>Points at a position on the stage. Call this again after moving the card.</summary>
    public Bubble PointAt(float x, float y)
    {
        var way = new Vector2(x, y) - Owner.CentreOnStage();
        paper.Look = size => Arts.Bubble(size, way.X, down: way.Y > 0);
        return this;
    }

    protected override void OnAttached() => Owner.Child("Paper").Stretched().Add(paper);
}
