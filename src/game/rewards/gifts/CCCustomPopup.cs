/*
 * Shows one customer care message with its title, text, picture and amount. OnWillEnter fetches
 * the message and fills the controls that Layout built, and OnWillLeave deletes that same message.
 * Until then it is only held in a field, which links the two steps. The item name picks both the
 * picture and the wording of the amount.
 */
using System.Globalization;
using Lexiglade.Look;
using Lexiglade.Net;
using Lexiglade.Shell;
using Lexiglade.Store;
using Q7RPlatform.Giftwell;
using Tessel;

namespace Lexiglade.Rewards;

/// <summary>Shows the first waiting message of customer care. The player gets the message's gift when the popup closes.</summary>
public sealed class CCCustomPopup : TZLPopupHandler
{
    private Ribbon title = null!;
    private Text description = null!, amount = null!;
    private Image itemImg = null!;
    private ControlCenter.Msg? msg;

    public static bool CheckCCCustomPopup() => CCCustom.Instance.HaveCCMessges();

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<CCCustomPopup>();
        var dialog = popup.Dialog(360, 896, "A gift for you", Tone.Sky);
        var panel = dialog.Owner;
        popup.title = dialog.Title;
        popup.description = panel.Lines("Text", "", 26).Wrapped(496, 96).Put(360, 482);
        panel.Well("Well", corner: 28).Span(112, 536, 608, 742);
        panel.Glow(110, Color.White, .9f).Put(360, 620);
        popup.itemImg = panel.Icon("Item", "coin", 128).Put(360, 614);
        popup.amount = panel.Text("Amount", "", 32).Fit(460).Put(360, 710);
        panel.TextButton("Ok", "OK", Tone.Leaf, height: 92).Put(360, 812).OnClick(popup.OnClose).PressedByEnter();

        // These texts come from the server, so tags in them have no effect.
        popup.title.Label.Tags = popup.description.Tags = popup.amount.Tags = false;
    }

    public override void OnWillEnter(object? param)
    {
        // With no message the field is null, so the popup hides at once and OnWillLeave has
        // nothing to delete.
        if ((msg = CCCustom.Instance.GetCCCustomMessage()) == null)
        {
            Hide();
            return;
        }

        // Package names share the picture and wording of the plain item: "boxofhints_pkg" becomes
        // "boxofhints" and gets the hint picture.
        string name = (msg.item ?? "").Replace("_pkg", "");
        // If the sprite is not found, the current picture stays.
        itemImg.Sprite = SpriteManager.Instance.GetSprite(ImageOf(name)) ?? itemImg.Sprite;
        (title.Value, description.Value) = (msg.title ?? "", msg.desc ?? "");
        // A level with amount "5" reads "level 5". Other items get their inventory description
        // only if the inventory knows them and the amount is a whole number. Otherwise the raw
        // name and amount are joined, so bad server data still gives a text.
        amount.Value = name switch
        {
            "" => "",
            "level" => $"{name} {msg.amount}",
            _ when TillMasterInstance.Instance?.GetInventoryItemByID(name) is { } item
                && int.TryParse(msg.amount, CultureInfo.InvariantCulture, out int count) => ItemInfo.Of(item, count).Describe(" x"),
            _ => $"{name} x{msg.amount}",
        };
    }

    public override void OnWillLeave()
    {
        if (msg != null)
            CCCustom.Instance.DeleteCCCustomMessage(msg);
    }

    /// <summary>
    /// Unknown and empty names fall back to the coin picture.
    /// </summary>
    private static string ImageOf(string item) => item switch
    {
        "adsfree" => "img_adsfree",
        ItemId.Wand => "img_magicwand_shop",
        "level" => "icon_levelnotice",
        ItemId.Magnifier or "boxofmagnifiers" => "img_glass_shop",
        ItemId.Bulb or "boxofhints" => "img_hint_shop",
        _ => "img_coin_400",
    };
}
