/*
 * Starts a game with the platform and store modules alone, for tests of products and inventory.
 * Start prepares the host, puts in a catalogue if one is given, and starts it; the host then calls
 * the overrides below, which register the modules and initialise the platform. Tests look up
 * products through the running TillMasterInstance, so Product needs a started game.
 */
using System.Text;
using Lexiglade.Puzzle;
using Lexiglade.Store;
using Q7RPlatform.Base;
using Q7RPlatform.Core;

namespace Lexiglade.Tests.Store;

/// <summary>A run with the content and the store module, but no screen and no starting coins.</summary>
internal sealed class BareStore : App
{
    /// <summary>A catalogue with what the game's own lacks: starting counts, an endless item, and products.</summary>
    public const string Shop = """
        {
          "inventoryItems": [
            { "id": "coin", "name": "coin", "consumable": true, "unitPrice": 0.00493 },
            { "id": "magic", "name": "magic", "count": 3, "consumable": true },
            { "id": "air", "name": "air", "count": -1, "consumable": true },
            { "id": "adsfree", "name": "adsfree" }
          ],
          "shopItems": [
            { "id": "noads", "productId": "p.noads", "price": "4.99",
              "rewards": [{ "itemId": "adsfree", "count": 1 }, { "itemId": "coin", "count": 500 }] },
            { "id": "wands", "productId": "p.wands", "parentId": "noads", "rewards": [{ "itemId": "magic", "count": 2147483647 }] },
            { "id": "free", "type": "Action2Item", "productId": "Watch@Ads.Show", "rewards": [{ "itemId": "coin", "count": 5 }] }
          ]
        }
        """;

    /// <summary>
    /// The catalogue is replaced between Prepare and the host's start, because the store module is
    /// set up during the start. With null the game's own catalogue is used.
    /// </summary>
    public static Game Start(string? at = null, Action? before = null, string? catalogue = null)
    {
        var game = Game.Prepare(at, new BareStore());
        if (catalogue != null)
            game.Host.ResourceOverrides["TillMasterScriptable.json"] = Encoding.UTF8.GetBytes(catalogue);

        game.Host.BeforeStart = before;
        game.Host.Start();
        // The action is meant for this start only. The events of the start are then discarded, so
        // a test sees just its own.
        game.Host.BeforeStart = null;
        game.Events.Take();
        return game;
    }

    /// <summary>
    /// The `!` only quiets the compiler; a null for an unknown id would pass on to the caller.
    /// </summary>
    public static ShopItem Product(string id) => TillMasterInstance.Instance!.GetShopItemByID(id)!;

    public override void RegisterSubsystems() => Debugger.DebuggerInitializer = new DebuggerInitializer();
    public override void BeforeSplashScreen() => Debugger.OnRuntimeMethodLoad();

    public override void BeforeSceneLoad()
    {
        ApplicationEventHelper.Initialize();
        Root.SetPostfix("MASTER");
        IAPHelper.InitIsRich();
        Module.AddModuleContext(new PlatformContext());
        Module.AddModuleContext(new TillMasterInstance());
        // Both modules are registered before this call. Nothing here awaits, so the initialisation
        // has to finish at once or the start fails.
        Assert.True(Platform.InitAsync().IsCompletedSuccessfully);
    }
}
