using Lexiglade.Look;

namespace Lexiglade.Puzzle;

/// <summary>A short effect of stars or leaves over a cell or a tile, perhaps with a booster's icon. It releases itself.</summary>
public sealed class Flourish(Particles particles, Image icon) : Pooled
{
    /// <summary>How long the bulb shines over a hidden letter before the letter appears, in seconds.</summary>
    public const float BulbShines = .7f;

    private const float Lasts = 1.5f, IconSize = 64;

    private Tween end = null!;

    /// <summary>The effect grows with its cell, up to this scale.</summary>
    private const float MostScale = 2;

    public static readonly ParticleEffect Stars = new()
    {
        Arts = [Arts.Sparkle(22)],
        Colors = [Tone.Marigold.Top, Tone.Marigold.Face, Color.Hex("#FFE75A"), Color.White],
        Life = (.4f, .7f), Speed = (60, 260), Scale = (.5f, 1.2f), Spin = (-160, 160), Drag = 3.5f, EndScale = .3f,
    };

    public static readonly ParticleEffect FlyingLeaves = new()
    {
        Arts = [.. Palette.Leaves.Select(color => Arts.Leaf(new Vector2(26), color))],
        Life = (.55f, .8f), Speed = (170, 290), Direction = (50, 130), Scale = (.6f, .9f), Spin = (-320, 320),
        Gravity = new Vector2(0, -420), Drag = 1.6f,
    };

    private static readonly ParticleEffect StarRing = Stars with { Speed = (260, 380), Drag = 5 };
    private static readonly ParticleEffect Glitter = Stars with { Rate = 18, Duration = BulbShines, Speed = (70, 150), Scale = (.4f, .8f) };

    public static void Layout(SceneObject flourish) =>
        flourish.Add(new Flourish(flourish.Child("Particles").Add<Particles>(), flourish.Icon("Icon", "bulb", IconSize).Hidden()));

    /// <summary>Lets two leaves fly off a letter in the list of answers.</summary>
    public static void Leaves(SceneObject letter, float delay = 0) => Play(letter, FlyingLeaves, burst: 2, delay);

    public static void Stardust(SceneObject cell) => Play(cell, Stars, burst: 9);

    public static void Hearts(SceneObject letter) =>
        Play(letter, FlyingLeaves with { Arts = Sprites.Find("icon_heart") is { } heart ? [heart.ToArt(new Vector2(30))] : [] }, burst: 4);

    /// <returns>The tween whose end releases the effect.</returns>
    public static Tween Bulb(SceneObject letter)
    {
        var flourish = Play(letter, Glitter, burst: 5);
        flourish.ShowIcon("bulb", 46, new Vector2(0, 6), BulbShines - .1f);
        return flourish.end;
    }

    /// <summary>Shows the magnifier beside the letter of a cell, so that the letter stays visible.</summary>
    public static void Magnifier(SceneObject cell) =>
        Play(cell, StarRing, burst: 14).ShowIcon("magnifier", 56, new Vector2(32, -32), until: .8f);

    public override void Init()
    {
        Tweens.Kill(this);
        icon.Hidden();
    }

    private static Flourish Play(SceneObject over, ParticleEffect effect, int burst, float delay = 0)
    {
        var flourish = ObjectPoolManager.Take<Flourish>(over.Parent!);
        flourish.Owner.Scaled(Math.Clamp(over.Size.X / IconSize, 1, MostScale)).LocalPosition = over.LocalPosition;
        flourish.end = Tweens.After(Lasts, flourish.Release, flourish).Delay(delay).OnStart(() => flourish.Emit(effect, burst));
        return flourish;
    }

    private void Emit(ParticleEffect effect, int burst)
    {
        particles.Effect = effect;
        particles.Play();
        particles.Emit(burst);
    }

    private void ShowIcon(string name, float size, Vector2 place, float until)
    {
        icon.ShowIcon(name);
        icon.Sized(size, size).At(place.X, place.Y).Scaled(0).Owner.Active = true;
        new Sequence(this)
            .Append(icon.Owner.TweenScale(1, .22).Ease(Ease.OutBack))
            .Insert(until, icon.Owner.TweenScale(0, .15).Ease(Ease.InBack));
    }
}
