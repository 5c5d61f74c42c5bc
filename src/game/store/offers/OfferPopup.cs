using Lexiglade.Analytics;
using Lexiglade.Look;
using Lexiglade.Rewards;
using Tessel;

namespace Lexiglade.Store;

/// <summary>A popup that shows one of several offers, each on a sheet of its own, and closes once that is bought and paid out.</summary>
public abstract class OfferPopup : TZLPopupHandler
{
    /// <summary>From the middle of the price button down to the sheet's lower edge, with the notes between.</summary>
    protected const float FootRoom = 154;

    /// <summary>How far each of two notes lies from their middle.</summary>
    private const float NoteStep = 16;

    private readonly Dictionary<int, SceneObject> typeObjs = [];

    /// <summary>Below a price: that a purchase removes the ads, which a payer is not told, and that it takes no money.</summary>
    private readonly List<(SceneObject RemovesAds, Text Practice)> notes = [];

    private SceneObject form = null!;
    private CoinBar coinBar = null!;
    private ChanceInfoLogger chanceLogger = null!;
    private Vector3 iconPos;

    /// <summary>A purchase is under way or done: no button answers.</summary>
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

    /// <param name="buyButtons">Their names.</param>
    protected void Build(IReadOnlyList<string> buyButtons)
    {
        chanceLogger = Owner.Add(new ChanceInfoLogger { failList = ["Close", "StarterClose"], iapList = buyButtons });
        form = VeiledForm();
        coinBar = CoinBar.AddTo(Owner);
    }

    /// <summary>Hides all offers but this one, or all.</summary>
    protected void ShowBlock(int? index)
    {
        if (index is { } wanted && !typeObjs.ContainsKey(wanted))
            BuildBlock(wanted, typeObjs[wanted] = form.Layer("Offer"));

        foreach (var (place, block) in typeObjs)
            block.Active = place == index;
    }

    /// <summary>Brings balance and prices up to date for an opening.</summary>
    protected void Reset()
    {
        isPurchase = false;
        coinBar.Set();
        foreach (var (removesAds, practice) in notes)
        {
            removesAds.Active = !TillMaster.IsRich;
            practice.At(0, removesAds.Active ? -NoteStep : 0);
        }

        CommonFunc.SetPrice([.. form.GetAllBelow<TextButton>(includeInactive: true).Select(button => button.Label)]);
    }

    /// <summary>A sheet whose cross is one of the popup's buttons.</summary>
    protected SceneObject Sheet(SceneObject block, float top, float bottom, string title, Tone tone, string? fox = null)
    {
        var panel = block.Popup(top, bottom, title, tone, fox: fox);
        panel.Close!.OnClick(OnButton);
        return panel.Owner;
    }

    /// <summary>The button that buys, and the notes below it.</summary>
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

    /// <summary>When nothing was bought, the buttons answer again.</summary>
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

    private IEnumerator<Wait> FlyCoins()
    {
        yield return Wait.For(coinBar.Collect(iconPos));
        coinBar.Set();
        Hide(true);
    }
}
