namespace CXCommon;

/// <summary>Turns an object about x and y, as a flat view shows it: it grows narrower, and is mirrored when seen from behind.</summary>
internal sealed class Tilt : Component
{
    private Vector2 upright = Vector2.One, shown = new(float.NaN);

    /// <summary>In degrees.</summary>
    public Vector2 Angles
    {
        get;
        set
        {
            // If other code has scaled an axis meanwhile, take the new size. Seen from the edge there is none, and the old one stays.
            var seen = Foreshortening(field);
            for (int axis = 0; axis < 2; axis++)
            {
                if (Owner.Scale[axis] != shown[axis] && seen[axis] != 0)
                    upright[axis] = Owner.Scale[axis] / seen[axis];
            }

            field = value;
            Owner.Scale = shown = upright * Foreshortening(value);
        }
    }

    /// <summary>Turns by this many degrees, from the angles at the tween's first step. The tween's target is the object.</summary>
    public ValueTween TurnBy(Vector2 degrees, double seconds)
    {
        Vector2? start = null;
        return Tweens.Float(Owner, 0, 1, seconds, share => Angles = (start ??= Angles) + degrees * share);
    }

    private static Vector2 Foreshortening(Vector2 angles) => new(float.CosPi(angles.Y / 180), float.CosPi(angles.X / 180));
}
