using Lexiglade.Look;
using Lexiglade.Shell;
using Q7RPlatform.Core;
using static Lexiglade.Puzzle.RoreZururo;

namespace Lexiglade.Puzzle;

// The title and the buttons around the board: how they come, go and make room for each other.
public partial class PlayPage
{
    private const float HudFadesIn = .5f, HudFadesOut = .2f;

    /// <summary>The wand's place with the ad-free button at the right edge, and without it. The others follow at even steps.</summary>
    private const float BoostersLeft = -50, BoostersRight = 50, BoosterPitch = 120;

    /// <summary>The dictionary sits on the list's corner, and rises with it when the level is cleared.</summary>
    private const float DictionaryY = 488, DictionaryYAfterClear = 509, DictionaryYUnderClock = 446;

    private void InitHud()
    {
        bonusWordButton.Init();
        bonusWordButton.Owner.Active = gameMode != GAME_MODE.WEEKEND;
        settingButton.Icon!.ShowIcon(gameMode == GAME_MODE.WEEKEND ? "pause" : "setting");
        foreach (var button in itemButtons)
        {
            button.Init();

            // A test play earns the player nothing, and so costs nothing.
            if (isEditorMode)
                button.SetFree();
        }

        Component[] parts = [settingButton, dictionaryButton, levelText, coinBar, bonusWordButton, rewardButton, .. itemButtons];
        foreach (var part in parts)
            Fade(part, 0, 0);

        settingButton.Owner.TweenScale(0, 0);
        bonusWordButton.Owner.TweenScale(1, 0);
        adsfreeBannerObj.TweenScale(0, 0);
        dictionaryButton.Owner.TweenY(gameMode == GAME_MODE.WEEKEND ? DictionaryYUnderClock : DictionaryY, 0);
        dictionaryButton.Owner.Active = rewardButton.Owner.Active = false;
        cheatButton.Active = Profile.IsEnableCheat;
        ArrangeBoosters(besideAdsfree: BannerRoom.OffersRemoval);
    }

    private void ShowHud()
    {
        adsfreeBannerObj.TweenScale(1, .2);
        settingButton.Owner.TweenScale(1, HudFadesIn);
        if (dictionaryList.Count > 0)
            SetDictionaryButton(HudFadesIn);

        SetCoinBarIcons(true);
        ShowWallet();
        Component[] parts = [settingButton, levelText, coinBar, bonusWordButton, .. itemButtons];
        foreach (var part in parts)
            Fade(part, 1, HudFadesIn);
    }

    /// <summary>Fades out the title and the buttons, but not the coin bar and the dictionary, which the result also uses.</summary>
    private void HideHud()
    {
        settingButton.Owner.TweenScale(0, HudFadesOut);
        adsfreeBannerObj.TweenScale(0, HudFadesOut);
        Component[] parts = [settingButton, levelText, bonusWordButton, rewardButton, .. itemButtons];
        foreach (var part in parts)
            Fade(part, 0, HudFadesOut);

        dictionaryButton.Owner.TweenY(DictionaryYAfterClear, HudFadesOut);
        cheatButton.Active = false;
        SetCoinBarIcons(false);
    }

    private void SetDictionaryButton(float seconds)
    {
        dictionaryButton.Owner.Active = true;
        Fade(dictionaryButton, 1, seconds);
    }

    /// <summary>Draws the coin bar in front of the weekend game's time bar, which would otherwise cover the bar's sale badge.</summary>
    internal void RaiseCoinBar() => coinBar.Owner.BringToFront();

    internal void SetCoinBarIcons(bool shown)
    {
        coinBar.SetShopIcon(shown);
        coinBar.SetSaleIcon(shown);
    }

    /// <summary>Brings the coin bar and the boosters' badges up to date.</summary>
    internal void ShowWallet()
    {
        coinBar.Set();
        foreach (var button in itemButtons)
            button.SetButton();
    }

    private void FollowAds()
    {
        if (adsfreeBannerObj.Active == BannerRoom.OffersRemoval)
            return;

        StopNudge();
        ArrangeBoosters(besideAdsfree: BannerRoom.OffersRemoval);
    }

    private void ArrangeBoosters(bool besideAdsfree)
    {
        adsfreeBannerObj.Active = besideAdsfree;
        foreach (var (i, button) in itemButtons.Index())
            button.At((besideAdsfree ? BoostersLeft : BoostersRight) + i * BoosterPitch, 0);

        CentreFoot();
        if (litButton != null)
            SetLightObj(litButton);
    }

    /// <summary>Centres the buttons below the board. The star joins the boosters if no ad button can appear.</summary>
    private void CentreFoot()
    {
        if (gameMode == GAME_MODE.WEEKEND)
        {
            CentreBoosters();
            return;
        }

        bool isFullRow = adsfreeBannerObj.Active || OffersVideos;
        float last = bulbButton.Owner.AnchoredPosition.X;
        float first = isFullRow ? StarX : last - BoosterPitch * itemButtons.Count(button => button.Booster.IsReached);
        bonusWordButton.At(first, 0);
        buttonRoot.At(isFullRow ? 0 : -(first + last) / 2, buttonRoot.AnchoredPosition.Y);
    }

    /// <summary>Centres the buttons of the weekend game, which has neither the star nor the video button.</summary>
    private void CentreBoosters()
    {
        float last = (adsfreeBannerObj.Active ? adsfreeBannerObj : bulbButton.Owner).AnchoredPosition.X;
        float first = itemButtons.FirstOrDefault(button => button.Booster.IsReached)?.Owner.AnchoredPosition.X ?? last;
        buttonRoot.At(-(first + last) / 2, buttonRoot.AnchoredPosition.Y);
    }

    /// <summary>Fades a part of the page. A part that fades out stops taking clicks at once.</summary>
    private static void Fade(Component part, float opacity, float seconds)
    {
        part.Owner.GetOrAdd<CanvasGroup>().TakesPointer = opacity > 0;
        RoreZururo.Fade(part.Owner, opacity, seconds);
    }
}
