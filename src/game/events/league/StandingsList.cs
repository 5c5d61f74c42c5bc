/*
 * Shows the sorted standings in a scroll view and animates the player's change of place. Show
 * fills the list with pooled rows, draws them with the player at the place last seen, and returns
 * the routine Glide, which the caller must run. Glide calls Arrange for each step, and Arrange
 * derives every row's position and number from the player's momentary place. IsGliding is shared
 * state: while it is true, the sticky rows stay hidden and the gifts and the popup's buttons do
 * nothing. Release returns the rows to the pool and ends a glide.
 */
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Tessel;

namespace Lexiglade.Events;

/// <summary>The league's rows. The player's row glides to a new place, and stays at an edge while it is scrolled out of sight.</summary>
public sealed class StandingsList : Component
{
    /// <summary>
    /// The view is 654 high, so it holds about seven rows. A pitch of 88 leaves a gap of 8 between
    /// rows.
    /// </summary>
    private const float Top = 392, Bottom = 1046, Pitch = 88, RowHeight = RankingPersonalRecord.Height, BubbleAbove = 80;
    private const double GlideAfter = .3, GlideSeconds = 1, BubbleSeconds = .1;

    private readonly List<RankingPersonalRecord> records = [];
    private ScrollView list = null!;
    private RankingPersonalRecord topRecord = null!, bottomRecord = null!;
    private SceneObject[] explanations = [];
    private SceneObject bubble = null!;
    private int myPlace;

    public bool IsGliding { get; private set; }

    private float Offset
    {
        get => list.Content.AnchoredPosition.Y;
        // With 20 rows the content is 1760 high, so the offset runs from 0 to 1106. The inner Max
        // keeps the limit at 0 for a short list, as Math.Clamp throws if its upper bound is below
        // the lower one.
        set => list.Content.At(0, Math.Clamp(value, 0, Math.Max(0, list.Content.Size.Y - (Bottom - Top))));
    }

    public static StandingsList AddTo(SceneObject sheet)
    {
        var layer = sheet.Layer("Ranking");
        var view = layer.Add<StandingsList>();
        view.list = layer.PaperList(new ScrollView(), 48, Top, 672, Bottom);
        view.list.Moved += _ => view.ShowStickyRows();
        view.topRecord = Sticky("Above", Top + RowHeight / 2);
        view.topRecord.Owner.Find("Fade")!.Turned(180).At(0, -11);
        view.bottomRecord = Sticky("Below", Bottom - RowHeight / 2);
        view.bubble = layer.Child("Explanation");
        view.explanations = [.. Enumerable.Range(1, PlacePrizes.LastBoxed).Select(view.Explanation)];
        return view;

        RankingPersonalRecord Sticky(string name, float y) =>
            RankingPersonalRecord.AddTo(layer.PinnedRow(name, RankingPersonalRecord.Width, RowHeight).Put(360, y).Hidden());
    }

    /// <summary>Draws the standings, with the player's row at the place where they last saw it.</summary>
    /// <returns>The routine that moves the row to its present place, if that has changed.</returns>
    public IEnumerator<Wait> Show()
    {
        // Returns the rows of an earlier showing first, or they would stay in the list below the
        // new ones.
        Release();
        (var rows, myPlace) = Standings.Build();
        list.Content.Sized(RankingPersonalRecord.Width, rows.Count * Pitch);
        foreach (var (i, row) in rows.Index())
        {
            var record = ObjectPoolManager.Instance.GetObject<RankingPersonalRecord>(RankingPersonalRecord.TemplateName)!;
            record.Owner.SetParent(list.Content);
            record.Owner.Name = $"{i + 1}";
            record.Anchored(Anchors.Top, Anchors.Top).Set(row, i + 1, me: i + 1 == myPlace);
            records.Add(record);
        }

        // Without a stored place the row starts from the end of the list. A stored place of 25
        // among 20 rows starts from 20.
        int seen = Preferences.Get(Standings.LastPlaceKey, 0), from = seen > 0 ? Math.Min(seen, rows.Count) : rows.Count;
        // Stored before the glide starts, so closing the popup halfway does not repeat it next
        // time.
        Preferences.Set(Standings.LastPlaceKey, myPlace);
        if (myPlace > 0)
        {
            topRecord.Set(rows[myPlace - 1], myPlace, me: true);
            bottomRecord.Set(rows[myPlace - 1], myPlace, me: true);
            // The player's row must be drawn over the rows that it passes.
            records[myPlace - 1].Owner.BringToFront();
        }

        // Must be set before Arrange, which reads it through ShowStickyRows. Glide is lazy and
        // does not run until the caller steps through it.
        IsGliding = myPlace > 0 && from != myPlace;
        list.Stop();
        Arrange(IsGliding ? from : myPlace);
        return Glide(from);
    }

    public void Release()
    {
        foreach (var record in records)
            ObjectPoolManager.Instance.Release(record.Owner);

        records.Clear();
        Tweens.Kill(this);
        (IsGliding, bubble.Active) = (false, false);
    }

    internal void Explain(RankingPersonalRecord record)
    {
        if (IsGliding)
            return;

        TZLSound.Play("btn");
        foreach (var (i, card) in explanations.Index())
            card.Active = i + 1 == record.myOrder;

        // Ends a closing tween that may still run, as its completion would switch off the bubble
        // that opens now.
        bubble.KillTweens();
        // Only the height depends on the row, and is converted to this layer's coordinates because
        // the row may be scrolled. The x is that of the gift in its row.
        bubble.At(RankingPersonalRecord.Width / 2 - 38, Owner.ToLocal(record.Owner.WorldRect.Center).Y + BubbleAbove);
        (bubble.Active, bubble.Scale) = (true, new Vector2(1, 0));
        bubble.TweenScale(1, BubbleSeconds);
    }

    protected override void OnUpdate()
    {
        if (bubble.Active && (Input.PointerDown || Input.Wheel != Vector2.Zero))
            bubble.TweenScale(new Vector2(1, 0), BubbleSeconds).OnComplete(() => bubble.Active = false);
    }

    private SceneObject Explanation(int place)
    {
        const float Rim = 28, BeakFromRight = 44;
        var card = bubble.Bubble($"Place{place}");
        var goods = PlacePrizes.Of(place).Select(prize => Good.Prize(PlacePrizes.IconOf(prize), prize.Count));
        float width = card.Owner.Goods("Goods", goods, 46).Size.X + 2 * Rim;
        var gift = bubble.CentreOnStage();
        // Puts the card's right edge 44 to the right of the bubble's origin, whatever its width: a
        // card 200 wide is centred at -56 and ends at 44.
        return card.Sized(width, 88).At(BeakFromRight - width / 2, 0).PointAt(gift.X, gift.Y + BubbleAbove).Owner;
    }

    private IEnumerator<Wait> Glide(int from)
    {
        if (!IsGliding)
            yield break;

        yield return Wait.Seconds(GlideAfter);
        // Holds the place last drawn. The sound plays when its rounded value changes, as from 7.6
        // to 7.4, and not on every frame.
        float at = from;
        yield return Tweens.Float(this, () => at, place =>
        {
            if (MathF.Round(place) != MathF.Round(at))
                TZLSound.Play("ranking");

            Arrange(at = place);
        }, myPlace, GlideSeconds).Ease(Ease.Linear);

        if (myPlace <= PlacePrizes.LastBoxed)
            TZLSound.Play("se_clearpopup");

        IsGliding = false;
    }

    /// <summary>Lays out the rows with the player at this place, which may be between two places, and scrolls it into the middle.</summary>
    private void Arrange(float mine)
    {
        foreach (var (i, record) in records.Index())
        {
            // Each of the others steps aside while the player's row passes it.
            int amongOthers = myPlace > 0 && i >= myPlace ? i : i + 1;
            // Example: the player rises from 5 to 3. The row that ends at 4 has amongOthers 3, so
            // it lies in slot 3 while mine is 5, in 3.5 when mine is 3.5, and in 4 when mine is 3.
            // Rows outside the path keep their slots.
            float slot = myPlace == 0 ? amongOthers : i + 1 == myPlace ? mine : amongOthers + Math.Clamp(amongOthers + 1 - mine, 0, 1);
            record.At(0, (1 - slot) * Pitch);
            if ((int)MathF.Round(slot) != record.myOrder)
                record.SetOrder((int)MathF.Round(slot));
        }

        // Place 10 has its middle at 836, and less half the view, 327, gives an offset of 509. The
        // setter clamps this near both ends, and to 0 for a player without a place.
        Offset = (mine - .5f) * Pitch - (Bottom - Top) / 2;
        ShowStickyRows();
    }

    private void ShowStickyRows()
    {
        // A sticky row appears only once the real one is wholly out of sight. At offset 0, place
        // 10 has its top at 792, beyond the 654 of the view, so the lower one shows.
        float top = (myPlace - 1) * Pitch - Offset;
        bool sticks = myPlace > 0 && !IsGliding;
        (topRecord.Owner.Active, bottomRecord.Owner.Active) = (sticks && top + RowHeight <= 0, sticks && top >= Bottom - Top);
    }
}
