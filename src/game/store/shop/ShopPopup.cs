using Lexiglade.Analytics;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Q7RPlatform.Core;
using Tessel;

namespace Lexiglade.Store;

/// <summary>The shop above a level, an event or the calendar. Shows the short list first. Closes with true after a purchase.</summary>
public sealed class ShopPopup : TZLPopupHandler
{
    public const string PopupName = "NewShopPopup";

    private const double FadeSeconds = .12;

    private Backdrop bgSprite = null!;
    private CanvasGroup whole = null!;
    private ChanceInfoLogger chanceLogger = null!;
    private TextButton TestBtn = null!;

    internal ShopList List { get; private set; } = null!;

    /// <summary>The name of the background of the present level, which the shop shows too.</summary>
    private static string SceneOfMode => (RoreZururo.gameMode, Root.Data.gameData.record) switch
    {
        (GAME_MODE.DAILY, var cursors) => BgManager.PictureOf(cursors.currDailyMonthIndex, "daily"),
        (GAME_MODE.EVENT, var cursors) => BgManager.PictureOfEvent(cursors.currEventPackIndex),
        (GAME_MODE.WEEKEND, _) => BgManager.PictureOf(0, "weekend"),
        (GAME_MODE.NONE or GAME_MODE.NORMAL, var cursors) => BgManager.PictureOfChapter(cursors.currPackIndex),
        _ => "",
    };

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<ShopPopup>();
        popup.chanceLogger = root.Add(new ChanceInfoLogger { failList = ["Close"] });
        popup.whole = root.Add<CanvasGroup>();
        popup.bgSprite = root.Backdrop("");
        root.Layer("Shade").Unmoved().Add(new Fill { Color = Palette.Forest.WithAlpha(.12f), CoversWindow = true, TakesPointer = true });

        popup.List = ShopList.AddTo(root, bottom: Placing.StageHeight, popup, popup.OnButton);
        root.CornerButton("Close", "close").OnClick(popup.OnButton);
        var title = root.PageTitle("Shop");
        popup.List.coinBar = CoinBar.AddTo(root);
        popup.List.coinBar.pill.Titles = [title];
        popup.TestBtn = root.TextButton("Test", "iap", Tone.Cream, 160, 52).Put(196, 60).AtHead().OnClick(popup.OnClickTest);
    }

    public override void OnWillEnter(object? param)
    {
        chanceLogger.SetOn(false);
        bgSprite.Scene = SceneOfMode;
        TestBtn.Owner.Active = Profile.IsEnableCheat;
        whole.Opacity = 0;
        whole.TweenOpacity(1, FadeSeconds);

        List.isMoreOffer = false;
        List.Init();
        Sort();
    }

    public override void OnDidEnter(object? param) => chanceLogger.SetOn(false);
    public override void OnDidLeave() => chanceLogger.SetOn(false);
    public override string GetWhere() => "store";

    /// <summary>Reports that the player lacked coins, on the opener's logger and on the shop's.</summary>
    /// <remarks>Call this after the shop has opened, because the shop switches its logger off as it opens.</remarks>
    public static void ReportLackOfCoins(ChanceInfoLogger opener)
    {
        opener.SetState(true, HOW_TYPE.lack_of_coin);
        (TZLPopupManager.CurrentPopup as ShopPopup)?.chanceLogger.SetOn(true);
    }

    public void Sort() => List.Sort();

    public void OnButton(SceneObject button) => List.OnButton(button, ButtonAction);

    public void OnClickTest() => TestBtn.Label.Value = ShopList.SwitchPayerOrder() == 0 ? "iap : true " : "iap : false";

    private void ButtonAction(string name)
    {
        // A player who bought something and then closes the shop has not refused the offer.
        bool isChoice = name == "Close" ? !List.isPurchase : name is not ("Restore" or "MoreOffer");
        if (chanceLogger.IsOn && isChoice)
            chanceLogger.OnButton(name == "Close" ? name : "iap");

        if (name == "Close")
            Hide(List.isPurchase);
        else
            List.ButtonAction(name);
    }
}
