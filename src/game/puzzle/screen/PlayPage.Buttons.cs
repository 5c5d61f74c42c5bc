/*
 * Every wired button reports to OnButton, which filters clicks by gameState and hands the object's
 * name to ButtonAction. Popups that stop play go through Interrupt, which sets gameState to POPUP;
 * the callback given to it has to leave that state again, through ResumePlay, a saved state or a
 * page change. The video and ad-free offers skip Interrupt and leave gameState alone.
 * OnSettingsClosed turns the settings popup's answer into resumed play, the editor, the weekend
 * game's own exit, or a page chosen by WayOut.
 */
using Lexiglade.Analytics;
using Lexiglade.Devtools;
using Lexiglade.Events;
using Lexiglade.Rewards;
using Lexiglade.Shell;
using Lexiglade.Store;
using Tessel;
using static Lexiglade.Puzzle.RoreZururo;

namespace Lexiglade.Puzzle;

// The buttons around the board, the popups that they open, and the ways out of a level.
public partial class PlayPage
{
    /// <summary>
    /// CoNext also waits for this to turn false, because closing the dictionary overwrites
    /// gameState.
    /// </summary>
    private bool isDictionaryOpen;

    public void OnButton(SceneObject button)
    {
        // In any other state, such as POPUP or LOADING, the click is dropped without a sound.
        if (gameState is not (GAME_STATE.PLAY or GAME_STATE.TUTORIAL_BUTTON or GAME_STATE.RESULT))
            return;

        // The pattern fails for a button that has no ItemButton, so only a resting booster is held
        // back.
        if (button.Get<ItemButton>() is { IsResting: true })
            return;

        ButtonAction(button.Name);
        TZLSound.Play("btn");
    }

    /// <summary>Opens the dictionary with the words found so far. Begins with the given word, if there is one.</summary>
    public void OpenDictionary(string? word)
    {
        if (isDictionaryOpen)
            return;

        // The dictionary opens during play and over the result, so closing it restores the earlier
        // state; ResumePlay would be wrong over a result.
        var prevGameState = gameState;
        isDictionaryOpen = true;
        BgManager.Instance.InitEffect();
        Interrupt(nameof(DictionaryPopup), new object?[] { dictionaryList, word, currPackIndex }, _ =>
        {
            (gameState, isDictionaryOpen) = (prevGameState, false);
            BgManager.Instance.SetEffect(currPackIndex);
        });
    }

    private void ButtonAction(string name)
    {
        // These names must match the ones given where the buttons are built, "BounsWord" included.
        // An unknown name does nothing.
        switch (name)
        {
            case "Setting":
                Interrupt(gameMode == GAME_MODE.WEEKEND ? nameof(SettingPopup) : nameof(PlaySettingPopup), "play", OnSettingsClosed);
                break;
            case "Dictionary":
                OpenDictionary(null);
                break;
            // Has to stand before the plain "Magic" case, so that a locked wand shows its help and
            // does not reach MagicHint.
            case "Magic" when wandButton.isLock:
                Boost(wandButton, wandButton.OpenHelpPopup);
                break;
            case "Magic":
                Boost(wandButton, () => MagicHint());
                break;
            case "Board":
                Boost(magnifierButton, () => BoardHint());
                break;
            case "Answer":
                Boost(bulbButton, () => AnswerHint());
                break;
            // Over the result no case matches, so the coin bar does not open the shop there.
            case "CoinBar" when gameState != GAME_STATE.RESULT:
                InitRemoveAds();
                OpenShop();
                break;
            case "Reward":
                OfferVideo();
                break;
            case "RemoveAds":
                OfferAdsfree();
                break;
            case "GotIt":
                InitRemoveAds();
                ResumePlay();
                break;
            case "BounsWord":
                InitTutorial();
                Interrupt(nameof(BonusWordPopup), new object[] { packIndex, levelIndex }, _ => ResumePlay());
                break;
            case "Tutorial_Ok":
                EndTutorial();
                break;
            case "Cheat":
                CheatClear();
                break;
        }
    }

    private void Boost(ItemButton button, Action use)
    {
        // Ends a swipe in progress before the booster changes the board, and closes the lesson if
        // this button was its subject.
        playBoard.EndSwipe();
        if (lesson?.Thing == button)
            EndTutorial();

        use();
    }

    /// <summary>Pauses the game and opens a popup. <paramref name="closed"/> must resume the game.</summary>
    private void Interrupt(string popup, object? param, Action<object?> closed)
    {
        gameState = GAME_STATE.POPUP;
        TZLPopupManager.Show(popup, this, param, closed);
    }

    /// <param name="way">False to play on, true for home, or "Chapter", "Back" or "Quit".</param>
    private void OnSettingsClosed(object? way)
    {
        // False, null and any other type mean playing on. Only true or a string gets past here.
        if (way is not (true or string))
        {
            ResumePlay();
            return;
        }

        // Comes before the weekend check, so a test play of a weekend board also returns to the
        // editor.
        if (isEditorMode)
        {
            gameState = GAME_STATE.GAMEOVER;
            TZLPageManager.Change(nameof(EditorPage));
            return;
        }

        if (gameMode == GAME_MODE.WEEKEND)
        {
            weekend.Leave(way);
            return;
        }

        // "Back" in a NORMAL level has no entry in WayOut, so it gives null and play goes on.
        if (WayOut(way) is not var (page, param))
        {
            ResumePlay();
            return;
        }

        gameState = GAME_STATE.EXIT;
        TZLPageManager.Change(page, param);
    }

    /// <summary>
    /// The mode matters only for "Back": an event returns to its own page, a daily puzzle to the
    /// main page with the daily popup's name as parameter.
    /// </summary>
    private static (string Page, object? Param)? WayOut(object way) => (way, gameMode) switch
    {
        (true or "Quit", _) => (nameof(MainPage), null),
        ("Chapter", _) => (nameof(LevelPage), null),
        ("Back", GAME_MODE.EVENT) => (nameof(EventPage), false),
        ("Back", GAME_MODE.DAILY) => (nameof(MainPage), nameof(DailyPuzzlePopup)),
        _ => null,
    };

    private void OpenShop()
    {
        // The coin bar opens its own shop, so the state is set by hand here and the callback
        // resumes play.
        gameState = GAME_STATE.POPUP;
        coinBar.OpenShop(() =>
        {
            ResumePlay();
            ShowWallet();
            RewardCheck();
        });
    }

    private void OfferVideo()
    {
        playBoard.EndSwipe();
        TZLPopupManager.Show(nameof(RewardPopup), this, "play", _ =>
        {
            coinBar.Set();
            // The video button may be the one that hops, and RewardCheck may hide it next.
            StopNudge();
            RewardCheck();
        });
    }

    private void OfferAdsfree()
    {
        playBoard.EndSwipe();
        WordCustomLogger.Instance.SendLog("RemoveAds_Popup_Impression", "banner", "playscene");
        TZLPopupManager.Show(nameof(PurchasePopup), this, "NewAdsfree_banner", _ => coinBar.Set());
    }
}
