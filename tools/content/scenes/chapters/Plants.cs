/*
 * Draws single plants in two ways. Blade, Tuft, Twig and Tulip only add outlines to pens that the
 * caller owns and must paint, so many plants can share one path; the other methods paint on the
 * Paper at once, later pieces over earlier ones. Several of these draw round their own origin, to
 * be moved by Paper.Place. Where sizes vary they come from Paper.Rnd, so adding or reordering such
 * calls also changes what is drawn afterwards from the same random numbers.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Single plants and flowers.</summary>
internal static class Plants
{
    /// <summary>One bowed blade of grass, filled.</summary>
    public static void Blade(Pen pen, float x, float y, float height, float lean, float width)
    {
        // The bow takes only a quarter of the lean, so the blade rises steeply and bends near its
        // tip: at height 100 and lean .3 the tip moves 30 aside, the bow 7.5.
        float tip = x + lean * height, bow = x + lean * height * .25f;
        pen.M(x - width / 2, y).Q(bow - width / 2, y - height * .6f, tip, y - height)
            .Q(bow + width * .7f, y - height * .55f, x + width / 2, y).Z();
    }

    /// <summary>A fan of blades from one foot.</summary>
    public static void Tuft(Paper p, Pen pen, float x, float y, float height, int blades, float width)
    {
        for (int i = 0; i < blades; i++)
        {
            // Runs from -1 to 1 across the fan, so five blades give -1, -.5, 0, .5, 1. The
            // outermost have .6 of the middle height before the random factor. Needs at least two
            // blades, as the divisor is blades - 1.
            float a = (i / (blades - 1f) - .5f) * 2;
            Blade(pen, x + a * width * blades * .35f, y, height * (1 - .4f * a * a) * p.Rnd(.7f, 1.1f), a * .4f, width);
        }
    }

    /// <summary>Short tufts scattered over a meadow, as thin strokes.</summary>
    public static void Grass(Paper p, Ridge ridge, string colour, int count = 9, float depth = 130)
    {
        // One pen gathers all tufts, so the opacity applies once and crossing strokes do not
        // darken each other.
        var pen = new Pen();
        void Tuft(float x)
        {
            float y = ridge.Y(x) + p.Rnd(26, depth);
            pen.M(x - 9, y - 9).L(x, y).L(x + 2, y - 14).M(x + 4, y).L(x + 12, y - 8);
        }
        for (int i = 0; i < count; i++)
            Tuft(p.Rnd(50, 670));
        // The wings get about the same density as the stage: a count of 9 means one tuft every 80
        // on average. Along switches to the wings' random numbers, which Tuft then uses too.
        p.Along(720f / count, Tuft);
        p.Line(pen, colour, 4, .35f);
    }

    /// <summary>Loose leaves or petals in the air.</summary>
    public static void Petals(Paper p, int count, float x1, float x2, float y1, float y2, string colour, float size)
    {
        var pen = new Pen();
        for (int i = 0; i < count; i++)
        {
            // The vector (dx, dy) is the petal's length in a random direction, and (-dy, dx)
            // points square to it. The control points lie half a length aside, which makes the
            // petal half as broad as it is long.
            float x = p.Rnd(x1, x2), y = p.Rnd(y1, y2), a = p.Rnd(0, 6.3f), dx = MathF.Cos(a) * size, dy = MathF.Sin(a) * size;
            pen.M(x, y).Q(x + dx * .5f - dy * .5f, y + dy * .5f + dx * .5f, x + dx, y + dy)
                .Q(x + dx * .5f + dy * .5f, y + dy * .5f - dx * .5f, x, y).Z();
        }
        p.Fill(pen, colour, .9f);
    }

    /// <summary>A hanging twig with round leaves, left and right in turn.</summary>
    public static void Twig(Pen stem, Pen leaves, float x, float y, float dx, float dy, float size)
    {
        stem.M(x, y).Q(x + dx * .8f, y + dy * .2f, x + dx, y + dy);
        // The twig's length is taken roughly as the sum of both distances: 60 across and 90 down
        // with leaves of size 20 gives 10. A very short twig gets no leaves, only its stem.
        int n = (int)((MathF.Abs(dx) + MathF.Abs(dy)) / (size * .75f));
        for (int i = 1; i <= n; i++)
        {
            // This is the point at t on the stem's own curve, with the same .8 and .2 for the
            // control point; change both together or the leaves leave the stem.
            float t = (float)i / n, u = 1 - t, px = x + (2 * u * t * .8f + t * t) * dx, py = y + (2 * u * t * .2f + t * t) * dy;
            // The curve's direction at t, without its common factor 2, which does not affect the
            // angle. Leaves turn about 60 degrees from it, to alternate sides, and the last one
            // points straight on.
            float along = MathF.Atan2(.2f * u * dy + t * .8f * dy, .8f * u * dx + t * .2f * dx),
                a = i == n ? along : along + (i % 2 * 2 - 1) * 1.05f;
            float lx = MathF.Cos(a) * size, ly = MathF.Sin(a) * size;
            leaves.M(px, py).C(px + lx * .2f - ly * .5f, py + ly * .2f + lx * .5f, px + lx * .7f - ly * .36f, py + ly * .7f + lx * .36f,
                px + lx, py + ly)
                .C(px + lx * .7f + ly * .36f, py + ly * .7f - lx * .36f, px + lx * .2f + ly * .5f, py + ly * .2f - lx * .5f, px, py).Z();
        }
    }

    /// <summary>A small white flower between two leaves.</summary>
    public static void Anemone(Paper p)
    {
        p.Line("M0 16Q-12 14-18 4M0 16Q12 14 18 4", p.Tone(.7f), 6, .6f);
        p.Line(new Pen().Dot(0, -8).Dot(8, -2).Dot(5, 6).Dot(-5, 6).Dot(-8, -2), "#FFFFFF", 11);
        // A line without length still shows as a disc, because Line sets round caps; the stroke
        // width is its diameter.
        p.Line("M0 0V0", "#FFD25C", 8);
    }

    /// <summary>A flower head of radius 50 around 0,0 on a leafy stem: two rings of pointed petals and a dark heart.</summary>
    public static void Sunflower(Paper p)
    {
        // The stem starts at the flower's centre and is drawn first, so that the head hides its
        // upper end.
        p.Line("M0 0V190", p.Tone(.7f), 9);
        p.Piece("M0 120C-18 60-66 58-92 92C-66 128-26 140 0 120C26 150 70 146 96 110C66 74 20 76 0 120z", p.Tone(.58f), p.Tone(.72f));
        p.Shade("M0 120Q-50 92-92 92C-66 128-26 140 0 120C26 150 70 146 96 110Q50 106 0 120z", .1f);
        const int n = 14;
        // The shorter ring comes second and is turned by half a petal, about 13 degrees, so the
        // tips of the longer one show in its gaps.
        foreach (var (reach, turn, colour) in new[] { (50f, 0f, "#F2A22C"), (44f, .5f, "#FFCB3D") })
        {
            var petals = new Pen();
            for (int i = 0; i < n; i++)
            {
                float a = (i + turn) * MathF.Tau / n, dx = MathF.Cos(a), dy = MathF.Sin(a);
                // Petals begin about 19 from the centre, inside the heart of radius 24 that is
                // painted later and covers their ends.
                petals.M(dx * 18 - dy * 6, dy * 18 + dx * 6)
                    .Q(dx * reach * .8f - dy * 11, dy * reach * .8f + dx * 11, dx * reach, dy * reach)
                    .Q(dx * reach * .8f + dy * 11, dy * reach * .8f - dx * 11, dx * 18 + dy * 6, dy * 18 - dx * 6).Z();
            }
            p.Fill(petals, colour);
        }
        p.Fill(new Pen().Oval(0, 0, 24, 24), "#A4673A");
        p.Fill(new Pen().Oval(0, 0, 16, 16), "#87502F");
    }

    /// <summary>
    /// Adds one tulip to three pens: stalk and two leaves to green, the whole flower to bloom, its
    /// right half to fold. It paints nothing itself; the caller must paint fold after bloom, or the
    /// flower hides it.
    /// </summary>
    public static void Tulip(Pen green, Pen bloom, Pen fold, Spot s, float size)
    {
        // The head sits where the full height and lean end. The stalk stops at .98 of that height,
        // while the flower reaches .12 of its size below this point, so the stalk can end inside
        // it.
        float x = s.X + s.Lean * s.Height, y = s.Y - s.Height;
        Blade(green, s.X, s.Y, s.Height * .98f, s.Lean, size * .2f);
        Blade(green, s.X - 4, s.Y, s.Height * .66f, s.Lean - .3f, size * .5f);
        Blade(green, s.X + 4, s.Y, s.Height * .58f, s.Lean + .34f, size * .5f);
        bloom.M(x - size * .5f, y - size * .86f).L(x - size * .22f, y - size * .5f).L(x, y - size).L(x + size * .22f, y - size * .5f)
            .L(x + size * .5f, y - size * .86f)
            .C(x + size * .62f, y - size * .1f, x + size * .3f, y + size * .12f, x, y + size * .12f)
            .C(x - size * .3f, y + size * .12f, x - size * .62f, y - size * .1f, x - size * .5f, y - size * .86f).Z();
        fold.M(x, y - size).L(x + size * .22f, y - size * .5f).L(x + size * .5f, y - size * .86f)
            .C(x + size * .62f, y - size * .1f, x + size * .3f, y + size * .12f, x, y + size * .12f).Z();
    }

    /// <summary>A round bush of lavender, about 110 wide, foot at 0,0: a leafy cushion and two fans of pointed flowers.</summary>
    public static void LavenderBush(Paper p)
    {
        p.Piece(new Pen().Oval(0, -12, 46, 22), p.Tone(.6f), p.Tone(.72f));
        // The longest and widest fan goes first and the shorter ones lie over it, each paler than
        // the last.
        foreach (var (count, open, reach, colour) in new[] { (13, .86f, 92f, .56f), (11, .78f, 68f, .46f), (8, .66f, 44f, .36f) })
        {
            var spikes = new Pen();
            for (int i = 0; i < count; i++)
            {
                // The angle is measured from upright, so 0 points straight up. Outer spikes are
                // shorter, by about 12 percent at .86, and each starts a quarter of its length
                // out, above the cushion.
                float a = (i / (count - 1f) * 2 - 1) * open, l = reach * (1 - .16f * a * a) * p.Rnd(.9f, 1.08f), dx = MathF.Sin(a),
                    dy = -MathF.Cos(a), x = dx * l * .24f + a * 18, y = dy * l * .24f + 6;
                spikes.M(x, y).Q(x + dx * l * .4f - dy * 8, y + dy * l * .4f + dx * 8, x + dx * l * .7f, y + dy * l * .7f)
                    .Q(x + dx * l * .4f + dy * 8, y + dy * l * .4f - dx * 8, x, y).Z();
            }
            p.Fill(spikes, p.Tone(colour));
        }
    }

    /// <summary>A cactus with raised arms, foot at 0,0, about 210 tall.</summary>
    public static void Saguaro(Paper p, string green, string low)
    {
        const string arms = "M-4-72H-40Q-56-72-56-90V-124M4-52H38Q54-52 54-70V-112";
        // The arms are stroked twice, 29 and then 24 wide, which leaves a rim of 2.5 in the lower
        // colour. The trunk goes between the two strokes.
        p.Line(arms, low, 29);
        p.Fill("M-19 0L-21-186a21 21 0 0 1 42 0L19 0Q0 9-19 0z", low);
        p.Line(arms, green, 24);
        // The same trunk with a narrower top, 36 instead of 42, drawn from the same left edge, so
        // the darker colour remains as a band on the right.
        p.Fill("M-19 0L-21-186a18 20 0 0 1 36 0L13 4Q-4 8-19 0z", green);
        p.Line("M-10-10V-182M2-8V-184M-56-92V-122M54-74V-110", low, 3, .7f);
        p.Line("M-16-150V-186", p.Ink.Light, 5, .5f);
        p.Fill("M-14-204L-4-222L4-208L14-220L12-200z", "#FF8FA0");
    }

    /// <summary>Flat round pads that grow one from the other.</summary>
    public static void PricklyPear(Paper p, string green, string low)
    {
        // Each pad is drawn upright round its own centre and then turned by Place, in degrees.
        // Pads later in the list cover those before them.
        foreach (var (x, y, rx, ry, turn) in new[] { (0f, -44f, 34f, 48f, 0f), (-38, -104, 26, 36, -28), (34, -112, 28, 40, 24),
            (2, -138, 20, 28, 4), (62, -164, 18, 26, 34) })
            p.Place(x, y, 1, () =>
            {
                p.Piece(new Pen().Oval(0, 0, rx, ry), green, low);
                p.Shade(new Pen().M(0, -ry).Q(rx * 1.35f, -ry, rx, 0).Q(rx * 1.2f, ry, 0, ry).Z(), .1f);
                p.Line(new Pen().Dot(-rx * .4f, -ry * .3f).Dot(rx * .3f, -ry * .1f).Dot(-rx * .2f, ry * .4f), p.Ink.Light, 4, .7f);
            }, turn: turn);
        p.Line("M-52-142V-142M42-156V-156M74-190V-190", "#FF8FA0", 15);
    }

    /// <summary>A fan of broad pointed leaves from one heart, each with a fold: agave, or the tuft of a palm.</summary>
    public static void Rosette(Paper p, float x, float y, float size, string top, string low, int leaves = 7)
    {
        Cut cut = new();
        for (int i = 0; i < leaves; i++)
        {
            // With seven leaves k runs 0, 6, 1, 5, 2, 4, 3.
            int k = i % 2 == 0 ? i / 2 : leaves - 1 - i / 2;             // outer leaves first, the middle one on top
            // Leaves spread 1.25 radians to each side of upright and lose up to 15 percent of
            // their length there. At least two leaves are needed for the division.
            float a = (k / (leaves - 1f) - .5f) * 2.5f, l = size * (1 - .12f * MathF.Abs(a)), dx = MathF.Sin(a), dy = -MathF.Cos(a),
                w = size * .12f;
            float mx = x + dx * l * .45f, my = y + dy * l * .45f;
            cut.Edge.M(x, y).Q(mx - dy * w * 1.6f, my + dx * w * 1.6f, x + dx * l, y + dy * l)
                .Q(mx + dy * w * 1.6f, my - dx * w * 1.6f, x, y).Z();
            // Follows one edge to the tip and closes straight back along the middle, so Lay shades
            // just half of the leaf.
            cut.Fold.M(x, y).Q(mx - dy * w * 1.6f, my + dx * w * 1.6f, x + dx * l, y + dy * l).Z();
        }
        p.Lay(cut, top, low, y - size, y, 2);
    }

    /// <summary>A slim palm, foot at 0,0, about 220 tall.</summary>
    public static void Palm(Paper p)
    {
        p.Piece("M-9 4C-6-60 2-120 22-168L32-164C16-116 10-60 12 4z", "#C99A6A", "#A87648");
        Cut crown = new();
        foreach (var (dx, dy, bow) in new[] { (-86f, 34f, -50f), (92, 40, -52), (-72, -22, -56), (80, -18, -56), (-26, -62, -40),
            (40, -64, -40), (-50, 70, -20), (62, 76, -20) })
        {
            // The fold's control point lies between those of the frond's two edges, and it shares
            // the lower edge, so the shade fills the underside. For the first frond the three
            // controls are about 36 above, 16 above and 2 below the crown's centre.
            crown.Edge.M(26, -166).Q(26 + dx * .5f, -166 + dy * .4f + bow, 26 + dx, -166 + dy)
                .Q(26 + dx * .46f, -166 + dy * .5f + bow * .3f, 26, -166).Z();
            crown.Fold.M(26, -166).Q(26 + dx * .5f, -166 + dy * .45f + bow * .62f, 26 + dx, -166 + dy)
                .Q(26 + dx * .46f, -166 + dy * .5f + bow * .3f, 26, -166).Z();
        }
        p.Lay(crown, p.Tone(.5f), p.Tone(.66f), -240, -90, 2);
        // Drawn last, to cover the foot of the trunk.
        p.Piece("M-40 10Q-34-14-14-8Q0-26 16-8Q36-14 42 10z", p.Tone(.46f), p.Tone(.56f));
    }

    /// <summary>Foot at 0,0, cap about 200 wide and 260 up.</summary>
    public static void Mushroom(Paper p, string cap, string low, float stalk = 170)
    {
        p.Fill(new Pen().Oval(14, 8, 76, 11), p.Ink.Near, .13f);
        // The stalk height must be positive, since the path text already holds the minus sign
        // before it.
        p.Piece($"M-34 4C-24-50-22-{stalk * .7f:0}-20-{stalk}H20C22-{stalk * .7f:0} 26-50 40 4Q0 18-34 4z", "#FFF6E4", "#EBD3BE");
        p.Shade($"M6 11C16-50 6-{stalk * .7f:0} 6-{stalk}H20C22-{stalk * .7f:0} 26-50 40 4Q26 11 6 11z");
        // The cap has its own origin at the top of the stalk, so a longer stalk lifts it without
        // stretching it. The pale underside and its lines come first, and the cap then covers
        // their upper part.
        p.Place(0, -stalk, 1, () =>
        {
            p.Piece("M-104 0Q0 46 104 0Q60-22 0-22T-104 0z", "#FFE9CF", "#E3BFA8");
            p.Line("M-70 6L-24-12M-36 16L-12-12M0 20V-12M36 16L12-12M70 6L24-12", "#C9987F", 3, .5f);
            p.Piece("M-112 0C-112-74-56-112 0-112S112-74 112 0C70-16 40-20 0-20S-70-16-112 0z", cap, low);
            p.Shade("M6-112C62-110 112-72 112 0C76-14 50-19 20-20C34-52 30-88 6-112z", .1f);
            p.Fill(new Pen().Oval(-52, -52, 17, 14).Oval(0, -82, 20, 14).Oval(52, -56, 15, 13).Oval(-8, -42, 12, 9).Oval(-84, -22, 9, 9)
                .Oval(84, -24, 9, 9), "#FFF8E8", .92f);
        });
    }
}
