/*
 * Adds festive pieces to Paper as extension methods, each built from stacked paths: coloured
 * shapes first, then folds that shade the right-hand part and a small highlight. Most pieces are
 * drawn around a local 0,0, and the caller places, scales and turns them with Put; Pennants
 * instead takes page coordinates and places its own flags along a curve. Larger pieces reuse
 * smaller ones, as a parcel does its bow, and a letter or bag its heart. The only thing shared is
 * the Paper, so the order of calls within a piece decides what stays visible.
 */
using static Lexiglade.Content.Scenes.Seasons.Paper;

namespace Lexiglade.Content.Scenes.Seasons;

/// <summary>What a feast needs: lanterns, parcels, painted eggs. Pieces stand on 0,0 unless noted.</summary>
internal static class FeastThings
{
    /// <summary>Pleated paper lantern that hangs from 0,0; 150 wide, 210 high.</summary>
    public static void PaperLantern(this Paper p, string colour)
    {
        const string skin = "M-30 34C-100 48-100 152-30 166H30C100 152 100 48 30 34z";
        // Cord and tassel go down first so that the caps, drawn last at y 22-38 and 162-178, cover
        // their ends.
        p.Line("M0 0V26M0 174V214M-9 178V204M9 178V204", Deep(colour, .1f), 5);
        p.Cut(skin, colour, 5).Fill("M-22 34C-54 56-54 144-22 166H22C54 144 54 56 22 34z", "#FFF4B8", .38f);
        p.Line("M-62 56H62M-76 78H76M-80 100H80M-76 122H76M-62 144H62", Deep(colour, .3f), 3.5f, .38f)
            .Fold("M4 34H30C100 48 100 152 30 166H4z", .26f);
        p.Cut("M-34 22H34V38H-34zM-34 162H34V178H-34z", Deep(colour, .22f)).Shine("M-64 78C-61 66-54 57-45 52", 8, .7f);
    }

    /// <summary>Rosette of pleated paper around 0,0; 200 wide.</summary>
    public static void Rosette(this Paper p, string colour, string heart)
    {
        Pen rim = new(), pleats = new();
        for (int i = 0; i < 20; i++)
        {
            (float x, float y) At(float step, float r) => (r * MathF.Cos(step * MathF.PI / 10), r * MathF.Sin(step * MathF.PI / 10));
            // One pleat spans 18 degrees: valley at radius 90, tip at 100 half a step on, next
            // valley at 90. For i = 0 that is (90, 0), about (98.8, 15.6) and about (85.6, 27.8).
            var (a, tip, b) = (At(i, 90), At(i + .5f, 100), At(i + 1, 90));
            // Only the first pleat needs a starting move, since each later one begins at the
            // valley where the last one ended.
            if (i == 0)
                rim.M(a.x, a.y);
            rim.L(tip.x, tip.y).L(b.x, b.y);
            // Shades the half of the pleat between its tip and the next valley, which makes the
            // paper look folded.
            pleats.M(0, 0).L(tip.x, tip.y).L(b.x, b.y).Z();
        }
        p.Cut(rim.Z().ToString(), colour, 5, 8).Fold(pleats.ToString()).Cut("M-34 0a34 34 0 0 1 68 0a34 34 0 0 1-68 0z", heart, 4)
            .Shine("M-20-6A21 21 0 0 1-6-20", 6);
    }

    /// <summary>Pennants on a cord, in page units.</summary>
    public static Paper Pennants(this Paper p, float size, string[] colours, params float[] cord)
    {
        // Counts the pennants that fit when each takes .95 of size; a flag is .8 of size wide, so
        // a gap remains. The first cord in Feasts.Weekend is about 139 long: at size 70 that gives
        // 2.09, cut to 2. A cord shorter than .95 of size gets no pennants, only its line.
        int n = (int)(Curve.Length(cord) / size / .95f);
        for (int i = 0; i < n; i++)
        {
            var (x, y, dx, dy) = Curve.At(cord, (i + .5f) / n);
            string colour = colours[i % colours.Length];
            // The flag is drawn 80 wide and hanging down from its top edge, so the angle lays that
            // edge along the cord. Curve.Turn would not fit here, as it is for pieces drawn
            // upward.
            p.Put(q => q.Cut("M-40 0H40L0 92z", colour, 4).Fold("M0 0H40L0 92z"), x, y, size / 100, MathF.Atan2(dy, dx) * 180 / MathF.PI);
        }
        // The cord comes last so that it runs over the top edges of the pennants.
        return p.Line(Curve.Through(cord), "#FFF6DC", size * .06f);
    }

    /// <summary>
    /// Drawn around the knot at 0,0 and 196 wide. Gift scales it by wide / 230, so it spans about
    /// 85 percent of the parcel.
    /// </summary>
    private static void Bow(this Paper p, string ribbon) => p
        .Cut("M0 0C-30-62-96-68-98-30-98 0-40 8 0 0z", ribbon, 4).Fold("M0 0C-30-30-60-34-74-24-70-6-30 0 0 0z", .42f)
        .Cut("M0 0C30-62 96-68 98-30 98 0 40 8 0 0z", Deep(ribbon, .06f), 4).Fold("M0 0C30-30 60-34 74-24 70-6 30 0 0 0z", .52f)
        .Cut("M-18-20H18V10H-18z", ribbon, 4);

    /// <summary>A parcel, front view.</summary>
    public static void Gift(this Paper p, float wide, float high, string paper, string ribbon, bool bow = true)
    {
        // Both values are half widths, measured from the middle; the ribbon therefore covers 22
        // percent of the front.
        float w = wide / 2, band = wide * .11f;
        // The :0 format rounds to whole units, which also keeps decimal separators out of the
        // path.
        p.Cut($"M{-w:0} 0V{-high:0}H{w:0}V0z", paper, 6, 10).Fold($"M0 0V{-high:0}H{w:0}V0z", .26f);
        p.Cut($"M{-band:0} 0V{-high:0}H{band:0}V0z", ribbon).Fold($"M0 0V{-high:0}H{band:0}V0z");
        // The lid overlaps the box by 22, rises 24 above it and juts out 10 on each side. A parcel
        // of 190 by 270 thus reaches x -105 to 105 and y -294, which matters when something stands
        // on top.
        p.Cut($"M{-w - 10:0} {-high + 22:0}V{-high - 24:0}H{w + 10:0}V{-high + 22:0}z", Hex.Mix(paper, "#FFFFFF", .1f), 5)
            .Fold($"M0 {-high + 22:0}V{-high - 24:0}H{w + 10:0}V{-high + 22:0}z", .26f);
        // The lid has just covered the top of the ribbon, so the band is drawn again across it.
        p.Cut($"M{-band:0} {-high + 22:0}V{-high - 24:0}H{band:0}V{-high + 22:0}z", ribbon)
            .Fold($"M0 {-high + 22:0}V{-high - 24:0}H{band:0}V{-high + 22:0}z");
        if (bow)
            p.Put(q => q.Bow(ribbon), 0, -high - 26, wide / 230);
        p.Shine($"M{-w + 8:0} {-high - 8:0}H{-w + wide * .2f:0}", 7, .55f);
    }

    /// <summary>A painted egg that stands on 0,0; 150 high. Patterns: 0 zigzag, 1 dots, 2 waves, 3 flower.</summary>
    public static void Egg(this Paper p, string colour, string paint, int pattern)
    {
        const string shell = "M0-160C-40-160-62-98-62-62-62-24-36 0 0 0S62-24 62-62C62-98 40-160 0-160z";
        p.Cut(shell, colour, 5);
        // The same outline serves as shell and as limit for the paint, because the stripes run to
        // 70 on either side while the shell ends at 62. A pattern outside 0 to 3 leaves the egg
        // plain.
        p.Inside(shell, q =>
        {
            if (pattern == 0)
                q.Line("M-70-52L-46-76-23-52 0-76 23-52 46-76 70-52", paint, 12).Line("M-70-26H70", paint, 8).Line("M-70-104H70", paint, 8);
            // Each h0 is a stroke without length, which SVG shows as a dot as wide as the stroke
            // when line ends are round.
            if (pattern == 1)
                q.Line("M-40-40h0M0-30h0M40-40h0M-22-72h0M22-72h0M-44-98h0M0-106h0M44-98h0M-16-138h0M20-134h0M0-64h0", paint, 17);
            // Q draws the first hump, and each following point mirrors its control point, so the
            // wave swings up and down by turns.
            if (pattern == 2)
                q.Line("M-72-58Q-54-78-36-58T0-58 36-58 72-58", paint, 12)
                    .Line("M-72-90Q-54-110-36-90T0-90 36-90 72-90", Pale(paint, .6f), 12)
                    .Line("M-72-26Q-54-46-36-26T0-26 36-26 72-26", Pale(paint, .6f), 12);
            if (pattern == 3)
                q.Put(r => r.Daisy(paint), 0, -68, .62f).Line("M-52-120h0M52-120h0M-50-18h0M50-18h0M0-140h0M0-8h0", paint, 13);
        });
        p.Fold("M0-160C40-160 62-98 62-62 62-24 36 0 0 0 40-40 40-110 0-160z").Shine("M-44-82C-42-102-35-120-26-132", 8, .7f);
    }

    /// <summary>Star around 0,0, 88 wide.</summary>
    public static void Star(this Paper p, string colour) => p
        .Cut("M0-44L13-14 44-10 21 12 28 44 0 28-28 44-21 12-44-10-13-14z", colour, 4).Fold("M0-44L13-14 44-10 21 12 28 44 0 28z");

    /// <summary>Heart with its tip on 0,0, 110 wide.</summary>
    public static void Heart(this Paper p, string colour) => p
        .Cut("M0 0C-40-30-58-54-56-78-54-108-14-112 0-82 14-112 54-108 56-78 58-54 40-30 0 0z", colour, 4)
        .Fold("M0 0V-82C14-112 54-108 56-78 58-54 40-30 0 0z").Shine("M-41-74C-41-84-36-89-29-90", 7, .65f);

    /// <summary>Closed letter with a heart for a seal, 220 wide; 0,0 is its middle.</summary>
    public static void Letter(this Paper p, string paper, string seal) => p
        .Cut("M-110-70H110V70H-110z", paper, 6, 10).Fold("M-110 70L-20-6H20L110 70z", .16f)
        .Cut("M-110-70H110L14 18Q0 30-14 18z", Hex.Mix(paper, "#FFFFFF", .35f), 4).Fold("M0-70H110L14 18Q7 24 0 24z", .18f)
        .Put(q => Heart(q, seal), 0, 42, .5f);

    /// <summary>230 wide; `friendly` adds a face that glows from within.</summary>
    public static void Pumpkin(this Paper p, bool friendly, string skin = "#F58A32")
    {
        p.Cut("M-8-160C-12-186-22-196-34-204L-8-216C6-204 14-186 14-160z", "#6E9A48", 3);
        p.Cut("M-60-166C-130-164-136-4-60-2H60C136-4 130-164 60-166z", Deep(skin, .13f), 6);
        p.Cut("M-36-172C-92-168-96 0-36 2H36C96 0 92-168 36-172z", Hex.Mix(skin, "#C8502A", .14f));
        p.Cut("M0-174C-46-174-50 3 0 3S46-174 0-174z", skin);
        p.Fold("M0-174C10-174 26-172 36-172 42-168 52-166 60-166 130-164 136-4 60-2L0 3C50 3 46-174 0-174z", .26f)
            .Shine("M-98-104C-96-122-88-136-76-143", 9, .5f);
        // The small shape in the skin colour starts on the upper lip, at y -47 in the middle, and
        // leaves a tooth in the glowing mouth.
        if (friendly)
            p
                .Fill("M-62-88Q-46-126-30-88Q-46-98-62-88zM30-88Q46-126 62-88Q46-98 30-88zM-66-60Q0-34 66-60Q44-14 0-14T-66-60z", "#FFE680")
                .Fill("M-14-47H10L8-32H-12z", skin).Oval(-80, -66, 13, 9, "#FFB45C", .7f).Oval(80, -66, 13, 9, "#FFB45C", .7f);
    }

    /// <summary>Market stall with awning, 300 wide, 420 high; `wares` stand on the counter at y -130.</summary>
    public static void Stall(this Paper p, string stripe, Action<Paper> wares)
    {
        p.Fill("M-126-330H126V-120H-126z", "#FFE9AE").Glow(0, -230, 150, "#FFFBE0", .9f);
        p.Line("M-130-330V0M130-330V0", "#A4705A", 14);
        // The wares go between back wall and counter: whatever they draw just below y -130
        // disappears behind the counter painted next.
        wares(p);
        p.Cut("M-146-130H146V-108H-146z", "#D79A6C", 4).Cut("M-136-106H136V0H-136z", "#C58562")
            .Line("M-68-100V-4M0-100V-4M68-100V-4", "#8E5748", 4, .5f)
            .Fold("M0-130H146V-108H136V0H0z", .26f);
        // One strip of the awning, narrowed to .8 at the top. The first, from -168 to -112, starts
        // at -134 to -90 above. T mirrors the control point of Q, so the scallop is even on both
        // sides.
        string Panel(float a, float b) => $"M{a * .8f:0}-410H{b * .8f:0}L{b:0}-310Q{b:0}-284 {(a + b) / 2:0}-284T{a:0}-310z";
        for (int i = 0; i < 6; i++)
            p.Cut(Panel(-168 + i * 56, -112 + i * 56), i % 2 == 0 ? stripe : "#FFF6E6", 5);
        p.Fold("M0-410H134L168-310Q168-284 140-284H0z", .21f);
    }

    /// <summary>Carrier bag with a printed star or heart, 130 wide.</summary>
    public static void Bag(this Paper p, string colour, string print, bool star = false) => p
        .Line("M-30-150C-30-206 30-206 30-150", Deep(colour, .3f), 8)
        .Cut("M-62-156H62L70 0H-70z", colour, 6, 8).Fold("M14-156H62L70 0H14z")
        .Put(q =>
        {
            // A star is centred on 0,0 but a heart has its tip there, hence -74 and -48: at scale
            // .52 the heart is about 53 high and its middle also lands near -74.
            if (star)
                q.Star(print);
            else
                q.Heart(print);
        }, 0, star ? -74 : -48, star ? .66f : .52f).Shine("M-48-138L-51-96", 7, .5f);

    /// <summary>
    /// The kernels are strokes one unit long and 11 wide, with the middle column shifted by about
    /// half a row. The husks come last and cover the lowest ones.
    /// </summary>
    public static void Corn(this Paper p) => p
        .Cut("M0 0C-40-20-40-130 0-160 40-130 40-20 0 0z", "#FFCB45", 3).Fold("M0 0C40-20 40-130 0-160z", .26f)
        .Line("M-16-40v1M-16-62v1M-16-84v1M-14-106v1M0-30v1M0-52v1M0-74v1M0-96v1M0-118v1M16-40v1M16-62v1M16-84v1M14-106v1", "#FFEFA0", 11)
        .Cut("M0 10C-50-10-56-70-42-112-20-80-4-50 0 10zM0 10C50-10 56-70 42-112 20-80 4-50 0 10z", "#8DBB55")
        .Fold("M0 10C50-10 56-70 42-112 20-80 4-50 0 10z");
}
