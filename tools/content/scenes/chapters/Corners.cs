/*
 * Fills the lower corners of a scene with plants and carries them on into the wings. Spots yields
 * place, height and lean for one row. Ferns, Reeds, Meadow, Rice and Spikes go through row 0 and
 * then row 1: they collect the row's plants in pens, lay its Mounds and paint the plants over
 * them, so the front row covers the back one. Fern and Spike only add one plant to pens that the
 * caller paints. Spots and Mounds both read Bank, which keeps plants and ground together where the
 * wings sink.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Where a plant of the frame stands, how tall it is and how far its tip leans outward.</summary>
internal record struct Spot(float X, float Y, float Height, float Lean);

/// <summary>The plants that frame every scene in its lower corners: two rows, the front one deeper in colour.</summary>
internal static class Corners
{
    /// <summary>
    /// The height at which the stage's mounds pass into Bank. Mounds joins the two at x -20 and
    /// 740, so Bank must keep this height there.
    /// </summary>
    private const float BankTop = 1160;

    /// <summary>In the wings the ground of the corners sinks, and rises again to frame the window.</summary>
    private static readonly Ridge Bank = new((Panorama.Left, 1120), (-760, 1140), (-520, 1226), (-290, 1246), (-20, BankTop),
        (740, BankTop), (960, 1236), (1200, 1240), (1460, 1146), (Panorama.Right, 1116));

    /// <summary>Two rows in the lower corners, tall outside and low toward the middle, and on along the bank in the wings.</summary>
    public static IEnumerable<Spot> Spots(Paper p, int row, int count = 4, float tall = 222)
    {
        // The front row lies 42 units lower, the same shift as in Mounds. The plants of a side
        // share 248 units: 4 stand 62 apart, 7 about 35.
        float ground = 1205 + row * 42, step = 248f / count;
        foreach (int side in new[] { -1, 1 })
            for (int i = 0; i < count; i++)
            {
                // Inward starts at 0 outside and stays below 4 for any count, so the outline keeps
                // its shape. With 4 plants the innermost gets 1 - .153 * 3 = .54 of the full
                // height, before chance.
                float inward = i * 4f / count, height = tall * (1 - .153f * inward) * p.Rnd(.9f, 1.1f) * (row == 0 ? 1 : .74f);
                // A positive lean moves the tip to the right, so on both sides of the stage the
                // tips bend toward the middle: .06 for the outermost plant, .54 for the innermost
                // of 4.
                yield return new(360 + side * (352 - i * step + row * 26 + p.Rnd(-8, 8)), ground - 18 + inward * 14, height,
                    -side * (.06f + .16f * inward));
            }

        // A lambda cannot yield, so the spots of the wings are gathered here and handed out after
        // Along returns.
        List<Spot> aside = [];
        p.Along(step * 1.1f, x =>
        {
            // Plants shrink where the ground sinks: a bank at 1240 is 80 below BankTop and leaves
            // 1 - 80 / 230 = .65 of the height. Above BankTop they grow taller.
            float sunk = Bank.Y(x) - BankTop, height = tall * (1 - sunk / 230) * p.Rnd(.8f, 1.1f) * (row == 0 ? 1 : .74f);
            // The bank's fall over 120 units sets the lean, so plants tip downhill, by at most
            // about .31 before chance.
            aside.Add(new(x, ground - 12 + sunk, height, Math.Clamp(Bank.Y(x + 60) - Bank.Y(x - 60), -40, 40) / 130 + p.Rnd(-.1f, .1f)));
        });
        foreach (var spot in aside)
            yield return spot;
    }

    /// <summary>The low mounds that the corner plants grow from.</summary>
    public static void Mounds(Paper p, int row, string colour)
    {
        float down = row * 42, y = BankTop + down;
        var mounds = new Pen();
        foreach (var (edge, shoulder, foot, end) in new[] { (-20f, 130f, 290f, Panorama.Left), (740, 590, 430, Panorama.Right) })
        {
            // Nine points, 115 units apart, from the stage to the sheet's end. The first must be
            // where the pen stands, because Through goes on from there.
            var bank = Enumerable.Range(0, 9).Select(i => float.Lerp(edge, end, i / 8f)).Select(x => (x, Bank.Y(x) + down));
            // The shape closes at 1290, below the sheet's edge at 1280, so its underside stays out
            // of sight.
            mounds.M(foot, 1290).Q(shoulder, y + 5, edge, y).Through([.. bank]).L(end, 1290).Z();
        }
        p.Fill(mounds, colour);
    }

    public static void Ferns(Paper p, string back, string front)
    {
        for (int row = 0; row < 2; row++)
        {
            var fern = new Pen();
            foreach (var s in Spots(p, row))
                Fern(fern, s);
            Mounds(p, row, row == 0 ? back : front);
            p.Line(fern, row == 0 ? back : front, 11 - row);
        }
    }

    /// <summary>Drawn with round strokes: a bowed stalk and leaflets that grow shorter to the tip.</summary>
    public static void Fern(Pen pen, Spot s)
    {
        // Foot, control point and tip of a quadratic curve. The leaflets are worked out from the
        // same points, which keeps them on the stalk.
        float x0 = s.X, y0 = s.Y, x1 = s.X + s.Lean * s.Height * .3f, y1 = s.Y - s.Height * .66f, x2 = s.X + s.Lean * s.Height * 1.5f,
            y2 = s.Y - s.Height;
        pen.M(x0, y0).Q(x1, y1, x2, y2);
        // An upright fern of 200 gives 10 here, and the loop, which starts at 1, draws nine pairs.
        int leaflets = (int)((MathF.Abs(x2 - x0) + MathF.Abs(y2 - y0)) / 20);
        for (int i = 1; i < leaflets; i++)
        {
            float t = .14f + .82f * i / leaflets, u = 1 - t, x = u * u * x0 + 2 * u * t * x1 + t * t * x2,
                y = u * u * y0 + 2 * u * t * y1 + t * t * y2;
            // The curve's direction at t, brought to length 1 below, so that (-dy, dx) points
            // straight across the stalk.
            float dx = u * (x1 - x0) + t * (x2 - x1), dy = u * (y1 - y0) + t * (y2 - y1), d = MathF.Sqrt(dx * dx + dy * dy);
            dx /= d;
            dy /= d;
            // l is the reach to each side, f the shift toward the tip. On an upright fern of 200,
            // l falls from about 47 at the first pair to 13 at the last.
            float l = s.Height * .25f * MathF.Pow(u, .75f) * MathF.Min(1.25f, .7f + t * 2), f = l * .5f;
            pen.M(x - dy * l + dx * f, y + dx * l + dy * f).L(x, y).L(x + dy * l + dx * f, y - dx * l + dy * f);
        }
    }

    /// <summary>Long blades, with cat's tails if they have a colour.</summary>
    public static void Reeds(Paper p, string back, string front, string? tail = null)
    {
        for (int row = 0; row < 2; row++)
        {
            string colour = row == 0 ? back : front;
            Pen blades = new(), stems = new(), tails = new();
            foreach (var s in Spots(p, row, 6, 250))
            {
                Plants.Blade(blades, s.X, s.Y + 20, s.Height * 1.05f, s.Lean * 1.2f, 17);
                Plants.Blade(blades, s.X + 14, s.Y + 20, s.Height * .7f, s.Lean * 2 + .16f, 14);
                Plants.Blade(blades, s.X - 14, s.Y + 20, s.Height * .66f, s.Lean * 2 - .16f, 14);
                // Only the back row bears tails, and only if they have a colour. Otherwise the pen
                // stays empty, and the check of Any keeps a null colour from being used.
                if (row == 1 || tail == null)
                    continue;
                float x = s.X + s.Lean * 40 + 8, y = s.Y - s.Height * 1.12f;
                // The stem ends 34 units above the top of the tail, so a thin tip shows over it.
                stems.M(s.X + 6, s.Y).Q(s.X + 8, y + 60, x, y - 34);
                tails.M(x, y).L(x - s.Lean * 6, y + 34);
            }
            Mounds(p, row, colour);
            if (tails.Any)
            {
                p.Line(stems, colour, 5);
                p.Line(tails, tail!, 15);
            }
            p.Fill(blades, colour);
        }
    }

    /// <summary>Meadow grass with open flowers.</summary>
    public static void Meadow(Paper p, string back, string front, string petals, string hearts)
    {
        for (int row = 0; row < 2; row++)
        {
            string colour = row == 0 ? back : front;
            Pen blades = new(), flowers = new(), dots = new();
            foreach (var s in Spots(p, row, 7, 220))
            {
                float x = s.X + s.Lean * s.Height, y = s.Y - s.Height, r = p.Rnd(19, 27);
                Plants.Blade(blades, s.X, s.Y + 20, s.Height + 20, s.Lean, 9);
                Plants.Blade(blades, s.X - 8, s.Y + 20, s.Height * .8f, s.Lean - .24f, 17);
                Plants.Blade(blades, s.X + 8, s.Y + 20, s.Height * .7f, s.Lean + .24f, 17);
                // The spot's x serves as the turn in radians, which varies the flowers without
                // another random number.
                flowers.Puff(x, y, r, r * .86f, 8, s.X);
                dots.Dot(x, y);
            }
            Mounds(p, row, colour);
            p.Lay(blades, Hex.Mix(colour, p.Ink.Glade, .16f), colour, 960, 1230, 2);
            p.Lay(flowers, petals, Hex.Mix(petals, p.Ink.Near, .16f), 960, 1260, 2);
            p.Line(dots, hearts, 15);
        }
    }

    /// <summary>Rice in ear: the stalks bow under their grain.</summary>
    public static void Rice(Paper p, string back, string front, string grain)
    {
        for (int row = 0; row < 2; row++)
        {
            string colour = row == 0 ? back : front;
            Pen blades = new(), stalks = new(), ears = new();
            foreach (var s in Spots(p, row, 7, 250))
            {
                // Side bends the stalk toward the middle. With the control point at 1.5 of tall
                // and the tip at .6, it climbs to about .94 at t = .625 and then hangs down.
                float side = s.X < 360 ? 1 : -1, tall = s.Height * p.Rnd(.8f, 1.12f), tipX = s.X + side * tall * .34f,
                    tipY = s.Y - tall * .6f, topX = s.X + side * tall * .14f, topY = s.Y - tall * 1.5f;
                Plants.Blade(blades, s.X - 8, s.Y + 20, s.Height * .9f, s.Lean - .2f, 18);
                Plants.Blade(blades, s.X + 8, s.Y + 20, s.Height * .74f, s.Lean + .24f, 18);
                stalks.M(s.X, s.Y).Q(topX, topY, tipX, tipY);
                for (int i = 0; i < 8; i++)
                {
                    // The grains follow the stalk's own curve from t = .58, just before its
                    // highest point, to 1 at the tip.
                    float t = .58f + i * .06f, u = 1 - t, x = u * u * s.X + 2 * u * t * topX + t * t * tipX,
                        y = u * u * s.Y + 2 * u * t * topY + t * t * tipY;
                    ears.M(x - 6, y + 7).L(x - 7, y + 12).M(x + 6, y + 2).L(x + 8, y + 7);
                }
            }
            Mounds(p, row, colour);
            p.Line(stalks, colour, 5);
            p.Line(ears, row == 0 ? grain : Hex.Mix(grain, front, .2f), 10);
            p.Fill(blades, colour);
        }
    }

    /// <summary>Lavender or heather.</summary>
    public static void Spikes(Paper p, int count, float tall, (string stem, string bloom) back, (string stem, string bloom) front)
    {
        for (int row = 0; row < 2; row++)
        {
            var (green, colour) = row == 0 ? back : front;
            Pen stem = new(), bloom = new();
            foreach (var s in Spots(p, row, count, tall))
                Spike(stem, bloom, s);
            // The ground takes a tone of its own here, while the other plants share one colour
            // with their mounds.
            Mounds(p, row, p.Tone(.8f + row * .15f));
            p.Line(stem, green, 5);
            p.Line(bloom, colour, 11);
        }
    }

    /// <summary>Flower spikes of small paired buds: lavender, heather, lupin.</summary>
    public static void Spike(Pen stem, Pen bloom, Spot s, float bud = 9)
    {
        float tipX = s.X + s.Lean * s.Height, tipY = s.Y - s.Height, at = .45f;
        stem.M(s.X, s.Y).Q(s.X + s.Lean * s.Height * .2f, s.Y - s.Height * .6f, tipX, tipY);
        // Rings stand 1.5 buds apart on the stem above at: a height of 222 with buds of 9 gives
        // 122.1 / 13.5, cut down to 9.
        int rings = (int)(s.Height * (1 - at) / (bud * 1.5f));
        for (int i = 0; i <= rings; i++)
        {
            float t = at + (1 - at) * i / rings, u = 1 - t, mid = s.X + s.Lean * s.Height * .2f;
            float x = u * u * s.X + 2 * u * t * mid + t * t * tipX, y = u * u * s.Y + 2 * u * t * (s.Y - s.Height * .6f) + t * t * tipY,
                r = bud * (1.15f - .75f * i / rings);
            // The last ring falls on the tip itself, where a single dot closes the spike instead
            // of a pair.
            if (i == rings)
            {
                bloom.Dot(x, y);
                break;
            }
            bloom.M(x - r, y - r * .5f).L(x, y).L(x + r, y - r * .5f);
        }
    }
}
