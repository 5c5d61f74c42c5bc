using Lexiglade.Analytics;
using Lexiglade.Look;
using Lexiglade.Rewards;
using Tessel;

namespace Lexiglade.Store;

/// <summary>Base class of popups that show one of several offers, each on its own sheet. Closes after a purchase.</summary>
public abstract class OfferPopup : TZLPopupHandler
{
    /// <summary>The distance from the middle of the buy button to the sheet's lower edge. The notes are in between.</summary>
    protected const float FootRoom = 154;

    /// <summary>How far each of two notes lies from their middle.</summary>
    private const float NoteStep = 16;

    private readonly Dictionary<int, SceneObject> typeObjs = [];

    /// <summary>The notes below the prices. A player who has already paid sees only the note Practice.</summary>
    private readonly List<(SceneObject RemovesAds, Text Practice)> notes = [];

    private SceneObject form = null!;
    private CoinBar coinBar = null!;
    private ChanceInfoLogger chanceLogger = null!;
    private Vector3 iconPos;

    /// <summary>True during and after a purchase. The buttons then do nothing.</summary>
    protected bool isPurchase { get; set; }

    public void OnButton(SceneObject button)
    {
        if (isPurchase)
            return;

        chanceLogger.OnButton(button.Name);
        iconPos = Checkout.CoinBeside(button) ?? iconPos;
        ButtonAction(button.Name);
        TZLSound.Play("btn");
    }

    protected abstract void ButtonAction(string name);

    /// <summary>Fills the layer of an offer, when that is first shown.</summary>
    protected abstract void BuildBlock(int index, SceneObject block);

    /// <param name="buyButtons">The names of the buttons that buy.</param>
    protected void Build(IReadOnlyList<string> buyButtons)
    {
        chanceLogger = Owner.Add(new ChanceInfoLogger { failList = ["Close", "StarterClose"], iapList = buyButtons });
        form = VeiledForm();
        coinBar = CoinBar.AddTo(Owner);
    }

    /// <summary>Shows one offer and hides the others. Null hides all.</summary>
    protected void ShowBlock(int? index)
    {
        if (index is { } wanted && !typeObjs.ContainsKey(wanted))
            BuildBlock(wanted, typeObjs[wanted] = form.Layer("Offer"));

        foreach (var (place, block) in typeObjs)
            block.Active = place == index;
    }

    /// <summary>Updates the coins, the notes and the prices. Call this each time the popup opens.</summary>
    protected void Reset()
    {
        isPurchase = false;
        coinBar.Set();
        foreach (var (removesAds, practice) in notes)
        {
            removesAds.Active = !TillMaster.IsRich;
            practice.At(0, removesAds.Active ? -NoteStep : 0);
        }

        ShowPrices();
    }

    /// <summary>Adds the sheet of an offer. A click on its cross calls <see cref="OnButton"/>.</summary>
    protected SceneObject Sheet(SceneObject block, float top, float bottom, string title, Tone tone, string? fox = null)
    {
        var panel = block.Popup(top, bottom, title, tone, fox: fox);
        panel.Close!.OnClick(OnButton);
        return panel.Owner;
    }

    /// <summary>Adds the buy button, and the notes below it.</summary>
    protected void Price(SceneObject panel, string button, float y, bool tellsOfAds = true)
    {
        panel.TextButton(button, "", Tone.Marigold).Put(360, y).OnClick(OnButton).Label.Capitals = false;
        var below = panel.Child("Notes").Put(360, y + (tellsOfAds ? 100 : 84));
        var practice = below.Note("Practice", Checkout.PracticeNote, 20, Tone.Sky.Lip);
        if (!tellsOfAds)
            return;

        var removesAds = below.Child("RemovesAds").At(18, NoteStep);
        var text = removesAds.Note("Text", "Your purchase also removes the ads", 20);
        removesAds.Icon("Icon", "no_ads", 32).At(-text.PreferredWidth / 2 - 24, 0);
        notes.Add((removesAds, practice));
    }

    /// <summary>Buys a product. If that fails, the buttons work again.</summary>
    protected void Buy(string name, Action bought)
    {
        isPurchase = true;
        Checkout.Buy(name, Checkout.PopupPlace, ok =>
        {
            isPurchase = ok;
            if (ok)
                bought();
        });
    }

    protected void PayOutAndClose() => StartRoutine(FlyCoins());

    protected override void OnEnabled() => TillMaster.OnPricesUpdated += ShowPrices;
    protected override void OnDisabled() => TillMaster.OnPricesUpdated -= ShowPrices;

    private void ShowPrices() =>
        CommonFunc.SetPrice([.. form.GetAllBelow<TextButton>(includeInactive: true).Select(button => button.Label)]);

    private IEnumerator<Wait> FlyCoins()
    {
        yield return Wait.For(coinBar.Collect(iconPos));
        coinBar.Set();
        Hide(true);
    }
}
