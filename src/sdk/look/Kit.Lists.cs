namespace Lexiglade.Look;

// Lists and their rows, and the faces of people and teams.
public partial class Kit
{
    private const int Faces = 12;

    /// <summary>A list of the main menu, at its usual place: it scrolls away under the title. Fill and size its content.</summary>
    public static ScrollView PageList(this SceneObject page, string name, float bottom = 1166) =>
        page.PageList(name, new ScrollView(), bottom);

    /// <summary>Like the other overload, but with a view of your own, such as a list that recycles its rows.</summary>
    public static T PageList<T>(this SceneObject page, string name, T view, float bottom = 1166) where T : ScrollView
    {
        var viewport = page.Child(name).Span(0, 98, Placing.StageWidth, bottom);
        viewport.Add(new Mask { FadeTop = 20 });
        viewport.Add(new RoomRule(static insets => insets.Head) { Shortens = true });
        ScrollView.AddTo(viewport, view);
        viewport.Child("ScrollBar").Stretched(left: Placing.StageWidth - 24, top: 44, right: 0, bottom: 24).Thumb(view, onPaper: false);
        return view;
    }

    /// <summary>A list on a sheet, which fades out at its lower edge. The edges are in stage coordinates.</summary>
    public static T PaperList<T>(this SceneObject sheet, T view, float left, float top, float right, float bottom) where T : ScrollView =>
        sheet.Child("List").Span(left, top, right, bottom).PaperList(view);

    /// <summary>Fills this object with a list that fades out at its lower edge.</summary>
    public static T PaperList<T>(this SceneObject place, T view) where T : ScrollView
    {
        const float Fade = 14;
        var clip = place.Child("Clip").Stretched(top: -Fade, bottom: -Fade);
        clip.Add(new Mask { FadeTop = Fade, FadeBottom = Fade });

        // The list itself does not clip, because the last row's lower edge and shadow reach beyond it.
        var viewport = clip.Child("View").Stretched(top: Fade, bottom: Fade);
        viewport.Add(new Mask { Enabled = false });
        return ScrollView.AddTo(viewport, view);
    }

    /// <summary>Makes this object the track of a list's scroll bar. A list that fits its view shows none.</summary>
    public static ScrollThumb Thumb(this SceneObject track, ScrollView list, bool onPaper = true)
    {
        var thumb = track.Child("Thumb").Hidden();
        HitArea.Ensure(thumb);
        if (!onPaper)
            Slip("Rim", 12, Palette.Forest.WithAlpha(.45f), beyond: 2);

        Slip("Slip", onPaper ? 7 : 8, onPaper ? Tone.Cream.Lip : Tone.Cream.Top, beyond: 0);
        return thumb.Add(new ScrollThumb(list));

        void Slip(string name, float width, Color color, float beyond)
        {
            float side = (track.Size.X - width) / 2;
            thumb.Flat(name, 0, 0, Round, color).Stretched(side, -beyond, side, -beyond);
        }
    }

    /// <summary>One row of a list. The player's own row is raised and green, the others are flat.</summary>
    public static ListRow Row(this SceneObject parent, string name, float width, float height, bool mine = false) =>
        parent.Child(name).Sized(width, height).Add(new ListRow { Mine = mine });

    /// <summary>
    /// The player's own row, shown at a list's lower edge while its place in the list is out of sight. The list fades out above it.
    /// </summary>
    /// <param name="lifted">The row's distance from that edge.</param>
    public static ListRow PinnedRow(this SceneObject parent, string name, float width, float height, float lifted = 0)
    {
        var row = parent.Child(name).Sized(width, height);
        row.PinnedFade(Color.Hex("#FFF5DE"), beside: 6, below: 12 + lifted);
        return row.Add(new ListRow { Mine = true });
    }

    /// <summary>The paper behind a <see cref="PinnedRow"/>, into which the list fades.</summary>
    public static void PinnedFade(this SceneObject row, Color paper, float beside, float below = 12)
    {
        const float Above = 34;
        var fade = new Gradient((0, paper.WithAlpha(0)), ((Above + 4) / (row.Size.Y + Above + below), paper), (1, paper));
        row.Child("Fade").Stretched(-beside, -Above, -beside, -below).Add(new Fill { Gradient = fade });
    }

    /// <summary>
    /// A text in a row, at the distance <paramref name="x"/> from the left edge. White while the row is the player's own.
    /// </summary>
    public static Text RowText(
        this ListRow row, string name, string value, float x, float size, Color? color = null, TextAlign align = TextAlign.Left) =>
        row.Owner.Text(name, value, size, color, align).FromLeft(x).Following(row);

    /// <summary>A place in a ranking: a medal or a number, at the distance <paramref name="x"/> from the row's left edge.</summary>
    public static RowPlace Place(this ListRow row, int place, float x = 44, int last = 1000)
    {
        var spot = row.Owner.Child("Place").Anchored(Anchors.Left, Anchors.Center).At(x, 0);
        var number = spot.Text("Number", "", 29, Palette.Soft).Following(row);
        return spot.Add(new RowPlace(spot.Icon("Medal", "medal_gold", 62), number) { Last = last, Value = place });
    }

    /// <summary>
    /// A player's name, with the team's badge and name below it, at the distance <paramref name="x"/> from the row's left edge.
    /// </summary>
    public static RowWho Who(this ListRow row, float x, float width)
    {
        var who = row.Owner.Child("Who").Anchored(Anchors.Left).At(x, 0);
        return who.Add(new RowWho(
            who.Text("Name", "", 26, align: TextAlign.Left).Cut(width).Following(row),
            who.TeamBadge("Badge", 0, 28).At(12, -17),
            who.Note("Team", "", 19, align: TextAlign.Left).Cut(width - 32).At(31, -17).Following(row)));
    }

    /// <summary>A number in a well, at the distance <paramref name="x"/> from the row's right edge.</summary>
    public static Pill RowScore(this ListRow row, string score, string? icon = null, float x = 16, float leastWidth = 92)
    {
        float before = icon == null ? 0 : 34;
        var well = row.Owner.Flat("Score", 0, 46, Round, Color.White).Anchored(Anchors.Right).At(-x, 0);
        if (icon != null)
            well.Owner.Icon("Icon", icon, 34).FromLeft(24);

        var label = well.Owner.Text("Label", score, 26).At(before / 2, 0);
        row.Dress(mine => well.Color = mine ? Tone.Leaf.Lip.WithAlpha(.5f) : Tone.Cream.Top.WithAlpha(.9f));
        row.Dress(mine => label.Color = mine ? Color.White : Palette.Ink);
        return well.Owner.Add(new Pill { Label = label, Padding = before + 28, LeastWidth = leastWidth });
    }

    /// <summary>The sprite of a player's portrait. It is calculated from the account id, so nothing has to be stored.</summary>
    public static string FaceOf(string accountId)
    {
        uint hash = 2166136261;
        foreach (char letter in accountId)
            hash = (hash ^ letter) * 16777619;

        return $"face_{hash % Faces + 1}";
    }

    public static Image Face(this SceneObject parent, string name, string accountId, float size) =>
        parent.Picture(name, FaceOf(accountId), size, size);

    public static TeamBadge TeamBadge(this SceneObject parent, string name, int index, float size) =>
        parent.Child(name).Sized(size, size).Add(new TeamBadge { Index = index });

    private static Text Following(this Text text, ListRow row)
    {
        var (style, color) = (text.Style, text.Color);
        var raised = style with { Drop = Tone.Leaf.Shade, DropBy = TextLength.Units(2) };
        row.Dress(mine => text.Styled(mine ? raised : style, mine ? Color.White : color));
        return text;
    }
}
