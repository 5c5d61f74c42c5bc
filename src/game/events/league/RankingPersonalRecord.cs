/*
 * Turns a ListRow into a row with a place, a name, a score and a sign of the prize at its right
 * end. AddTo builds the parts once, Set fills them for a player, and SetOrder alone renumbers a
 * row while the list rearranges. StandingsList takes its rows from a pool by TemplateName, and
 * makes its two sticky rows with AddTo.
 */
using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Events;

/// <summary>A row of the league's standings. The gift in the first three rows is a button that shows the prizes in it.</summary>
public sealed class RankingPersonalRecord : Component
{
    public const string TemplateName = "NewRankingPersonalRecord";
    public const float Width = 608, Height = 80;

    private ListRow paper = null!;
    private RowPlace place = null!;
    private RowWho who = null!;
    private Pill score = null!;
    private SceneObject gift = null!, bulb = null!;

    public int myOrder { get; private set; }

    public static void Layout(SceneObject root) => AddTo(root.Sized(Width, Height).Add<ListRow>());

    public static RankingPersonalRecord AddTo(ListRow row)
    {
        var record = row.Owner.Add<RankingPersonalRecord>();
        (record.paper, record.place, record.who) = (row, row.Place(0), row.Who(88, 322));
        record.score = row.RowScore("", x: 76, leastWidth: 84);
        record.bulb = row.Owner.Icon("Bulb", "bulb", 54).At(Width / 2 - 38, 0).Owner;
        record.gift = row.Owner.Child("Gift").Sized(72, 72).At(Width / 2 - 38, 0);
        record.gift.Icon("Icon", "gift_closed", 54);
        // Looks up the list on the click, as a pooled row joins its list only after it is built.
        record.gift.Add<TZLButtonGraphics>().OnClick(() => row.Owner.GetAbove<StandingsList>()?.Explain(record));
        return record;
    }

    public void Set(RankingInfo row, int order, bool me)
    {
        (paper.Mine, score.Value) = (me, $"{row.score}");
        who.Show(row.name);
        SetOrder(order);
    }

    public void SetOrder(int order)
    {
        place.Value = myOrder = order;
        // The gift and the bulb share one spot, so at most one shows: place 3 has the gift, 4 to
        // 10 the bulb, 0 and 11 neither.
        gift.Active = order is >= 1 and <= PlacePrizes.LastBoxed;
        bulb.Active = order is > PlacePrizes.LastBoxed and <= PlacePrizes.LastPaid;
    }
}
