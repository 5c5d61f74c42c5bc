using Lexiglade.Look;
using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Rewards;

/// <summary>Base class of the gifts on the home page: a sheet with a box that opens, and prizes that rise from it.</summary>
/// <remarks>Closes with the sprite names of the paid boosters. The home page then lets them fly to the play button.</remarks>
public abstract class GiftPopup : TZLPopupHandler
{
    protected const float BoxScale = .66f;

    protected Ribbon titleSprite { get; private set; } = null!;
    protected CanvasGroup content { get; private set; } = null!;

    /// <summary>The parent of the boxes and prizes. Their positions start at its middle.</summary>
    protected SceneObject stage { get; private set; } = null!;

    protected PrizeIcon[] itemSprites { get; set; } = [];
    protected TextButton claimButton { get; private set; } = null!;
    protected CoinBar coinBar { get; private set; } = null!;
    protected List<string> itemList { get; private set; } = [];

    private CanvasGroup effect { get; set; } = null!;

    public override void OnWillEnter(object? param)
    {
        coinBar.Set();
        coinBar.SetSaleIcon(false);
        (content.Opacity, effect.Owner.Active, itemList) = (1, false, []);
        foreach (var icon in itemSprites)
            icon.Init();
    }

    /// <summary>Claims the gift, because the player cannot decline it.</summary>
    public override void OnEscape()
    {
        if (claimButton.Owner.Active)
            claimButton.Click();
    }

    public void OnButton(SceneObject button)
    {
        if (IsClosing)
            return;

        ButtonAction(button.Name);
        TZLSound.Play("btn");
    }

    public abstract void ButtonAction(string name);

    /// <summary>Builds the popup without its texts, boxes and prizes. Returns the sheet.</summary>
    /// <param name="stageY">The y of <see cref="stage"/>. The light is a little higher, where the prizes stop.</param>
    protected SceneObject Frame(string title, float top, float bottom, float stageY, string fox = "happy", Tone? tone = null)
    {
        var dialog = Dialog(top, bottom, title, tone, close: false, fox: fox);
        var panel = dialog.Owner;
        titleSprite = dialog.Title;

        var light = panel.Child("Light").Span(84, top + 62, 636, bottom);
        light.Add(new Mask());
        light.SiblingIndex = titleSprite.Owner.SiblingIndex;
        light.Rays(270, Color.Hex("#FFD076"), opacity: .9f).Put(360, stageY - 110);
        effect = light.Add<CanvasGroup>();

        content = panel.Layer("Content").Add<CanvasGroup>();
        stage = panel.Child("Stage").Put(360, stageY);
        claimButton = panel.TextButton("Claim", "Claim", Tone.Marigold).Put(360, bottom - 84).OnClick(OnButton).PressedByEnter();
        coinBar = CoinBar.AddTo(Owner);
        return panel;
    }

    protected void NameBoosters(IEnumerable<Prize> prizes) =>
        itemList.AddRange(prizes.Where(prize => !prize.IsCoins).Select(prize => prize.Sprite));

    /// <summary>Opens a box, and then shows the light behind the prizes.</summary>
    protected IEnumerator<Wait> OpenBox(GiftBox box, float scale)
    {
        box.Open(scale);
        yield return Wait.Seconds(.35);

        (effect.Owner.Active, effect.Opacity) = (true, 0);
        effect.TweenOpacity(1, .2);
    }

    /// <summary>The prizes rise one after the other, and stand for half a second.</summary>
    protected IEnumerator<Wait> Raise(Prize[] prizes, Vector2 from, Vector2[] places)
    {
        foreach (var (i, prize) in prizes.Index())
        {
            if (i > 0)
                yield return Wait.Seconds(.1);

            itemSprites[i].Rise(prize, from, places[i]);
        }

        yield return Wait.Seconds(.5);
    }
}
