using Lexiglade.Rewards;
using Tessel;

namespace Lexiglade.Store;

// Handles the list's buttons.
internal partial class ShopList
{
    /// <summary>The products whose coins fly to the coin bar after the purchase. Some have no row in the list today.</summary>
    private static readonly IReadOnlySet<string> Products = new HashSet<string>
    {
        "100coins", "200coins", "650coins", "1000coins", "1200coins", "2000coins", "2400coins", "4000coins", "5000coins", "8000coins",
        "11000coins", "Starter", "StarterBundle", "NewStarter", "Big", "Super", "Mega", "Mighty", "BigBundle", "SuperBundle", "MegaBundle",
        "MightyBundle", "GiantBundle", "ChampionBundle", "WeekendBundle", "Weekend1", "Weekend2", "NewWeekend", "Holiday",
    };

    private Vector3 iconPos;

    /// <summary>True if the player has bought something since the list was opened, or is just buying an offer.</summary>
    public bool isPurchase { get; private set; }

    /// <param name="action">The screen's method for its own buttons. It must pass all other names to <see cref="ButtonAction"/>.</param>
    public void OnButton(SceneObject button, Action<string> action)
    {
        if (!scrollRect.Enabled)
            return;

        iconPos = Checkout.CoinBeside(button) ?? iconPos;
        action(button.Name);
        TZLSound.Play("btn");
    }

    public void ButtonAction(string name)
    {
        switch (name)
        {
            case "Restore":
                CommonFunc.Restore();
                break;
            case "MoreOffer":
                isMoreOffer = true;
                Sort();
                break;
            case "Adsfree":
                Buy(name, bought: EndPurchase);
                break;
            case "WordMaster":
                BuyOffer(name, bought: () =>
                {
                    isWordMasterTimer = false;
                    PayOut();
                });
                break;
            case var _ when Products.Contains(name):
                Buy(name, bought: PayOut);
                break;
            case var _ when IsPopup && Bundle.Limited.Any(offer => offer.Button == name):
                BuyOffer(name, bought: EndLimitedOffer);
                break;
        }
    }

    private void Buy(string name, Action bought)
    {
        scrollRect.Enabled = false;
        Checkout.Buy(name, Checkout.ShopPlace, ok =>
        {
            (isPurchase, scrollRect.Enabled) = (isPurchase || ok, !ok);
            if (ok)
                bought();
        });
    }

    private void BuyOffer(string name, Action bought)
    {
        isPurchase = true;
        Checkout.Buy(name, Checkout.PopupPlace, ok =>
        {
            isPurchase = ok;
            if (ok)
                bought();
        });
    }

    private void EndLimitedOffer()
    {
        int slot = Sale.OfferSlot;
        Sale.MarkOfferBought(slot);
        if (Bundle.Limited[slot].IsDouble)
            PayOut();
        else
            (screen as ShopPopup)?.Hide(true);
    }

    // Runs on the screen's object, because the list's object is switched off when the player turns to another tab.
    private void PayOut() => screen.Owner.StartRoutine(FlyCoins());

    private IEnumerator<Wait> FlyCoins()
    {
        yield return Wait.For(coinBar.Collect(iconPos));
        coinBar.Set();
        EndPurchase();
    }

    private void EndPurchase()
    {
        Sort();
        scrollRect.Enabled = true;
    }
}
