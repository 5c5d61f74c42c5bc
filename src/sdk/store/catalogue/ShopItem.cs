namespace Lexiglade.Store;

/// <summary>A product of the catalogue. All code shares this object, so a change to it lasts for the run.</summary>
public sealed class ShopItem
{
    private const string BuyAction = "buy";

    /// <summary>Whether a product is sold or given as a reward. No product uses this.</summary>
    public enum Category { Item, Reward }

    /// <summary>A number of one inventory item.</summary>
    public sealed class Package
    {
        public string itemId { get; init; } = "";
        public int count { get; set; }

        public bool IsInfinite => count == InventoryItem.Infinite;

        public InventoryItem? GetItem() => Wallet.Get(itemId);
    }

    public string id { get; init; } = "";
    public ItemType type { get; init; }

    /// <summary>The name of a sprite.</summary>
    public string icon { get; init; } = "";

    public ProductType productType { get; init; }
    public string name { get; init; } = "";
    public string description { get; init; } = "";
    public bool enabled { get; set; } = true;

    /// <summary>The items that one purchase grants. The first is the main item.</summary>
    public Package[] rewards { get; init; } = [];

    /// <summary>In dollars, such as "4.99".</summary>
    public string price { get; init; } = "";

    /// <summary>The price in the player's own currency, once the store has sent it.</summary>
    public string serverPrice { get; private set; } = "";

    /// <summary>The store's id of the product. For an action, its address in the form <c>button@object.message</c>.</summary>
    public string productId { get; init; } = "";

    public string parentId { get; init; } = "";

    public bool consumable => productType == ProductType.Consumable;
    public string ServerPriceKey => $"Q7R_SISP_{id}";

    /// <summary>False for a product whose main item the player already owns for good or without limit.</summary>
    public bool IsSellable => enabled && MainPackage?.GetItem() is not ({ IsInfinite: true } or { consumable: false, count: >= 1 });

    public bool IsInfinite => MainPackage is { IsInfinite: true };

    private Package? MainPackage
    {
        get
        {
            if (rewards.Length == 0)
                Debugger.LogError($"ShopItem \"{id}\" rewards is not set");

            return rewards.FirstOrDefault();
        }
    }

    public PriceType GetPriceType() => IsCashPrice() ? PriceType.Cash : PriceType.Action;
    public bool IsCashPrice() => type == ItemType.Cash2Item;
    public bool IsTangibleItem() => IsCashPrice();
    public bool IsActionPrice() => type == ItemType.Action2Item;

    public string GetPrice() => price;
    public string GetPriceID() => productId;
    public string GetProductID() => productId;
    public string GetParentID() => parentId;

    /// <summary>Sets the price in the player's own currency. The caller must save the preferences.</summary>
    public void SetServerPrice(string text) => Preferences.Set(ServerPriceKey, serverPrice = text);

    /// <summary>The price on the product's button: the store's, from this run or an earlier one, or else the catalogue's.</summary>
    public string GetPriceString()
    {
        if (!string.IsNullOrWhiteSpace(serverPrice))
            return serverPrice;

        return Preferences.Find(ServerPriceKey) is string stored ? serverPrice = stored : $"$ {price}";
    }

    public string GetBuyButtonName() => ActionPart(productId.Split('@') is [var button, _] ? button : null);

    public string GetActionTarget() =>
        ActionPart(productId.Split('@') is [_, var call] && call.Split('.') is [var target, _] ? target : null);

    public string GetActionMethod() => ActionPart(productId.Contains('@') && productId.Split('.') is [_, var message] ? message : null);

    private string ActionPart(string? part)
    {
        if (!IsActionPrice())
            return BuyAction;

        if (part == null)
            Debugger.LogError($"ShopItem \"{id}\" has no valid action. The form is button@object.message");

        return part ?? "";
    }
}
