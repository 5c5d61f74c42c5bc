using Lexiglade.Events;
using Lexiglade.Look;

namespace Lexiglade.Puzzle;

/// <summary>A letter on a small tile, on its way from the board to the list of answers or to the bonus words.</summary>
public sealed class LetterText(Labelled tile) : Pooled
{
    private const float TileSize = 72, MostStartSize = 110;

    /// <summary>How far the flight's arc bends, as a share of its length, and how far the tile leans in mid-air, in degrees.</summary>
    private const float Bow = .16f, Lean = 22;

    /// <summary>How far from the stage's middle an arc may bend, so that the window's edge cuts off no tile. In layout units.</summary>
    private const float MostAside = 270;

    public static void Layout(SceneObject letter)
    {
        var tile = letter.LetterTile("Tile", "", TileSize, Palette.Ink);
        tile.Label.FontSize = TileSize * .78f;
        letter.Add(new LetterText(tile));
    }

    public override void Init()
    {
        Tweens.Kill(this);
        SetLetter("");
        Owner.Turned(0).Scaled(0);
    }

    public void SetLetter(string letter) => tile.Value = letter;

    public void Prepare(string letter)
    {
        SetLetter(letter);
        tile.Label.Prepare().Forget();
    }

    public void SetLetterColor(Color color) => tile.Label.Color = color.Mix(Palette.Depth, .55f);

    /// <summary>Turns the letter into hearts (Valentine) or stars (other events), because it has reached its picture.</summary>
    public void EventEffect()
    {
        if (EventManager.eventInfo?.eventType == EVENT_TYPE.VALENTINE)
            Flourish.Hearts(Owner);
        else
            Flourish.Stardust(Owner);

        SetLetter("");
    }

    /// <summary>Flies from a cell to a goal on a low arc. At the end the tile has this size, in the goal's own units.</summary>
    public Tween Fly(SceneObject cell, SceneObject goal, float size, float seconds)
    {
        tile.Label.Prepare().Forget();
        var layer = Owner.Parent!;
        var from = layer.ToLocal(cell.Position.XY());
        float startScale = Math.Min(cell.Size.X * .85f, MostStartSize) * cell.WorldScale.X / layer.WorldScale.X / TileSize;
        float endScale = size * goal.WorldScale.Y / layer.WorldScale.Y / TileSize;
        return Tweens.Float(this, 0, 1, seconds, share =>
        {
            // Read the goal's position in each frame, because its plate may be shaking.
            var way = layer.ToLocal(goal.Position.XY()) - from;
            float middle = from.X + way.X / 2;
            var bow = new Vector2(Math.Clamp(middle + way.Y * Bow, -MostAside, MostAside) - middle, Math.Abs(way.X) * Bow);
            float arc = 4 * share * (1 - share);
            Owner.LocalPosition = new Vector3(from + way * share + bow * arc, 0);
            Owner.Scaled(float.Lerp(startScale, endScale, share) * (1 + .15f * arc)).Turned(Lean * arc * Math.Sign(way.Y));
        }).Ease(Ease.InOutSine);
    }
}
