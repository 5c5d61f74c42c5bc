using System.Numerics;
using System.Runtime.InteropServices;

namespace Lexiglade.Engine;

/// <summary>Plays a <see cref="ParticleEffect"/>. Particles appear anywhere in the object's rectangle, and move with the object.</summary>
public class Particles : Graphic
{
    private const int Most = 400;

    /// <summary>The share of its width that a tumbling particle keeps. Thinner ones look like scratches.</summary>
    private const float LeastWidth = .3f;

    private readonly List<Particle> alive = [];
    private readonly Stack<Mark> spareMarks = new();
    private Chance? chance;
    private float flowsFor, owed;

    private record struct Particle(Mark Mark, Art Art, Color Color, float Life, float Scale, float Spin, float Phase)
    {
        public Vector2 Position, Velocity;
        public float Age;
    }

    public ParticleEffect? Effect { get; set; }

    /// <summary>Plays whenever its object is shown.</summary>
    public bool PlaysWhenShown { get; set; }

    /// <summary>How fast its time runs.</summary>
    public float Speed { get; set; } = 1;

    public int Count => alive.Count;

    /// <summary>Whether there are particles, or more will appear.</summary>
    public bool IsPlaying => flowsFor > 0 || alive.Count > 0;

    /// <summary>Starts the effect. Particles of an earlier start fly on.</summary>
    public void Play()
    {
        (flowsFor, owed) = (Effect is { Rate: > 0 } ? Effect.Duration : 0, 0);
        Emit(Effect?.Burst ?? 0);
    }

    /// <summary>Makes no more particles. Those in the air fly on until their time is over.</summary>
    public void Stop() => flowsFor = 0;

    public void Clear()
    {
        Stop();
        foreach (var particle in alive)
            spareMarks.Push(particle.Mark);

        alive.Clear();
    }

    /// <param name="offset">Moves the rectangle in which the particles appear, for a trail behind a moving object.</param>
    public void Emit(int count, Vector2 offset = default)
    {
        if (Effect is not { Arts.Count: > 0 } effect)
            return;

        // Particles have their own random numbers. Otherwise the game's next random number would depend on how long decoration has run.
        chance ??= new Chance(Id);
        var area = Owner.Rect;
        for (int i = 0; i < count && alive.Count < Most; i++)
        {
            var mark = spareMarks.TryPop(out var spare) ? spare : new Mark();
            var (sin, cos) = float.SinCosPi(Draw(effect.Direction) / 180);
            var (art, color) = (chance.Pick(effect.Arts), chance.Pick(effect.Colors));
            alive.Add(new Particle(mark, art, color, Draw(effect.Life), Draw(effect.Scale), Draw(effect.Spin), chance.Value)
            {
                Position = (offset + area.Min + area.Size * new Vector2(chance.Value, chance.Value)) * ArtUnits,
                Velocity = new Vector2(cos, sin) * Draw(effect.Speed),
            });
        }

        // Allocates the room for their marks now instead of in a later frame, when the particles end.
        spareMarks.EnsureCapacity(spareMarks.Count + alive.Count);
    }

    protected override void OnEnabled()
    {
        if (PlaysWhenShown)
            Play();
    }

    protected override void OnDisabled() => Clear();

    protected internal override void OnUpdate()
    {
        if (Effect is not { } effect || !IsPlaying)
            return;

        float seconds = Run.Clock.Delta * Speed * (effect.IsAmbient ? Ambient.Strength : 1);
        if (seconds <= 0)
            return;

        Run.WakeIn(0);
        Move(effect, seconds);
        owed += effect.Rate * Math.Min(seconds, flowsFor);
        flowsFor = Math.Max(0, flowsFor - seconds);
        Emit((int)owed);
        owed %= 1;
    }

    internal override void Show(Easel easel, in Matrix3x2 toPixels, in Rect rect)
    {
        if (Effect is not { } effect)
            return;

        var tint = Color * Color.White.WithAlpha(effect.IsAmbient ? Ambient.Strength : 1);
        var layoutToPixels = Matrix3x2.CreateScale(1 / ArtUnits) * toPixels;

        // All particles share one picture of each art. It fits the largest scale at which a particle appears.
        var scale = new Vector2(easel.PixelsPerUnit * effect.Scale.Most);
        foreach (ref var particle in CollectionsMarshal.AsSpan(alive))
        {
            var picture = easel.Pictures.Get(particle.Art, Pictures.Possible(particle.Art, scale));
            var color = particle.Color * tint * Color.White.WithAlpha(OpacityAt(particle.Age / particle.Life, effect));
            easel.Put(particle.Mark, picture.ItemAt(PlaceOf(particle, effect) * layoutToPixels, color, whole: false));
        }
    }

    private static float OpacityAt(float age, ParticleEffect effect) =>
        Math.Min(age < effect.FadeIn ? age / effect.FadeIn : 1, 1 - age < effect.FadeOut ? (1 - age) / effect.FadeOut : 1);

    private static Matrix3x2 PlaceOf(in Particle particle, ParticleEffect effect)
    {
        float size = particle.Scale * float.Lerp(1, effect.EndScale, particle.Age / particle.Life);
        float turn = effect.Tumble == 0 ? 1 : float.CosPi(2 * (particle.Phase * 7 + particle.Age * effect.Tumble));
        float width = float.Lerp(LeastWidth, 1, turn * turn);
        float degrees = particle.Spin == 0 ? 0 : particle.Phase * 360 + particle.Age * particle.Spin;
        var place = Matrix3x2.CreateScale(size * width, -size) * Matrix3x2.CreateRotation(float.DegreesToRadians(degrees));
        return place with { Translation = particle.Position };
    }

    private void Move(ParticleEffect effect, float seconds)
    {
        float braked = MathF.Exp(-effect.Drag * seconds);
        int kept = 0;
        for (int i = 0; i < alive.Count; i++)
        {
            var particle = alive[i];
            particle.Age += seconds;
            particle.Velocity = particle.Velocity * braked + effect.Gravity * seconds;
            particle.Position += particle.Velocity * seconds;
            if (particle.Age < particle.Life)
                alive[kept++] = particle;
            else
                spareMarks.Push(particle.Mark);
        }

        alive.RemoveRange(kept, alive.Count - kept);
    }

    private float Draw((float Least, float Most) range) => chance!.Range(range.Least, range.Most);
}
