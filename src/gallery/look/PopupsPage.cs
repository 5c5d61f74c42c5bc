/*
 * Pairs each cover's name with the method that lays it out, and makes a button for each pair. Open
 * creates a fresh child of the page, lets the method fill it, then makes the cover and the buttons
 * in it destroy it when pressed. The layout methods therefore only build and need no closing code
 * of their own. The toast goes another way: it rises, then destroys itself.
 */
using Lexiglade.Look;

namespace Lexiglade.Gallery;

/// <summary>Opens, one at a time, all that lies over a page; a tap anywhere closes it again.</summary>
internal static class PopupsPage
{
    public static void Layout(SceneObject page)
    {
        page.Backdrop("bg_home");
        page.Haze();
        (string Name, Action<SceneObject> Layout)[] covers =
            [("Popup", Popup), ("Alert", Alert), ("Busy", Busy), ("Gift", Gift), ("Hint", Hint), ("List", List), ("Cards", Cards)];
        // Four to a row: index 5 falls in column 1 of row 1, so x = 108 + 168 = 276 and y = 130 +
        // 84 = 214.
        foreach (var (i, (name, layout)) in covers.Index())
            page.TextButton(name, name, Tone.Cream, 152, 64).Put(108 + i % 4 * 168, 130 + i / 4 * 84).OnClick(() => Open(page, layout));

        page.EmptyPage("Offline", "sad", "DISCONNECTED", "Please check your network\nconnection and try again.", "wifi_off");
        page.TextButton("Toast", "Toast", Tone.Sky).Put(360, 1000).OnClick(() =>
        {
            var toast = page.Toast("Not enough coins.\nTry the shop!");
            toast.Rise().OnComplete(toast.Owner.Destroy);
        });
    }

    private static void Open(SceneObject page, Action<SceneObject> layout) => page.Child("Cover", cover =>
    {
        // The layout has to run first, since the search below finds only buttons that exist by
        // then.
        layout(cover.Stretched());
        // The cover gets a button of its own, so that a tap beside the others closes it too.
        // Distinct keeps it to one handler even if the search finds that button as well, and
        // ToList ends the search before handlers are attached.
        foreach (var button in cover.GetAllBelow<Button>().Append(cover.Add<Button>()).Distinct().ToList())
            button.OnClick(cover.Destroy);
    });

    private static void Popup(SceneObject cover)
    {
        cover.Veil();
        var panel = cover.Popup(510, 856, "Quit?", fox: "sad").Owner;
        panel.TextButton("PlayOn", "Play on", Tone.Leaf).Put(360, 672);
        panel.TextButton("Quit", "Quit", Tone.Cream, 448, 76).Put(360, 782);
        panel.PopIn();
    }

    private static void Alert(SceneObject cover)
    {
        cover.Veil();
        cover.Alert("before you play", "Please read how we treat your data, and the rules of the game.", "ok", "later", "Privacy policy");
    }

    private static void Busy(SceneObject cover) => cover.Busy("Loading...");

    private static void Gift(SceneObject cover)
    {
        cover.OpenedGift("Gift", [new("bulb", "x2"), new("coin", "+100"), new("wand", "x1")]).Open();
        cover.Ribbon("Title", "Daily gift", Tone.Leaf, height: 100).Put(360, 190);
        cover.TextButton("Claim", "Claim", Tone.Marigold).Put(360, 1040);
        cover.FlyingCoin().Put(360, 440).TweenJump(new Vector2(190, 520), height: 80, .8).Loops(3);
    }

    private static void Hint(SceneObject cover)
    {
        cover.Curtain();
        // Glow, booster, arrow, hand and the bubble's point are all placed about x = 560, so they
        // have to be moved together.
        cover.Glow(160, Palette.Sunlight, .5f).Put(560, 1100);
        cover.Booster("Wand", "wand").Put(560, 1100).Show(owned: 2, price: 200);
        cover.PointDown().Put(560, 900);
        cover.Hand().Put(590, 1110);
        var bubble = cover.Bubble("Bubble", fox: TextAlign.Left).Span(110, 660, 610, 850).PointAt(560, 900).Owner;
        bubble.Lines("Text", "The {wand} takes away\nletters you do not need.", 28);
        bubble.PopIn();
    }

    private static void Cards(SceneObject cover)
    {
        cover.Backdrop("bg_home");
        var cards = cover.PageList("Cards").Content;
        // Twelve cards at 140 each make 1680. The last starts at 24 + 11 * 140 = 1564 and is 116
        // high, which comes to the same 1680.
        cards.SizeDelta = new Vector2(0, 12 * 140);
        for (int i = 0; i < 12; i++)
        {
            var card = cards.Sheet("Card", 656, 116).Anchored(Anchors.Top).At(0, -24 - i * 140).Owner;
            card.Sprigs(apart: 150, size: 110);
            card.Text("Name", $"Chapter {i + 1}", 30);
        }

        cover.TabBar(open: 1);
    }

    private static void List(SceneObject cover)
    {
        cover.Veil();
        var panel = cover.Popup(200, 1100, "A title that is far too long", Tone.Sky, margin: 40).Owner;
        panel.Choices("Range", ["Local", "Global"], 500, icons: ["flag", "language"]).Put(360, 330);
        var rows = ScrollView.AddTo(panel.Child("Rows").Span(50, 390, 670, 1070)).Content;
        // Room for 21 rows although 20 are made: the spare 88 lets the last row scroll clear of
        // the pinned one, which covers the foot of the list.
        rows.SizeDelta = new Vector2(0, 21 * 88);
        for (int i = 0; i < 20; i++)
        {
            var row = rows.Row("Row", 608, 80).Anchored(Anchors.Top).At(0, -i * 88);
            row.Place(i + 1);
            string name = i % 3 == 0 ? "A player with a very long name" : "Hazel";
            // Odd rows pass null for the team, so the list shows players with and without one.
            row.Who(x: 88, width: 300).Show(name, i % 2 == 0 ? "Owls" : null, badge: 5 * i);
            // Falls by 99 a row, from 2000 to 2000 - 19 * 99 = 119, so it stays above 0 for these
            // 20 rows.
            row.RowScore($"{2000 - 99 * i}");
        }

        // Added to the panel and not to the scrolled content, so it stays in place while the rows
        // move.
        var mine = panel.PinnedRow("Mine", 608, 80).Put(360, 1020);
        mine.Place(1234);
        mine.RowText("Name", "Robin", x: 88, 26);
        panel.PopIn();
    }
}
