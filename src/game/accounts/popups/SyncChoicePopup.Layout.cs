/*
 * Builds the popup's sheet with two views that lie in the same place: the choice between two
 * cards, and the confirmation of the selected one. Build keeps in fields the objects that change
 * later. Card.Show fills the cards at each opening, and ShowConfirmation copies the selected
 * card's texts into the second view. Only one view is active at a time, and SetHeight fits the
 * sheet to it.
 */
using System.Globalization;
using Lexiglade.Look;

namespace Lexiglade.Accounts;

public partial class SyncChoicePopup
{
    private const float Top = 320, ChoiceHeight = 580, ConfirmationHeight = 620;

    private SceneObject sheet = null!, choice = null!;
    private CanvasGroup confirmation = null!;
    private Card server = null!, local = null!;
    private Image selectIcon = null!;
    private Text question = null!, selectPlace = null!, selectLevel = null!, selectCoin = null!, warning = null!;

    public static void Layout(SceneObject root) => root.Add<SyncChoicePopup>().Build();

    private void Build()
    {
        sheet = Dialog(Top, Top + ChoiceHeight, "Progress").Owner;

        (choice, question) = View("Choice", "");
        server = BuildCard(Server, "cloud", "Cloud", 232);
        local = BuildCard(Local, "device", "This device", 488);

        var (view, _) = View("Confirmation", "Play on with this one?");
        confirmation = view.Add<CanvasGroup>();
        view.Well("Well", corner: 30).Span(112, 480, 608, 682);
        selectIcon = view.Icon("Icon", "cloud", 130).Put(208, 582);
        selectPlace = view.Note("Place", "", 24, align: TextAlign.Left).Put(300, 524);
        selectLevel = view.Text("Level", "", 42, align: TextAlign.Left).Put(300, 572);
        view.Icon("Coin", "coin", 48).Put(322, 630);
        selectCoin = view.Text("Coins", "", 29, align: TextAlign.Left).Put(351, 631);
        warning = view.Lines("Warning", "", 22, Palette.Soft).Put(360, 730);
        view.TextButton("Confirm", "Confirm", Tone.Leaf).Put(360, 840).OnClick(OnClickConfirm);
    }

    /// <summary>Adds a view with its question. The sheet grows downwards, so the view is anchored to the upper edge.</summary>
    private (SceneObject View, Text Question) View(string name, string question)
    {
        var view = sheet.Child(name).Anchored(Anchors.Top, Anchors.Center);
        return (view, view.Lines("Question", question, 27).Put(360, 438));
    }

    private Card BuildCard(string name, string icon, string place, float x)
    {
        var card = choice.Sheet($"{name}Card", 236, 372, lip: 6, shadow: .22f).Put(x, 674).Owner;
        var edge = card.Edge("Ahead", 236, 372, 28, Tone.Leaf.Face, 4).Owner;
        card.Icon("Icon", icon, 104).Put(x, 558);
        card.Note("Place", place, 25).Put(x, 636);
        var level = card.Text("Level", "", 34).Fit(212).Put(x, 682);
        var coins = card.Text("Coins", "", 26, align: TextAlign.Left).Put(x, 733);
        // The coin is a child of the count, so it moves along when Show shifts the text.
        coins.Owner.Icon("Coin", "coin", 44).Anchored(Anchors.Left, Anchors.Right).At(-5, 1);
        // The button gets the bare name, Server or Local, because OnClickSelect tells the two
        // cards apart by it.
        var select = card.TextButton(name, "Select", Tone.Sky, 200, 68).Put(x, 806).OnClick(OnClickSelect);
        return new Card(icon, place, level, coins, edge, select);
    }

    /// <summary>
    /// Moves the centre by half of the growth, so that the upper edge stays at 320: a height of 580
    /// puts the centre at 610, and 620 puts it at 630.
    /// </summary>
    private void SetHeight(float height) => sheet.Sized(sheet.Size.X, height).Put(360, Top + height / 2);

    private void ShowConfirmation(Card card, string replaced)
    {
        selectIcon.ShowIcon(card.Icon);
        (selectPlace.Value, selectLevel.Value, selectCoin.Value) = (card.Place, card.Level.Value, card.Coins.Value);
        // The braces inside the replaced text survive the interpolation and reach Accented.
        warning.Value = Lettering.Accented($"The copy {replaced} will be replaced.");
    }

    private sealed record Card(string Icon, string Place, Text Level, Text Coins, SceneObject Edge, TextButton Select)
    {
        private const float CoinRoom = 49;

        /// <param name="isAhead">Whether this copy has the higher level. Its card is then green.</param>
        public void Show(UserGameData copy, bool isAhead)
        {
            Level.Value = $"Level {copy.LevelNumber()}";
            Coins.Value = copy.coinCount.ToString(CultureInfo.InvariantCulture);
            // Centres coin and count as one group, so the new text must be set first. A count 61
            // wide starts at (49 - 61) / 2 = -6 and ends at 55, while the coin's room begins at
            // -55.
            Coins.At((CoinRoom - Coins.PreferredWidth) / 2, -59);
            (Edge.Active, Select.Tone) = (isAhead, isAhead ? Tone.Leaf : Tone.Sky);
        }
    }
}
