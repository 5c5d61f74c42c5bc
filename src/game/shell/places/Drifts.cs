/*
 * Describes the particles that float or fall over a background. Floating gives the common life,
 * scale and fades, Falling adds speed, a downward direction and turning, and the properties
 * override what differs. The pictures are drawn around the centre of their box. PlaceDrifts picks
 * the kinds, and Drift.Over adds colours and amounts.
 */
using Lexiglade.Look;

namespace Lexiglade.Shell;

/// <summary>The things that can be in the air of a background. They are white: <see cref="PlaceDrifts"/> gives the colours.</summary>
internal static class Drifts
{
    public static ParticleEffect Leaves => Falling(Arts.Leaf(new Vector2(26), Color.White));

    /// <summary>Narrow petals. They do not tumble, because they would look like scratches.</summary>
    public static ParticleEffect Blades =>
        Falling(Cut("blade", "M0-20C10-9 9 8 0 20-9 8-10-9 0-20z", "M0-20C10-9 9 8 0 20z")) with { Tumble = 0 };

    public static ParticleEffect Petals =>
        Falling(Cut("petal", "M0 11C-11 3-9-9-3-11L0-8 3-11C9-9 11 3 0 11z", "M0 11V-8L3-11C9-9 11 3 0 11z"));

    /// <summary>
    /// Drift.Over divides the count by the mean life, so 36 flakes with Floating's life of 5 to 9
    /// come at 36 / 7, about 5 a second, after a burst of 18 for one stage. Another Life would
    /// change this rate.
    /// </summary>
    public static ParticleEffect Snow => Floating(Dot("flake", core: 5, halo: 9)) with
    {
        Speed = (34, 64),
        Direction = (250, 280),
        Scale = (.7f, 1.5f),
    };

    /// <summary>Pollen, dust, spray or spores, which hardly sink.</summary>
    public static ParticleEffect Motes => Floating(Dot("mote", core: 4, halo: 12)) with { Speed = (8, 22), Direction = (20, 130) };

    public static ParticleEffect Fireflies => Floating(Dot("firefly", core: 4, halo: 22)) with
    {
        Life = (2.5f, 5),
        Speed = (8, 24),
        FadeIn = .4f,
        FadeOut = .5f,
    };

    public static ParticleEffect Seeds => Floating(Seed) with { Speed = (22, 42), Direction = (5, 40), Spin = (-14, 14) };

    /// <summary>
    /// Neither this nor Floating sets a speed or direction, so ParticleEffect's defaults apply.
    /// </summary>
    public static ParticleEffect Glints => Floating(Cut("glint", "M0-14Q2-2 14 0 2 2 0 14-2 2-14 0-2-2 0-14z")) with
    {
        Life = (1.2f, 2.4f),
        Scale = (.9f, 1.6f),
        EndScale = .5f,
        FadeIn = .45f,
        FadeOut = .55f,
    };

    public static ParticleEffect Mist =>
        Floating(Wisp) with { Life = (9, 14), Speed = (7, 15), Direction = (0, 4), FadeIn = .4f, FadeOut = .4f };

    public static ParticleEffect Birds => Floating(Cut("bird", "M-20-3Q-9-11 0 0 9-11 20-3 9-5 0 5-9-5-20-3z")) with
    {
        Life = (8, 12),
        Speed = (20, 34),
        Direction = (-4, 12),
    };

    /// <summary>They tumble about the vertical axis, which looks like beating wings.</summary>
    public static ParticleEffect Butterflies =>
        Floating(Butterfly) with { Speed = (26, 44), Direction = (25, 155), Scale = (1, 1.4f), Tumble = 1.3f };

    private static Art Butterfly => Cut(
        "butterfly",
        "M0 0C4-15 18-15 15-4 14 0 10 1 7 1 15 5 8 17 0 4-8 17-15 5-7 1-10 1-14 0-15-4-18-15-4-15 0 0z",
        "M0 0C4-15 18-15 15-4 14 0 10 1 7 1 15 5 8 17 0 4z");

    private static Art Seed => Arts.Make($"seed", new Vector2(36), 0, (canvas, _) =>
    {
        using var hair = Paints.Stroke(Color.White, 1.8f);
        // Seven hairs fan out from (0, -3), .45 radians apart. The outermost lean about 77 degrees
        // to either side, and the middle one ends at (0, -16), within the box's half height of 18.
        for (int ray = -3; ray <= 3; ray++)
            canvas.DrawLine(0, -3, 13 * MathF.Sin(ray * .45f), -3 - 13 * MathF.Cos(ray * .45f), hair);

        canvas.DrawLine(0, -3, 0, 12, hair);
        canvas.Dot(0, 13, 2.4f, Color.Hex("#C9B48A"));
    });

    private static Art Wisp => Arts.Make($"wisp", new Vector2(380, 90), 0, (canvas, box) =>
    {
        // Must come before the glow: it flattens a circle of radius 190 by 90 / 380 to a half
        // height of 45, which fills the box.
        canvas.Scale(1, box.Height / box.Width);
        canvas.Glow(0, 0, box.Right, Color.White.WithAlpha(.7f));
    });

    private static ParticleEffect Floating(Art art) =>
        new() { Arts = [art], Life = (5, 9), Scale = (.8f, 1.3f), FadeIn = .15f, FadeOut = .25f };

    private static ParticleEffect Falling(Art art) =>
        Floating(art) with { Speed = (38, 66), Direction = (235, 290), Scale = (1, 1.5f), Spin = (-60, 60), Tumble = .15f };

    /// <summary>A piece of paper. The part behind its fold is a little darker.</summary>
    private static Art Cut(string name, string outline, string? fold = null) => Arts.Make($"{name}", new Vector2(46), 0, (canvas, _) =>
    {
        // Drawn first, since the fold darkens what lies under it. Outlines have to stay within 23
        // of the centre, half the box.
        canvas.Shape($"{outline}", Color.White);
        if (fold != null)
            canvas.Shape($"{fold}", Color.Black.WithAlpha(.1f));
    });

    /// <summary>
    /// The halo sets the box, so a firefly's 22 makes it 44 wide. The core must be smaller, or it
    /// would cover the glow.
    /// </summary>
    private static Art Dot(string name, float core, float halo) => Arts.Make($"{name}", new Vector2(2 * halo), 0, (canvas, _) =>
    {
        canvas.Glow(0, 0, halo, Color.White.WithAlpha(.7f));
        canvas.Dot(0, 0, core, Color.White);
    });
}
