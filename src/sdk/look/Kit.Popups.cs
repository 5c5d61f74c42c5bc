using Q7RModule.Utility;
using Tessel;

namespace Lexiglade.Look;

// What lies over a page: veil and curtain, popups, alerts, toasts and bubbles.
public partial class Kit
{
    /// <summary>The background of a popup: blurs and darkens the page in the whole window, and stops clicks.</summary>
    public static Veil Veil(this SceneObject page, string name = "Veil") =>
        page.Layer(name).Add(new Veil(Color.Hex("#0F4F49"), Color.Hex("#0A2F33"), opacity: .68f, blurs: true) { FadeSeconds = .12f });

    /// <summary>
    /// Darkens the page without blur, for tutorials, menus, locks and prizes. Pieces that are added after it stay bright.
    /// </summary>
    public static Veil Curtain(this SceneObject page, string name = "Curtain", float opacity = .84f, float fadeSeconds = .3f) =>
        page.Layer(name).Add(new Veil(Color.Hex("#0A342E"), Color.Hex("#062420"), opacity, blurs: false) { FadeSeconds = fadeSeconds });

    /// <summary>A layer for the content of a popup: the stage without the part that a notch covers.</summary>
    public static SceneObject Form(this SceneObject popup)
    {
        var form = popup.Child("Form").Stretched();
        form.Add<ExtensibleSafeArea>();
        return form;
    }

    /// <summary>A sheet between two heights of the stage, with a ribbon over its upper edge and a cross if it may be closed.</summary>
    /// <param name="margin">The distance to both sides of the stage. Use 40 for lists.</param>
    /// <param name="fox">The pose of a fox that looks over the ribbon: "happy", "sad", "read", "wow".</param>
    public static PopupPanel Popup(
        this SceneObject page, float top, float bottom, string title, Tone? tone = null, bool close = true, float margin = 84,
        string? fox = null, string name = "Panel")
    {
        const float Middle = Placing.StageWidth / 2;
        var panel = page.Child(name).Span(margin, top, Placing.StageWidth - margin, bottom);
        var figure = fox == null ? null : panel.FoxBehind(fox, top - 29);
        var paper = panel.Sheet("Sheet", corner: 44, lip: 10, shadow: .45f).Stretched();
        paper.TakesPointer = true;
        var ribbon = panel.Ribbon("Title", title, tone ?? Tone.Leaf, mostWidth: close ? 360 : 400).OnTop().Put(Middle, top + 14);
        if (fox is "happy" or "sad")
            panel.Paws().OnTop().Put(Middle, top - 31);

        var cross = close ? panel.CloseButton().OnTop().Put(Math.Min(718 - margin, 668), top + 4) : null;
        return panel.Add(new PopupPanel { Title = ribbon, Close = cross, Fox = figure });
    }

    /// <summary>A title in capitals on two folded tails. It grows with the title up to a width, then the letters shrink.</summary>
    public static Ribbon Ribbon(this SceneObject parent, string name, string title, Tone tone, float mostWidth = 440, float height = 86)
    {
        var band = parent.Child(name).Sized(0, height);
        var label = band.Text("Label", title, height * .54f).Lead(1.1f).At(0, 1);
        label.Capitals = true;
        return band.Add(new Ribbon
        {
            Label = label,
            Tone = tone,
            Padding = height * 1.05f,
            LeastWidth = Math.Min(320, mostWidth),
            MostWidth = mostWidth,
            MostTextWidth = mostWidth - height / 2,
        });
    }

    /// <summary>
    /// A fox in a glow, in the middle of the stage. Only the part above <paramref name="edge"/> shows, as if it stood behind that edge.
    /// </summary>
    public static Image FoxBehind(this SceneObject parent, string pose, float edge, float scale = 1)
    {
        const float Middle = Placing.StageWidth / 2;
        parent.Glow(300 * scale, Palette.Sunlight, .5f).OnTop().Put(Middle, edge - 70 * scale).BeyondStage = true;
        var lookout = parent.Child("Lookout").Anchored(Anchors.Top).Span(100, edge - 240 * scale, 620, edge + 8);
        lookout.Add<Mask>();
        return lookout.Picture("Fox", FoxSprite(pose), 320 * scale, 320 * scale).Put(Middle + 10 * scale, edge - 40 * scale);
    }

    public static Figure Paws(this SceneObject parent, float scale = 1) => parent.Figure("Paws", 110 * scale, 32 * scale, Arts.Paws);

    /// <summary>A fox that stands, sits, runs or sleeps. Its position is the ground below it. The plain one has the pose "".</summary>
    public static Image Fox(this SceneObject parent, string pose, float size) =>
        parent.Picture("Fox", FoxSprite(pose), size, size * 1.1f).Anchored(Anchors.Center, new Vector2(.5f, .05f / 1.1f));

    /// <summary>The plain message of the system, at its usual place: no ribbon, no picture. Links stand above the answers.</summary>
    public static AlertPanel Alert(this SceneObject page, string title, string text, string yes, string? no = null, params string[] links)
    {
        const float Middle = Placing.StageWidth / 2, Room = 440, TitleLine = 40, TextLine = 32, LinkLine = 58, MostText = 20 * TextLine;
        var paper = page.Sheet("Alert", corner: 30, shadow: .45f);
        var panel = paper.Owner;
        var heading = panel.Text("Title", Sentence(title), 30).Wrapped(Room);
        var message = panel.Note("Message", text, 23, Color.Hex("#6B5D42")).Wrapped(Room);
        (paper.TakesPointer, heading.Tags, message.Tags) = (true, false, false);

        float head = heading.LineCount * TitleLine, body = Math.Min(message.LineCount * TextLine, MostText);
        if (body == MostText)
            message.Wrapped(Room, MostText);

        float height = 44 + head + body + links.Length * LinkLine + 124, top = (Placing.StageHeight - height) / 2, foot = top + height - 62;
        panel.Span(110, top, 610, top + height);
        heading.Put(Middle, top + 26 + head / 2);
        message.Put(Middle, top + 40 + head + body / 2);
        return panel.Add(new AlertPanel
        {
            Links = [.. links.Select((link, i) => panel.Link(link, Room).Put(Middle, top + 84 + head + body + i * LinkLine))],
            No = no == null ? null : panel.TextButton("No", Sentence(no), Tone.Cream, 212, 64).Put(246, foot),
            Yes = panel.TextButton("Yes", Sentence(yes), Tone.Leaf, no == null ? Room : 212, 64).Put(no == null ? Middle : 474, foot),
        });
    }

    /// <summary>A short message on a dark slip. It takes no clicks.</summary>
    public static Toast Toast(this SceneObject parent, string text, string name = "Toast")
    {
        var slip = parent.Figure(name, 0, 0, Arts.Slip).Owner;
        return slip.Add(new Toast { Label = slip.Text("Label", text, 26, Color.White).Lead(1.3f), Padding = 64, MostTextWidth = 600 });
    }

    /// <summary>The screen during a lock: darkens the page and stops clicks, with turning leaves and a short message.</summary>
    public static Labelled Busy(this SceneObject page, string text, string name = "Busy")
    {
        var cover = page.Layer(name);
        cover.Curtain();
        var news = cover.Layer("News");
        news.LeafRing(54).Put(360, 600);
        return cover.Add(new Labelled { Label = news.Headline("Label", text, 30).Fit(656).Put(360, 716) });
    }

    /// <summary>A speech bubble. First place it, and then call its <c>PointAt</c>.</summary>
    /// <param name="fox">Left or right: a fox looks over that end of the upper edge.</param>
    public static Bubble Bubble(this SceneObject parent, string name, float width = 0, float height = 0, TextAlign? fox = null)
    {
        var card = parent.Child(name).Sized(width, height);
        if (fox is { } side)
        {
            var (corner, x) = side == TextAlign.Left ? (Anchors.TopLeft, 112) : (Anchors.TopRight, -94);
            card.Picture("Fox", FoxSprite(""), 220, 242).Anchored(corner, Anchors.Center).At(x, 46);
        }

        return card.Add<Bubble>();
    }

    /// <summary>An arrow that points down at a lit button. Its position is its upper end. Scale it in y to stretch it.</summary>
    public static Figure PointDown(this SceneObject parent, string name = "Arrow") =>
        parent.Figure(name, 98, 133, Arts.Arrow).Anchored(Anchors.Center, Anchors.Top);

    /// <summary>What a page shows in place of its content: a breathing fox on a sheet with a heading and a line or two.</summary>
    public static Labelled EmptyPage(this SceneObject page, string name, string fox, string heading, string text, string? icon = null)
    {
        var layer = page.Layer(name);
        layer.Glow(300, Color.Hex("#FFFDE6"), .6f).Put(360, 420);
        layer.Fox(fox, 320).Put(360, 586).Breathing(.015f, 3);
        layer.Sheet("Sheet", corner: 44, lip: 10, shadow: .4f).Span(84, 560, 636, 830);
        layer.Text("Heading", heading, 42).Fit(480).Put(360, 650);
        var lines = layer.Lines("Text", text, 25, Palette.Soft).Wrapped(496).Put(360, 734);
        if (icon != null)
            layer.Sheet("Sign", 92, 92, Round, lip: 8).Put(596, 570).Owner.Icon("Icon", icon, 58);

        return layer.Add(new Labelled { Label = lines });
    }

    /// <summary>
    /// The fox with a heading and a line or two, where a list has no rows to show. Hidden at first; its label is the heading.
    /// </summary>
    public static Labelled ListNotice(this SceneObject parent, string name, string fox, string heading, string text, float y = 812)
    {
        var layer = parent.Layer(name).Hidden();
        layer.Glow(230, Color.Hex("#FFE9A8"), .8f).Put(360, y - 202);
        layer.Fox(fox, 310).Put(360, y - 46);
        var label = layer.Text("Heading", heading, 36).Put(360, y);
        layer.Lines("Text", text, 25, Palette.Soft).Put(360, y + 64);
        return layer.Add(new Labelled { Label = label });
    }

    public static Button Link(this SceneObject parent, string text, float width, string name = "Link")
    {
        var well = parent.Well(name, width, 48, corner: 18).Owner;
        well.Note("Label", text, 23, Tone.Sky.Shade).Cut(width - 24);
        return well.Add<TZLButtonGraphics>();
    }

    /// <summary>Hangs a part on the upper edge of its panel, so that it stays there when the panel grows.</summary>
    private static T OnTop<T>(this T part) where T : Component => part.Anchored(Anchors.Top, Anchors.Center);

    internal static string FoxSprite(string pose) => pose == "" ? "hero_fox" : $"hero_fox_{pose}";

    private static string Sentence(string text) => text switch
    {
        "" => "",
        "ok" => "OK",
        _ => char.ToUpperInvariant(text[0]) + text[1..],
    };
}
