namespace Lexiglade.Shell;

/// <summary>Lets its object, a sheen under a mask, stream across its parent and turn; after a rest it begins again.</summary>
public sealed class UVStreamController02 : Component
{
    private Routine? streaming;

    /// <summary>Where the object starts, relative to the size of the parent.</summary>
    public Vector2 OffsetStart { get; init; }

    /// <inheritdoc cref="OffsetStart"/>
    public Vector2 OffsetEnd { get; init; } = Vector2.One;

    /// <summary>How far the object moves in a second, relative to the size of the parent. An axis with 0 stays at its start.</summary>
    public Vector2 Speed { get; init; } = Vector2.One;

    /// <summary>In radians a second, for one whole turn.</summary>
    public float RotationSpeed { get; init; }

    public float DelayTime { get; init; } = 1;

    protected override void OnEnabled() => streaming = StartRoutine(Stream());
    protected override void OnDisabled() => streaming?.Stop();

    private static float SecondsFor(float way, float speed) => speed == 0 ? 0 : Math.Abs(way / speed);

    private IEnumerator<Wait> Stream()
    {
        var way = OffsetEnd - OffsetStart;
        float round = Math.Max(SecondsFor(MathF.Tau, RotationSpeed), Math.Max(SecondsFor(way.X, Speed.X), SecondsFor(way.Y, Speed.Y)));
        while (true)
        {
            for (float passed = 0; passed < round; passed += Run.Clock.Delta)
            {
                var gone = Vector2.CopySign(Vector2.Min(Vector2.Abs(Speed) * passed, Vector2.Abs(way)), way);
                float turn = RotationSpeed == 0 ? 0 : Math.Clamp(RotationSpeed * passed, -MathF.Tau, MathF.Tau) - MathF.PI;
                Owner.AnchoredPosition = (OffsetStart + gone) * (Owner.Parent?.Size ?? Vector2.One);
                Owner.Rotation = float.RadiansToDegrees(turn);
                yield return Wait.NextFrame;
            }

            yield return Wait.Seconds(DelayTime);
        }
    }
}
