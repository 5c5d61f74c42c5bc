/*
 * Builds one row per help page, and folds the rows open and shut. MakeRow measures each answer
 * once and notes the row's full height. A click goes to Unfold, which moves every row's Openness
 * between 0 and 1, and Arrange turns these values into heights, positions and the scroll offset on
 * each step.
 */
using Lexiglade.Device;
using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Accounts;

/// <summary>The help desk's questions in a list that scrolls. One answer at a time is open.</summary>
internal sealed class HelpList(IReadOnlyList<HelpPage> pages, string? first) : Component
{
    private const float Width = 632, HeadHeight = 88, TextLeft = 84, TextWidth = 520, Gap = 14;
    private const double UnfoldsIn = .2;

    private readonly List<Row> rows = [];
    private ScrollView scroll = null!;
    private Row? open;

    protected override void OnAttached()
    {
        Owner.Add<HitArea>();
        scroll = ScrollView.AddTo(Owner);
        rows.AddRange(pages.Select(MakeRow));
        // If the name is null or matches no page, the list starts with all rows closed.
        open = rows.Find(row => row.Root.Name == first);
        open?.Openness = 1;
        Arrange();
    }

    private Row MakeRow(HelpPage page)
    {
        var root = scroll.Content.Child(page.Key).Anchored(Anchors.Top, Anchors.Top);
        root.Add<Mask>();
        var well = root.PlainWell("Well").Anchored(Anchors.Top, Anchors.Top).At(0, -4);
        var head = root.Child("Head").Sized(Width, HeadHeight).Anchored(Anchors.Top, Anchors.Top);
        head.Icon("Icon", page.Icon, 46).At(42 - Width / 2, 0);
        head.Text("Title", page.Title, 24, align: TextAlign.Left).Fit(TextWidth - 40).At(TextLeft - Width / 2, 0);
        var rule = head.Flat("Rule", Kit.PlainWidth, 2, 1, Palette.PlainLine).At(0, 1 - HeadHeight / 2);

        var answer = root.Child("Answer").Anchored(Anchors.TopLeft);
        // Distance from the row's top to the next paragraph. With one paragraph 50 high, its
        // middle lies at 82 + 25 = 107, bottom becomes 82 + 50 + 14 = 146, and the open row is 154
        // high.
        float bottom = HeadHeight - 6;
        foreach (string paragraph in page.Paragraphs)
        {
            var text = answer.Note("Paragraph", paragraph, 21, Palette.Ink, TextAlign.Left).Wrapped(TextWidth);
            text.Sized(TextWidth, text.PreferredHeight).At(TextLeft, -bottom - text.PreferredHeight / 2);
            bottom += text.PreferredHeight + Gap;
        }

        well.Sized(Width, bottom);
        var row = new Row(root, well, rule, head.Chevron().At(Width / 2 - 38, 0).Owner, answer, bottom + 8);
        head.Add<HitArea>();
        head.Add<TZLButtonGraphics>().OnClick(() => Unfold(open == row ? null : row));
        return row;
    }

    /// <summary>
    /// Null closes all rows, which is what a click on the open row asks for.
    /// </summary>
    private void Unfold(Row? wanted)
    {
        open = wanted;
        // The start values are copied first, so a click during a running animation goes on from
        // the heights now shown, without a jump.
        float[] before = [.. rows.Select(row => row.Openness)];
        Tweens.Kill(this);
        Tweens.Float(this, 0, 1, UnfoldsIn, share =>
        {
            foreach (var (i, row) in rows.Index())
                row.Openness = float.Lerp(before[i], row == open ? 1 : 0, share);

            Arrange();
        }).Unscaled();
    }

    /// <summary>Places the rows, and scrolls as far as needed to show all of the open one.</summary>
    private void Arrange()
    {
        float top = 0, scrolled = scroll.Content.AnchoredPosition.Y;
        foreach (var row in rows)
        {
            float height = float.Lerp(HeadHeight, row.OpenHeight, row.Openness);
            row.Root.Sized(Width, height).At(0, -top);
            row.Show();
            // Scrolls down just far enough for the row's end, but never past its head. In a view
            // 600 high, a row at 500 with height 300 moves an offset of 0 to 200. A row taller
            // than the view is shown from its top.
            if (row == open)
                scrolled = Math.Min(top, Math.Max(scrolled, top + height - Owner.Size.Y));

            top += height;
        }

        scroll.Content.SizeDelta = new Vector2(0, top);
        // Folding can make the content shorter than the old offset allows, so the offset is
        // limited again. It is 0 if everything fits.
        scroll.Content.AnchoredPosition = new Vector2(0, Math.Clamp(scrolled, 0, Math.Max(0, top - Owner.Size.Y)));
    }

    private sealed record Row(SceneObject Root, Figure Well, Figure Rule, SceneObject Chevron, SceneObject Answer, float OpenHeight)
    {
        public float Openness { get; set; }

        public void Show()
        {
            (Well.Opacity, Rule.Opacity) = (Openness, 1 - Openness);
            Chevron.Turned(180 * Openness);
            Answer.Active = Openness > 0;
        }
    }
}
