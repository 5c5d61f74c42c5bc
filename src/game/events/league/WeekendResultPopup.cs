using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Rankings;
using Lexiglade.Rewards;
using Tessel;

namespace Lexiglade.Events;

/// <summary>
/// Shows the player's place after a week of the league or, opened with a rank, after a season of the rush. It cannot be closed without
/// taking the prize.
/// </summary>
/// <remarks>Closes with the sprite names of the boosters that it paid, or else with true.</remarks>
public sealed partial class WeekendResultPopup : TZLPopupHandler
{
    private const int Unranked = 99;

    private int myOrder;

    /// <summary>Whether the prize is paid, and its box opens or is open.</summary>
    private bool isResult;

    private static bool IsRush => WeekendEventMigrationHelper.IsShownNotice;

    private List<string> ItemList =>
        [.. PlacePrizes.Of(myOrder).Where(prize => !prize.IsCoins).SelectMany(prize => Enumerable.Repeat(prize.Sprite, prize.Count))];

    public override void OnWillEnter(object? param)
    {
        myOrder = !IsRush ? Preferences.Get(Standings.PlaceKey, 0) : param is int and > 0 ? (int)param : Unranked;
        isResult = false;
        coinBar.Set();
        Arrange(IsRush && param != null ? "Rush result" : "Week result", Math.Max(0, Root.Data.gameData.record.weekendBestScore));
        if (!IsRush && PlacePrizes.Of(myOrder) is [])
            FirebaseRanking.ResetRankingIndex();
    }

    /// <summary>Only one button is ever shown.</summary>
    public override void OnEscape() => Owner.GetAllBelow<TextButton>().FirstOrDefault()?.Click();

    private void OnClaim(SceneObject button)
    {
        if (IsClosing)
            return;

        if (myOrder > PlacePrizes.LastBoxed)
        {
            Pay(resetsWeek: !IsRush);
            Answer(ItemList);
            return;
        }

        button.Active = false;
        StartRoutine(isResult ? Collect() : Reveal());
        TZLSound.Play("btn");
    }

    // One save pays the prize and marks it as paid. So a kill neither loses the prize nor lets the player claim it twice.
    private void Pay(bool resetsWeek)
    {
        using var together = Preferences.SaveTogether();
        var prizes = PlacePrizes.Of(myOrder);
        Prize.Pay(prizes);
        if (IsRush)
            RushSeason.MarkPaid(prizes);

        if (resetsWeek)
            FirebaseRanking.ResetRankingIndex();

        Preferences.Set(Standings.PlaceKey, 0);
        Preferences.Save();
    }

    private IEnumerator<Wait> Reveal()
    {
        isResult = true;
        Pay(resetsWeek: IsRush);
        TZLSound.Play("fanfare");
        yield return Wait.NextFrame;

        var (box, middle) = (gift!.Box.Owner, gift.Box.Owner.LocalPosition);
        (gift.Owner.Active, coinBar.Owner.Active, smallBox.Active) = (true, true, false);
        box.Scaled(smallBox.Size.X / box.Size.X).Position = smallBox.Position;
        box.TweenPosition(middle, .2);
        box.TweenScale(1, .2);
        GiftBox.Rock(box, 15, first: .1, swing: .2);
        yield return Wait.Seconds(.3f);
        form.Active = false;
        yield return Wait.Seconds(.7f);

        TZLSound.Play("box_open");
        yield return gift.Open();
        collectButton.Active = true;
        collectButton.PopIn(.2);
    }

    private IEnumerator<Wait> Collect()
    {
        yield return Wait.For(coinBar.Collect(gift!.Goods.Find("coin")!));
        coinBar.Set();
        Hide(ItemList);
    }
}
