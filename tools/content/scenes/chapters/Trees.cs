namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Trees cut from one sheet with the ground they stand on, each folded down the middle.</summary>
internal static class Trees
{
    public delegate void Kind(Cut cut, float x, float y, float height);

    /// <summary>A hill and the trees on it, cut from one sheet. The gap is the clearing between two x.</summary>
    public static void Hill(Paper p, Ridge ridge, Kind kind, float height, float step, (float from, float to) gap, string top, string low,
        float y1, float y2, float thick = 3)
    {
        Cut hill = new();
        hill.Edge.Append(ridge.Land());
        Row(p, hill, ridge, kind, height, step, gap);
        p.Lay(hill, top, low, y1, y2, thick);
    }

    /// <summary>A hill with trees in the paper colour for a distance, lighter at its foot.</summary>
    public static void Hill(Paper p, Ridge ridge, Kind kind, float height, float step, (float from, float to) gap, float depth) =>
        Hill(p, ridge, kind, height, step, gap, p.Tone(depth), Hex.Mix(p.Tone(depth), p.Ink.Glade, .4f), ridge.Y(360) - height,
            ridge.Y(360) + 180);

    /// <summary>A row along a ridge. Trees next to the clearing stay lower, and without one they sink toward the middle.</summary>
    public static void Row(Paper p, Cut cut, Ridge ridge, Kind kind, float height, float step, (float from, float to) gap = default)
    {
        if (gap == default)
            gap = (360, 360);
        for (float x = -10 + p.Rnd(0, step * .4f); x < 735; x += step * p.Rnd(.75f, 1.3f))
        {
            float off = Math.Max(gap.from - x, x - gap.to);
            if (off < 0)
                continue;
            float h = height * (.6f + .4f * Math.Clamp(off / 150, 0, 1)) * p.Rnd(.82f, 1.12f);
            kind(cut, x, ridge.Y(x) + 3 + h * .09f, h);
        }

        // In the wings the wood rises and sinks, and leaves clearings.
        p.Along(step, x =>
        {
            float growth = float.Lerp(.6f, Panorama.Swell(x, height), Math.Min(1, Panorama.Outward(x) * 5)),
                h = height * (.8f + .3f * growth) * p.Rnd(.84f, 1.12f);
            if (growth > -.45f)
                kind(cut, x, ridge.Y(x) + 3 + h * .09f, h);
        });
    }

    public static void Pine(Cut cut, float x, float y, float height)
    {
        float w = height * .42f, top = y - height;
        int tiers = height > 120 ? 4 : 3;
        float tier = height * .88f / tiers;
        float Half(int i) => w / 2 * (.34f + .66f * i / tiers);
        void Right(Pen pen)
        {
            pen.M(x, top);
            for (int i = 1; i <= tiers; i++)
            {
                float yi = top + tier * i;
                pen.Q(x + Half(i) * .3f, yi - tier * .3f, x + Half(i), yi);
                if (i < tiers)
                    pen.L(x + Half(i) * .42f, yi - tier * .1f);
            }
        }
        Right(cut.Edge);
        cut.Edge.L(x + w * .07f, top + height * .86f).L(x + w * .07f, y).L(x - w * .07f, y).L(x - w * .07f, top + height * .86f);
        for (int i = tiers; i > 0; i--)
        {
            float yi = top + tier * i;
            cut.Edge.L(x - Half(i), yi)
                .Q(x - Half(i) * .3f, yi - tier * .3f, i > 1 ? x - Half(i - 1) * .42f : x, i > 1 ? yi - tier * 1.1f : top);
        }
        cut.Edge.Z();
        Right(cut.Fold);
        cut.Fold.L(x, top + height * .86f).Z();
    }

    /// <summary>Single trees that stand on a ridge, for the sheet of that ridge.</summary>
    public static void Stand(Cut cut, Ridge ridge, Kind kind, params (float x, float height)[] trees)
    {
        foreach (var (x, height) in trees)
            kind(cut, x, ridge.Y(x) + height * .06f, height);
    }

    /// <summary>The snow that lies on the tiers of a pine, as a second, white cut.</summary>
    public static void PineSnow(Pen snow, float x, float y, float height)
    {
        float w = height * .42f, top = y - height;
        int tiers = height > 120 ? 4 : 3;
        float tier = height * .88f / tiers;
        for (int i = 1; i <= tiers; i++)
        {
            float yi = top + tier * i, half = w / 2 * (.34f + .66f * i / tiers), a = i == 1 ? 0 : half * .3f,
                up = i == 1 ? tier : tier * .62f;
            snow.M(x + a * .2f, yi - up).Q(x + half * .36f, yi - tier * .3f, x + half, yi)
                .Q(x + half * .7f, yi - tier * .1f, x + half * .52f, yi - tier * .26f)
                .Q(x + half * .3f, yi - tier * .02f, x + half * .1f, yi - tier * .34f)
                .Q(x - half * .12f, yi - tier * .04f, x - half * .34f, yi - tier * .28f)
                .Q(x - half * .6f, yi - tier * .04f, x - half, yi).Q(x - half * .36f, yi - tier * .3f, x - a * .2f, yi - up).Z();
        }
    }

    /// <summary>Single firs with snow on them and a little drift at each foot.</summary>
    public static void SnowyFirs(Paper p, float depth, params (float x, float y, float height)[] firs)
    {
        Cut wood = new();
        var snow = new Pen();
        foreach (var (x, y, h) in firs)
        {
            Pine(wood, x, y, h);
            PineSnow(snow, x, y, h);
            snow.Oval(x, y, h * .13f, h * .03f);
        }
        p.Lay(wood, p.Tone(depth), p.Tone(depth + .1f), firs.Min(f => f.y - f.height), firs.Max(f => f.y));
        p.Fill(snow, "#FFFFFF", .95f);
    }

    /// <summary>A pointed tree, shaped like a leaf whose middle rib is the trunk.</summary>
    public static void Leaf(Cut cut, float x, float y, float height) => Crown(cut, x, y, height, .42f, .6f, .1f, .1f);
    public static void Round(Cut cut, float x, float y, float height) => Crown(cut, x, y, height, .56f, .55f, .46f, 0);
    public static void Cypress(Cut cut, float x, float y, float height) => Crown(cut, x, y, height, .2f, .62f, .1f, .1f);

    private static void Crown(Cut cut, float x, float y, float height, float slim, float belly, float tip, float drop)
    {
        float w = height * slim, top = y - height, foot = y - height * .17f, wide = top + (foot - top) * belly;
        void Half(Pen pen) => pen.M(x, top).C(x + w * tip, top + height * drop, x + w / 2, wide - height * .22f, x + w / 2, wide)
            .C(x + w / 2, foot - height * .07f, x + w * .24f, foot, x + w * .05f, foot);
        Half(cut.Edge);
        cut.Edge.L(x + w * .06f, y).L(x - w * .06f, y).L(x - w * .05f, foot)
            .C(x - w * .24f, foot, x - w / 2, foot - height * .07f, x - w / 2, wide)
            .C(x - w / 2, wide - height * .22f, x - w * tip, top + height * drop, x, top).Z();
        Half(cut.Fold);
        cut.Fold.L(x, foot).Z();
        if (height < 150)
            return;                                       // small trees carry no ribs, they would only be noise
        cut.Rib.M(x, y).L(x, top + height * .3f);
        for (int i = 0; i < 2; i++)
        {
            float fork = foot - height * (.08f + .2f * i), arm = w * (.26f - .05f * i);
            cut.Rib.M(x - arm, fork - arm * .9f).L(x, fork).L(x + arm, fork - arm * .9f);
        }
    }

    /// <summary>A trunk that runs out of the picture above and swells at the foot.</summary>
    public static void Trunk(Cut cut, float x, float y, float width, float lean = 0, float top = -20)
    {
        float w = width / 2, t = x + lean;
        cut.Edge.M(t - w * .8f, top).L(t + w * .8f, top).C(t + w * .8f, y * .5f, x + w, y * .8f, x + w * 1.9f, y)
            .Q(x, y + w * .7f, x - w * 1.9f, y).C(x - w, y * .8f, t - w * .8f, y * .5f, t - w * .8f, top).Z();
        cut.Fold.M(t + w * .2f, top).L(t + w * .8f, top).C(t + w * .8f, y * .5f, x + w, y * .8f, x + w * 1.9f, y)
            .Q(x + w, y + w * .3f, x + w * .4f, y + w * .34f).C(x + w * .3f, y * .8f, t + w * .2f, y * .5f, t + w * .2f, top).Z();
    }

    /// <summary>Bamboo stems run out of the picture above; each node is a light ring.</summary>
    public static void Bamboo(Paper p, string top, string low, float foot, float width, params float[] at)
    {
        Cut cut = new();
        Pen nodes = new();
        foreach (float x in at)
        {
            float lean = p.Rnd(-.6f, .6f) * width, joint = width * 4.6f;
            float At(float y) => x + lean * (1 - y / foot);
            cut.Edge.Poly((At(-20) - width * .42f, -20), (At(-20) + width * .42f, -20), (x + width / 2, foot), (x - width / 2, foot));
            cut.Fold.Poly((At(-20) + width * .1f, -20), (At(-20) + width * .42f, -20), (x + width / 2, foot), (x + width * .12f, foot));
            for (float y = foot - p.Rnd(.2f, 1) * joint; y > 0; y -= joint)
                nodes.M(At(y) - width * .5f, y).L(At(y) + width * .5f, y);
        }
        p.Lay(cut, top, low, 100, foot, 1);
        p.Line(nodes, Hex.Mix(low, p.Ink.Near, .3f), width * .2f, .5f);
        p.Place(0, -width * .16f, 1, () => p.Line(nodes, p.Ink.Light, width * .12f, .75f));
    }

    /// <summary>A spray of narrow leaves that hangs from a twig.</summary>
    public static void BambooSpray(Pen pen, float x, float y, float size, int side)
    {
        foreach (var (a, l) in new[] { (.1f, .8f), (.45f, 1f), (.85f, .95f), (1.3f, .75f) })
        {
            float dx = MathF.Cos(a) * side * size * l, dy = MathF.Sin(a) * size * l, w = .13f;
            pen.M(x, y).Q(x + dx * .4f - dy * w, y + dy * .4f + dx * w, x + dx, y + dy)
                .Q(x + dx * .4f + dy * w, y + dy * .4f - dx * w, x, y).Z();
        }
    }
}
