/*
 * Each late update puts the dots at the stored positions, then shifts these by one and stores the
 * current position, so dot i trails i + 1 frames behind.
 */
namespace Lexiglade.Look;

/// <summary>Draws a trail of golden dots at the positions that the object had in the last frames.</summary>
public sealed class CoinTrail : Component
{
    private const int Dots = 4;

    private readonly SceneObject[] dots = new SceneObject[Dots];
    private readonly Vector3[] places = new Vector3[Dots];
    private bool hasPlaces;

    protected override void OnAttached()
    {
        for (int i = Dots - 1; i >= 0; i--)
            dots[i] = Owner.Flat("Trail", 33 - 7 * i, 33 - 7 * i, Kit.Round, Tone.Marigold.Top.WithAlpha(.28f - .06f * i)).Owner;
    }

    /// <summary>
    /// Forgets the old path, so an object that is shown again does not draw its trail from where it
    /// was before.
    /// </summary>
    protected override void OnEnabled() => hasPlaces = false;

    protected override void OnLateUpdate()
    {
        if (!hasPlaces)
            Array.Fill(places, Owner.Position);

        for (int i = 0; i < Dots; i++)
            dots[i].Position = places[i];

        Array.Copy(places, 0, places, 1, Dots - 1);
        (places[0], hasPlaces) = (Owner.Position, true);
    }
}
