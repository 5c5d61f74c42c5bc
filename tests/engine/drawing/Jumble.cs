/*
 * Builds a scene by chance from a seed and alters it step by step, so that painting can be tried
 * on combinations nobody would write by hand. The constructor nests groups with masks, opacity and
 * a canvas under the page and spreads forty graphics among them. Change then picks a graphic or
 * group and applies a few random changes. All choices come from one `chance`, so a seed repeats
 * its run only while the draws keep their order.
 */
namespace Lexiglade.Engine.Tests;

/// <summary>Every kind of graphic, in every kind of group, changed by chance in every way.</summary>
internal sealed class Jumble
{
    private readonly Chance chance;
    /// <summary>
    /// The page is at index 0, followed by the groups made under it.
    /// </summary>
    private readonly List<SceneObject> groups = [];
    private readonly List<Graphic> graphics = [];

    public Jumble(SceneObject page, int seed)
    {
        chance = new Chance(seed);
        groups.Add(page);
        Component[] scopes =
        [
            new CanvasGroup(), new Mask(), new Mask { FadeTop = 60 }, new Mask { FadeBottom = 50 }, new CanvasGroup { Opacity = .6f },
            new Mask { CornerRadius = 90 }, new Canvas { Order = 1 }, new Mask { Shape = new Figure { Look = Studio.Oval } },
        ];
        // The parent is picked from the page and the groups made so far, so depth varies from seed
        // to seed and no group can lie within itself.
        foreach (var scope in scopes)
            groups.Add(chance.Pick(groups).Child("Group").Sized(500, 700).Add(scope).Owner);

        for (int i = 0; i < 40; i++)
        {
            var place = chance.Pick(groups).Child("Thing").At(Any(300), Any(400)).Sized(chance.Range(30, 260), chance.Range(30, 260));
            graphics.Add(place.Add<Graphic>((i % 5) switch
            {
                0 => new Fill { Color = AnyColor() },
                1 => new Fill { Gradient = new Gradient(AnyColor(), AnyColor()) },
                2 => new Image { Sprite = "halves" },
                3 => new Line { To = new Vector2(Any(200), Any(200)), Width = 50, Color = AnyColor() },
                _ => new Figure { Look = Studio.Oval, Color = AnyColor() },
            }));
        }

        // Index 4 is an oval figure, since 4 % 5 falls to the last case. It gives the Masking
        // values chosen in Change a mask to work with.
        graphics[4].Owner.Add<SpriteMask>();
    }

    public void Change()
    {
        var graphic = chance.Pick(graphics);
        // One time in five a group is changed instead. Index 0 is left out, so the page itself is
        // never moved or switched off here.
        var thing = chance.Value < .2f ? groups[chance.Range(1, groups.Count)] : graphic.Owner;
        // The actions share the graphic and thing chosen above. Something inactive is switched on
        // again, while something active goes off three times in ten, so the scene does not empty.
        // Only a graphic's owner gets a new parent, never a group, which could end up below
        // itself. Where ?. finds null, the right side is not evaluated and draws nothing from
        // chance.
        Action[] changes =
        [
            () => thing.AnchoredPosition += new Vector2(Any(40), Any(40)),
            () => thing.Rotation = chance.Value < .5f ? 0 : Any(180),
            () => thing.Scale = chance.Pick<Vector2>([Vector2.One, new(-1, 1), new(1, -1), new(.7f), new(1.6f, .9f)]),
            () => thing.Size += new Vector2(Any(20), Any(20)),
            () => thing.Active = !thing.Active || chance.Value < .7f,
            () => thing.SiblingIndex = chance.Range(0, 10),
            () => graphic.Owner.SetParent(chance.Pick(groups), keepPlace: true),
            () => graphic.Color = AnyColor(),
            () => graphic.BeyondStage = !graphic.BeyondStage,
            () => graphic.Masking = chance.Pick([Masking.Ignore, Masking.Ignore, Masking.ShowInside, Masking.ShowOutside]),
            () => chance.Pick(groups).Get<CanvasGroup>()?.Opacity = chance.Pick([0, .3f, .8f, 1, 1]),
            () => (graphic as ArtGraphic)?.FillAmount = chance.Value,
            () => (graphic as ArtGraphic)?.FillWay = chance.Pick(Enum.GetValues<FillWay>()),
            () => chance.Pick([.. graphics.OfType<Line>()]).To *= chance.Range(.6f, 1.5f),
            () => (graphic as Line)?.To = new Vector2(Any(200), Any(200)),
        ];
        // The count may be 0, so frames without any change are tried as well.
        for (int count = chance.Range(0, 4); count > 0; count--)
            chance.Pick(changes)();
    }

    private float Any(float reach) => chance.Range(-reach, reach);
    private Color AnyColor() => new(chance.Value, chance.Value, chance.Value, chance.Pick([1, 1, .5f]));
}
