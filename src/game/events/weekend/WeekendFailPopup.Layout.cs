/*
 * Lays out the sheets of the popup and keeps them up to date. Build makes them once, and each adds
 * its own update to the refresh delegate. Arrange runs on every entry, activates the sheet that
 * fits the game and then calls refresh, so places, prices and gifts are read at that moment and
 * not while building. The buttons share one handler that goes by their names, so a renamed button
 * loses its action.
 */
using System.Globalization;
using Lexiglade.Analytics;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Store;

namespace Lexiglade.Events;

public partial class WeekendFailPopup
{
    /// <summary>The sheets, of which one is shown. The ranked game has two, because the sheet with the video button is higher.</summary>
    private readonly List<(SceneObject Sheet, bool IsPractice, bool HasVideo)> views = [];

    /// <summary>Updates the texts of all sheets.</summary>
    private Action refresh = null!;

    private ChanceInfoLogger chanceLogger = null!;
    private CoinBar coinBar = null!;

    public static void Layout(SceneObject root) => root.Add<WeekendFailPopup>().Build();

    private void Build()
    {
        // These are names of buttons, which OnButton passes to the logger, so they must change
        // together with the buttons below.
        chanceLogger = Owner.Add(new ChanceInfoLogger
        {
            failList = ["Close", "Home"], rewardList = ["Reward"], useCoinList = ["Continue", "Play"],
        });

        var form = VeiledForm();
        foreach (bool hasVideo in (bool[])[false, true])
            views.Add((Ranked(form, hasVideo), IsPractice: false, hasVideo));

        views.Add((Practice(form), IsPractice: true, HasVideo: false));
        coinBar = CoinBar.AddTo(Owner, shop: true);
        // The coin bar uses the common handler too, so it is blocked while a video runs or the
        // popup closes.
        coinBar.pill.Button.OnClick(OnButton);
    }

    private SceneObject Stopped(SceneObject form, string name, string title, float bottom)
    {
        var view = form.Layer(name);
        view.Popup(250, bottom, title, Tone.Sky).Close!.OnClick(OnButton);
        return view;
    }

    /// <summary>
    /// The taller sheet makes room for the video button, which reaches down to 882 + 46 = 928,
    /// below the other sheet's end at 840.
    /// </summary>
    private SceneObject Ranked(SceneObject form, bool hasVideo)
    {
        var view = Stopped(form, hasVideo ? "First" : "Later", "Keep going?", hasVideo ? 964 : 840);
        view.Note("Caption", "Your place", 24).Put(360, 362);
        var place = view.Text("Place", "", 70).Put(360, 412);
        view.Well("Well", corner: 30).Span(112, 464, 608, 664);

        var time = view.Child("Time").Put(280, 564);
        time.Icon("Icon", "hourglass", 145);
        time.Text("Count", $"+{WeekendGame.BoughtSeconds}", 66, align: TextAlign.Left).At(79, 18);
        time.Note("Unit", "seconds", 28, align: TextAlign.Left).At(83, -42);

        var gifts = view.Layer("Gifts");
        gifts.Flat("Rule", 3, 120, 1, Color.Hex("#E0C995")).Put(386, 564);
        var slots = Enumerable.Range(0, 2).Select(_ => gifts.Icon("Gift", "bulb", 88)).ToArray();
        var counts = Array.ConvertAll(slots, slot => slot.Owner.Text("Count", "", 28).At(14, -58));

        // Refresh replaces the 30 with the current price.
        var buy = view.TextButton("Continue", "Continue", Tone.Marigold, height: 100, coins: "30").Put(360, 754).OnClick(OnButton);
        if (hasVideo)
            view.TextButton("Reward", $"+{WeekendGame.VideoSeconds} seconds", Tone.Sky, 448, 92, "video").Put(360, 882).OnClick(OnButton);

        refresh += () =>
        {
            // Equal boosters are counted by their icon and share a slot, so two of a kind fill one
            // slot marked "x2". Kinds beyond the number of slots are not shown.
            var given = WeekendGame.GiftsOf(ContinuesLeft).CountBy(booster => booster.Icon).ToList();
            (place.Value, buy.Price!.Value) = (WeekendScore.Place, Price.ToString(CultureInfo.InvariantCulture));
            gifts.Active = given.Count > 0;
            // With gifts the time shrinks and moves left to make room. Both cases are set, because
            // the sheet is used again with other gifts.
            time.Scaled(gifts.Active ? .8f : 1).Put(gifts.Active ? 190 : 280, 564);
            foreach (var (i, slot) in slots.Index())
            {
                slot.Owner.Active = i < given.Count;
                if (i >= given.Count)
                    continue;

                // The icons are centred around 498: a single one stands there, and two stand at
                // 450 and 546.
                slot.Put(498 + (i - (given.Count - 1) / 2f) * 96, 564).ShowIcon(given[i].Key);
                counts[i].Value = given[i].Value > 1 ? $"x{given[i].Value}" : "";
            }
        };
        return view;
    }

    private SceneObject Practice(SceneObject form)
    {
        var view = Stopped(form, "Practice", "Time’s up!", 908);
        // The practice sheet has to update only its steps, as its other texts and its replay price
        // are fixed.
        refresh += new PracticeSteps(view).Refresh;
        view.Lines("Offer", $"Take {WeekendGame.BoughtSeconds} seconds more,\nthis time {{for free}}.", 28).Put(360, 576);
        view.TextButton("Continue", "Continue", Tone.Leaf).Put(360, 694).OnClick(OnButton).PressedByEnter();
        view.TextButton("Home", "Home", Tone.Cream, 240, 88).Put(232, 828).OnClick(OnButton);
        view.TextButton("Play", "Again", Tone.Sky, 240, 88, coins: $"{ReplayPrice}").Put(488, 828).OnClick(OnButton);
        return view;
    }

    /// <summary>
    /// Exactly one sheet matches: (true, false) for practice, and (false, true) or (false, false)
    /// for a ranked game with or without a video.
    /// </summary>
    private void Arrange()
    {
        // The practice game's time is free, so nobody would watch a video for half of it.
        var shown = (WeekendGame.IsPractice, !WeekendGame.IsPractice && OffersVideo);
        foreach (var (sheet, isPractice, hasVideo) in views)
            sheet.Active = (isPractice, hasVideo) == shown;

        refresh();
    }
}
