/*
 * Shows buttons, choices and bars in three bands placed by fixed coordinates, and wires some
 * together so that their other states can be seen. The handlers keep what they need by capture: a
 * button in the first column switches its neighbour, the stepper's two buttons share one level,
 * and the coin bar's button drives the loading bar.
 */
using Lexiglade.Look;

namespace Lexiglade.Gallery;

/// <summary>Shows all that the player presses, and the bars and tags.</summary>
internal static class ButtonsPage
{
    public static void Layout(SceneObject page)
    {
        page.Meadow();
        Buttons(page);
        Choosing(page);
        Bars(page);
    }

    private static void Buttons(SceneObject page)
    {
        (string Label, Tone Tone)[] all =
            [("Play", Tone.Marigold), ("Next", Tone.Leaf), ("Help", Tone.Sky), ("Leave", Tone.Coral), ("Later", Tone.Cream)];
        foreach (var (i, (label, tone)) in all.Index())
        {
            float y = 114 + i * 78;
            var other = page.TextButton($"{label}Other", label, tone, 180, 64).Put(522, y);
            // Starts switched off, so the first press of the button on the left switches it on.
            other.Interactable = false;
            page.TextButton(label, label, tone, 180, 64).Put(130, y).OnClick(() => other.Interactable = !other.Interactable);
            page.TextButton($"{label}Long", $"{label} once more", tone, 180, 64).Put(326, y);
        }

        page.TextButton("Create", "Create", Tone.Marigold, 376, 92, coins: "100").Put(228, 528);
        page.TextButton("Watch", "Watch", Tone.Sky, 180, 78, icon: "video").Put(532, 528);
    }

    private static void Choosing(SceneObject page)
    {
        page.Heading("RoundButton, Toggle, Choices, Stepper", 616);
        page.RoundButton("Settings", "setting", 84).Put(84, 684);
        page.RoundButton("Back", "arrow_left").Put(180, 684);
        page.RoundButton("Forward", "arrow_right").Put(266, 684).Interactable = false;
        page.CloseButton().Put(354, 684);
        page.Toggle("Sound", on: true).Put(460, 684);
        page.Toggle("Music").Put(580, 684);
        page.Choices("Teams", ["Join", "Search", "Create"], 600).Put(340, 780);

        // Captured by Step, so both buttons change this one variable.
        int level = 50;
        var stepper = page.Stepper("Level", "Level", $"{level}", 600, 76).Put(340, 870);
        stepper.Less.OnClick(() => Step(-50));
        stepper.More.OnClick(() => Step(50));

        // The right side is worked out in order before anything is assigned, so the comparison
        // sees the new level. From 50, Less leads to 0 and switches itself off, which keeps the
        // level from going below 0; More switches it on again.
        void Step(int by) => (stepper.Value, stepper.Less.Interactable) = ($"{level += by}", level > 0);
    }

    private static void Bars(SceneObject page)
    {
        page.Heading("CoinBar, Badge, Countdown, Seal, ProgressBar", 952);
        var coins = page.CoinBar("1240").Put(254, 1012);
        page.Badge("Owned", "2", Tone.Leaf).Put(300, 1012);
        page.Badge("Price", "75", Tone.Marigold, "coin").Put(372, 1012);
        page.Countdown("Left", "2d 4h").Put(492, 1012);
        page.Seal("Discount", "-50%", 84).Put(606, 1012);
        // The share and the label are given separately and have to agree: .5 of 12 steps is 6.
        page.ProgressBar("Chapter", 290, 40, Tone.Marigold, .5f, "6/12", steps: 12).Put(185, 1084);
        var loading = page.ProgressBar("Loading", 290, 40, Tone.Leaf, .8f).Put(495, 1084);
        // The bar starts at .8, so the first press empties it; once the share is 0, the next fills
        // it.
        coins.Button.OnClick(() => loading.FillTo(loading.Share > 0 ? 0 : 1, seconds: 1));

        page.Heading("Goods, Present, LeafRing", 1146);
        page.Goods("Goods", [new("coin", "100"), new("bulb", "2"), new("wand", "1")], 50, align: TextAlign.Left).Put(40, 1212);
        foreach (var (i, color) in new[] { "red", "green", "blue" }.Index())
        {
            var box = page.Present(color, color, 74).Put(372 + i * 84, 1206);
            // Setting Openness shuts the box without a tween, one second after it has opened, so
            // that it can be opened again.
            box.Owner.Add<Button>().OnClick(() => box.Open().OnComplete(() => Tweens.After(1, () => box.Openness = 0, box)));
        }

        page.LeafRing(26).Put(612, 1208);
    }
}
