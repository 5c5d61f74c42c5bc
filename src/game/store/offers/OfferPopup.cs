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

    private readonly Dictionary<int, SceneObject> typeObjs = [];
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
        panel.Note("Practice", Checkout.PracticeNote, 20, Tone.Sky.Lip).Put(360, y + (tellsOfAds ? 116 : 84));
        if (!tellsOfAds)
            return;

        var note = panel.Note("RemovesAds", "Your purchase also removes the ads", 20).Put(378, y + 84);
        panel.Icon("NoAds", "no_ads", 32).Put(378 - note.PreferredWidth / 2 - 24, y + 84);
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
