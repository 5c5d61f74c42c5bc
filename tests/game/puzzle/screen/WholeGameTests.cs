/*
 * Plays the whole game as a new player would, level after level, and compares the interruptions,
 * the log and the final purse with what the level data predicts. Purchase offers can come up at
 * several points, so they are closed inside the condition that is being waited for. After the last
 * level the game is killed and started again, so the final counts are those that were saved.
 */
using Lexiglade.Puzzle;
using Lexiglade.Store;
using Tessel;
using Director = Lexiglade.Shell.Director;
using static Lexiglade.Tests.Puzzle.Playing;

namespace Lexiglade.Tests.Puzzle;

public class WholeGameTests
{
    [Fact]
    public void A_new_player_gets_through_every_level_with_the_pointer_alone()
    {
        using var game = Game.StartNew(before: Lexiglade.Play.AdCommands.PutCardsOff);
        var levels = Root.Data.packs.SelectMany(pack => pack.levels).ToList();
        // The coins expected at the end are the starting coins, all pack rewards and, added in the
        // loop, one coin per letter of each coin word.
        int coins = RoreZururo.StartingCoins + Root.Data.packs.Sum(pack => pack.reward);
        List<string> stops = [], offers = [];
        foreach (var (i, level) in levels.Index())
        {
            game.Until(() => TurnsDownOffers() && Page.currLevel == level && State != GAME_STATE.LOADING);
            // GetPastPrompts is an iterator, so its moves are played only while AddRange runs
            // through it.
            stops.AddRange(GetPastPrompts(game).Select(prompt => $"{i + 1} {prompt}"));
            coins += Page.answerBoard.answerObjectList.Sum(row => row.word is AnswerWord { isCoin: true } word ? word.answer.Length : 0);
            game.ClearLevel();
            game.Play("wait .4", "tap Next");
        }

        game.Until(() => TurnsDownOffers() && TZLPopupManager.CurrentPopup?.Name == "AllClearPopup");
        Assert.Equal(["StarterBundle", "ChallengerBundle", "WordMaster"], offers.Distinct());
        Assert.Single(offers, offer => offer == "StarterBundle");
        Assert.Equal(["3 lesson", "5 lesson", "14 lesson", "26 lesson", "35 rating", "69 rating"], stops);
        Assert.DoesNotContain(game.TakeLog(), line => line.Kind is LogKind.Warning or LogKind.Error or LogKind.Exception);

        game.Kill();
        game.UntilFirstPage();
        Assert.Equal((levels.Count, coins), (Director.GetClearCount(), Coins));
        // Each booster's lesson gives three and is ended by using one, so 2 remain.
        Assert.All(Booster.All, booster => Assert.Equal(2, Wallet.GetItemCount(booster.Item)));

        // Returns false after closing an offer, so that Until asks again and meets the next offer
        // or the level itself.
        bool TurnsDownOffers()
        {
            if (TZLPopupManager.CurrentPopup is not PurchasePopup offer)
                return true;

            offers.Add(offer.Owner.GetBelow<Lexiglade.Look.TextButton>()!.Name);
            game.Play("wait .3", "tap Offer/Panel/Close", "gone PurchasePopup");
            return false;
        }
    }

    /// <summary>Follows a lesson and declines to rate the game. Returns what came up.</summary>
    private static IEnumerable<string> GetPastPrompts(Game game)
    {
        if (State == GAME_STATE.TUTORIAL_BUTTON)
        {
            // A lesson on a level where no booster starts is closed with its own button.
            var taught = Booster.All.FirstOrDefault(booster => booster.From == new LevelInfo(Page.packIndex, Page.levelIndex));
            game.Play("wait .4", $"tap {taught?.Button ?? "Tutorial_Ok"}");
            yield return "lesson";
        }

        if (TZLPopupManager.CurrentPopup?.Name == "RatePopup")
        {
            game.Play("wait .4", "key escape", "until RateActionPopup", "wait .4", "key escape");
            yield return "rating";
        }
    }
}
