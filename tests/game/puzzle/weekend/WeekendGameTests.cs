/*
 * Plays the weekend game, ranked and as practice, through its clock, its continues and all the
 * ways it can end, and checks what is left in coins, score and reports. Most tests follow one
 * path: In opens the game, Solve finds the words that are asked for, RunOut waits until the offer
 * to continue is on the screen, and Continue or other moves answer it. Killing and restarting the
 * game shows what had really been saved by then. The clock runs in game time, so waiting lets it
 * run down, and a test that solves first has less of it left.
 */
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Store;
using Q7RPlatform.Core;
using Tessel;
using static Lexiglade.Tests.Puzzle.Playing;

namespace Lexiglade.Tests.Puzzle;

/// <summary>The game against the clock, from its start to each of its ends.</summary>
public sealed class WeekendGameTests
{
    private const string Offer = "NewWeekendFailPopup";

    private static readonly string[] GiveUp = ["key escape", "wait .4", "tap Yes", "until MainPage"];

    private static PlayPage Screen => Playing.Page;
    private static WeekendGame Weekend => Screen.weekend;
    /// <summary>
    /// The word for the current step. It changes with each word that is found, so it has to be read
    /// anew for every move.
    /// </summary>
    private static BoardWord Asked => Screen.playBoard.boardWordList.First(word => word.CheckStep(RoreZururo.weekendStep));

    private static void Solve(Game game, int riddles)
    {
        for (int i = 0; i < riddles; i++)
        {
            game.Play($"find {Asked.answer}");
            // The next riddle or board must be ready before Asked is read again.
            game.Until(() => State == GAME_STATE.PLAY);
        }
    }

    /// <summary>
    /// A full clock of 120 takes about 132 seconds, as each of its seconds lasts 1.1, so 150 leaves
    /// some room.
    /// </summary>
    private static void RunOut(Game game) => game.Play($"until {Offer} 150", "wait .4");

    private static void Continue(Game game, string button = "Continue")
    {
        // Expects the offer to be open already. Play goes on only once the state is back to PLAY.
        game.Play($"tap {button}");
        game.Until(() => State == GAME_STATE.PLAY);
    }

    [Fact]
    public void Each_riddle_brings_the_points_of_its_kind_and_only_the_one_that_is_asked_counts()
    {
        using var game = In("weekend");
        Solve(game, 3);
        // The first three boards have one riddle each, of the kinds 0, 0 and 2, worth 7, 7 and 15
        // points. The fourth is the first of size 9.
        Assert.Equal((7 + 7 + 15, 9), (Weekend.weekendScore, Screen.playBoard.size));

        // This board holds three riddles and the first is asked for, so the second word is on the
        // board but out of turn.
        game.Play($"find {Screen.playBoard.boardWordList[1].answer}", "sounds", "expect play_wrong");
        var lists = JsonReader.Deserialize<WeekendData[]>(Resources.Text("Weekend/Data/Weekend.json")!)!;
        int[] points = [7, 12, 15];
        // The position of the list that contains an answer is its kind, which gives the points.
        int expected = 29 + Screen.currLevel.answers.Sum(entry => points[Array.FindIndex(lists, list => list.answers.Contains(entry))]);
        Solve(game, 3);

        game.Play("level", $"expect score {expected}, step 6", "text Score", $"expect {expected}");
        // 9 times 9 blocks and three answer rows. Leftovers of earlier boards would make the
        // counts larger.
        Assert.Equal(81, Screen.playBoard.Owner.GetAllBelow<LetterBlock>().Count());
        Assert.Equal(3, Screen.answerBoard.Owner.GetAllBelow<AnswerObject>().Count());
    }

    [Fact]
    public void The_clock_shows_every_second_warns_at_thirty_and_ticks_the_last_ten()
    {
        using var game = In("weekend");
        var bar = Screen.Owner.GetAllBelow<ProgressBar>().Single();
        double start = Run.Clock.Time;
        List<string> heard = [];
        // Takes away the sounds of the opening, so that only those of the countdown are compared.
        game.Play("sounds");
        for (int left = 119; left >= 0; left--)
        {
            // The limit is just above the 1.1 seconds that one count takes, so a clock that skips
            // a number or stalls fails here.
            game.Until(() => Weekend.weekendTimer == left, seconds: 1.2);
            Assert.Equal($"{left / 60:00}:{left % 60:00}", game.Play("text Clock"));
            // The bar changes its colour at 29, one count after the warning sound at 30.
            Assert.Equal(left < 30, bar.Tone == Tone.Coral);
            Assert.InRange(bar.Share * 120, left, left + 1.1);
            heard.AddRange(game.Play("sounds").Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(sound => $"{left} {sound}"));
        }

        // One second passes before the clock first moves to 119, then come 119 counts of 1.1
        // seconds: 131.9 in all.
        Assert.Equal(1 + 119 * 1.1, Run.Clock.Time - start, tolerance: .1);
        Assert.Equal(["30 weekend-30s", .. Enumerable.Range(1, 10).Reverse().Select(left => $"{left} multi_clock_ticking")], heard);
    }

    [Theory]
    [InlineData("tap Setting")]
    [InlineData("tap CoinBar")]
    [InlineData("tap RemoveAds")]
    [InlineData("pause")]
    public void The_clock_stands_while_the_board_cannot_be_played(string move)
    {
        using var game = In("weekend");

        game.Play(move, "wait 5");

        Assert.Equal(120, Weekend.weekendTimer);
    }

    [Theory]
    [InlineData(0, .7)]
    [InlineData(0, 0)]
    [InlineData(3, .7)]
    [InlineData(3, 0)]
    public void A_word_in_the_last_second_counts_but_gives_no_time_back(int solved, double late)
    {
        using var game = In("weekend");
        Solve(game, solved);
        int before = Weekend.weekendScore;
        game.Until(() => Weekend.weekendTimer == 1, seconds: 140);
        // Formatted invariantly, since a decimal comma from the machine's culture would spoil the
        // command.
        game.Play(FormattableString.Invariant($"wait {late}"), $"find {Asked.answer}");

        game.Until(() => State == GAME_STATE.GAMEOVER);
        // Waits for whichever comes first, the offer or a wrong return to play, and the next
        // assertion tells them apart.
        game.Until(() => State != GAME_STATE.GAMEOVER || TZLPopupManager.CurrentPopup != null);

        Assert.Equal((GAME_STATE.GAMEOVER, Weekend.weekendScore), (State, Progress.weekendBestScore));
        Assert.True(Weekend.weekendScore > before);
        game.Wait(.4);
        Continue(game);
        Solve(game, 1);
        // The late word and the one after the continue are added to those solved before, so 3
        // becomes 5.
        Assert.Equal(solved + 2, RoreZururo.weekendStep);
    }

    [Fact]
    public void Continues_get_dearer_bring_boosters_and_never_run_out()
    {
        using var game = In("weekend");
        Solve(game, 3);
        List<string> seen = [];
        for (int i = 0; i < 6; i++)
        {
            RunOut(game);
            int coins = Coins;
            // The mark x2 belongs to the fifth offer and later ones, where the price has reached
            // 150 and stays there.
            Assert.Equal(i >= 4, game.Play($"text {Offer}").Contains("x2"));
            // Empties the list of sounds, so that those read after the continue belong to it
            // alone. The boosters it brings are recognised by their sounds.
            game.Play("sounds");
            Continue(game);
            var boosters = game.Play("sounds").Split('\n').Where(sound => sound.StartsWith("item_")).Select(sound => sound[5..]);
            seen.Add(string.Join(' ', [$"{coins - Coins}", $"{Weekend.weekendTimer}s", .. boosters.Distinct()]));

            // A fresh board, so that every booster has work.
            Solve(game, 3);
        }

        Assert.Equal(["30 30s", "60 30s bulb", "90 30s bulb wand", "120 30s magnifier wand", "150 30s magnifier wand"], seen[..5]);
        Assert.Equal(seen[4], seen[5]);
        // The boosters of a continue work on the board at once and are not put into the wallet.
        Assert.Equal(0, Wallet.GetItemCount("answer") + Wallet.GetItemCount("board") + Wallet.GetItemCount("magic"));
    }

    [Theory]
    [InlineData(1000)]
    [InlineData(1000, "wait 5", "restart")]
    [InlineData(1000, "tap Answer", "tap Board", "wait 5")] // what the boosters cost comes back too
    [InlineData(970, "until NewWeekendFailPopup 40", "wait .4", "tap Continue")] // the first half minute is over, the second is not
    [InlineData(970, "wait 33")]
    [InlineData(970, "tap Setting", "wait .4", "tap Home", "wait .4", "tap Yes", "until MainPage")]
    public void Bought_time_that_a_kill_cuts_short_is_paid_back_once(int coins, params string[] moves)
    {
        using var game = In("weekend");
        RunOut(game);
        game.Play("tap Continue", "wait 2.5");
        // The first continue costs 30 of the 1000 coins. The rows with 1000 get them back, those
        // with 970 do not.
        Assert.Equal(970, Coins);

        game.Play(moves);
        // The second kill shows that the refund is not paid again at the next start.
        for (int i = 0; i < 2; i++)
        {
            game.Kill();
            game.UntilFirstPage();
            Assert.Equal((coins, 0), (Coins, Wallet.GetItemCount("answer") + Wallet.GetItemCount("board")));
        }
    }

    [Fact]
    public void A_game_whose_time_is_up_counts_even_if_the_player_closes_the_window_at_once()
    {
        using var game = In("weekend");
        Solve(game, 3);
        // Killed between the end of the time and the offer, so the score must be saved by then.
        game.Play("until TimesUp 140");
        game.Kill();
        game.UntilFirstPage();
        Assert.Equal(29, Progress.weekendBestScore);
    }

    [Theory]
    [InlineData(1000)]
    [InlineData(980, "until NewWeekendFailPopup 150")]
    public void The_price_of_another_practice_is_paid_back_if_a_kill_cuts_that_practice_short(int coins, params string[] moves)
    {
        using var game = In("weekend practice");
        RunOut(game);
        game.Play(["tap Play", "wait 5", .. moves, "kill"]);
        game.UntilFirstPage();
        Assert.Equal(coins, Coins);
    }

    [Fact]
    public void Without_the_coins_the_shop_opens_and_the_offer_stays()
    {
        // One coin less than the first continue costs.
        using var game = In("weekend", coins: 29);
        RunOut(game);

        game.Play("tap Continue", "until NewShopPopup");

        // Nothing is spent, the clock stays at 0, and the shop lies on top of the offer, which
        // makes two popups.
        Assert.Equal((29, 0, 2), (Coins, Weekend.weekendTimer, TZLPopupManager.GetPopupCount()));

        // A player who buys nothing is offered coins for a video, and these pay for the time.
        game.Play("wait .5", "key escape", "until RewardPopup", "wait .5", "tap Watch");
        game.Play("until Collect 30", "wait .5", "tap Collect", "gone RewardPopup", "wait .5");
        int coins = Coins;
        game.Play($"text {Offer}/CoinBar", $"expect {coins}");
        Continue(game);
        Assert.Equal((coins - 30, 30), (Coins, Weekend.weekendTimer));
    }

    [Fact]
    public void A_video_buys_fifteen_seconds_once_a_day()
    {
        using var game = In("weekend");
        RunOut(game);
        game.Play($"tap {Offer}/Form/First/Reward", "until Collect 30", "wait .5");
        Continue(game, "Collect");
        Assert.Equal((15, 1000), (Weekend.weekendTimer, Coins));

        // As if the clock had been a year ahead, and was then corrected.
        Preferences.Set("ContinueReward_LastDay", "06/10/2027 00:00:00");
        game.Play("open weekend");
        RunOut(game);
        // A stored day that lies ahead of the clock blocks the video at first, but no longer once
        // the clock has moved on, although that day is still to come.
        game.Play("buttons", "expect not Reward", "now 2026-03-11T12:00", "claimed", "open weekend");
        RunOut(game);
        game.Play("buttons", "expect Reward");
    }

    [Theory]
    [InlineData(-1, 14, -1)]
    [InlineData(5, 14, 5)]
    [InlineData(14, 14, 0)]
    [InlineData(40, 40, 0)]
    public void Only_a_better_score_is_kept_and_it_is_safe_before_the_offer(int best, int kept, int previous)
    {
        using var game = In("weekend");
        Progress.weekendBestScore = best;
        // Written to the save, so that the game started after the kill would find this best score
        // if no better one replaced it.
        Root.Data.gameData.SaveContext();
        Solve(game, 2);
        RunOut(game);

        game.Kill();
        game.UntilFirstPage();

        Assert.Equal((kept, previous), (Progress.weekendBestScore, Preferences.Get("RANKING_PREV_SCORE", 0)));
    }

    [Fact]
    public void Giving_up_asks_first_reports_the_game_and_counts_its_words_for_the_mission()
    {
        using var game = Game.StartReturning(level: 45, at: "2026-03-11T12:00", before: SkipLessons, dailies: true);
        game.Play("open weekend");
        int withE = 0;
        // Goes on until at least one word with an E was found, or the mission's count would be
        // compared with zero.
        while (withE == 0 || RoreZururo.weekendStep < 3)
        {
            // Read before Solve, which moves on to the next word.
            withE += Asked.answer.Contains('E') ? 1 : 0;
            Solve(game, 1);
        }

        var (open, steps) = (Asked.answer, RoreZururo.weekendStep);
        RunOut(game);
        // Answering No must bring the offer back, and only then is the game given up.
        game.Play("key escape", "wait .4", "tap No", "wait .4", $"until {Offer}");
        game.Play(GiveUp);

        game.Play("events", $"expect Weekend_FailWord v1={open}", $"expect Weekend_clearinfo v1=1 v2={steps} v3=league");
        Assert.Equal(withE, Lexiglade.Rewards.DailyMissionQuestInstance.Mission.CollectCount);
    }

    [Fact]
    public void The_practice_pays_its_prize_once_when_it_is_claimed()
    {
        using var game = In("weekend practice");
        Solve(game, 3);
        // The wait is longer than a whole clock, so neither time nor the win itself pays the
        // prize. That takes the tap on Claim.
        game.Play("text Progress", "expect 3/4", "solve", "until Claim", "wait 200");
        Assert.Equal((1000, false), (Coins, Progress.isClearWeekend));

        game.Play("tap Claim", "buttons", "expect not Claim", "kill");
        game.UntilFirstPage();

        // The prize is 100 coins. The best score stays at -1, because a practice is not ranked.
        Assert.Equal((1100, true, -1), (Coins, Progress.isClearWeekend, Progress.weekendBestScore));
        Assert.Equal(1, Preferences.Get("PLAYER_TUTORIAL_CLEAR", 0));
    }

    [Theory]
    [InlineData(1000, false, "tap Continue", "until Go", "level", "expect time 30, score 0, step 1")]
    [InlineData(980, false, "tap Play", "until Go", "level", "expect time 120, score 0, step 0")]
    [InlineData(1000, false, "tap Home", "until MainPage", "events", "expect Weekend_clearinfo v1=0 v2=1 v3=tutorial")]
    [InlineData(1000, true, "key escape", "wait .4", "tap Yes", "until MainPage")]
    public void A_practice_out_of_time_goes_on_for_free_begins_anew_waits_or_is_given_up(int coins, bool isDone, params string[] moves)
    {
        using var game = In("weekend practice");
        Solve(game, 1);
        RunOut(game);

        game.Play(moves);

        Assert.Equal((coins, isDone), (Coins, Progress.isClearWeekend));
    }

    [Theory]
    [InlineData("weekend", "This game will end.")]
    [InlineData("weekend practice", "You will lose your tutorial reward.")]
    public void The_menu_asks_before_it_ends_a_game_and_the_next_level_is_as_ever(string kind, string question)
    {
        using var game = In(kind);
        Solve(game, 1);
        game.Play("tap Setting", "wait .4", "tap Home", "wait .4", "text WeekendQuitPopup", $"expect {question}");
        game.Play("tap Yes", "until MainPage");

        string events = game.Play("events");
        Assert.Contains("Weekend_clearinfo v1=-1 v2=1", events);
        Assert.Single(events.Split('\n'), line => line.StartsWith("LevelQuality v1=004_WEEKEND"));
        // A game left through the menu keeps no score, although one riddle was solved, and an
        // abandoned practice counts as done but pays nothing.
        Assert.Equal((1000, true, -1), (Coins, Progress.isClearWeekend, Progress.weekendBestScore));
        // The screen is used again for ordinary levels, so nothing of the weekend game may remain
        // on it.
        game.Play("open 2 3", "tree", "expect BounsWord", "expect not WeekendHud", "expect not /Weekend/");
        game.ClearLevel();
    }

    [Theory]
    [InlineData("weekend", "league")]
    [InlineData("weekend practice", "tutorial")]
    public void Closing_the_window_reports_the_game_as_left_once(string kind, string reportedAs)
    {
        using var game = In(kind);
        Solve(game, 1);
        game.Restart();
        // The wait gives the report time to reach the server, and would also let a second one show
        // up.
        game.UntilFirstPage().Wait(10);

        var reports = game.Play("server events").Split('\n').Where(line => line.Contains("Weekend_clearinfo"));
        Assert.Matches($"-1.*1.*{reportedAs}", Assert.Single(reports));
    }

    [Theory]
    [InlineData("weekend", Offer)]
    [InlineData("weekend practice", "WeekendPrize/Claim")]
    public void The_cheat_ends_a_ranked_game_and_wins_the_practice(string kind, string end)
    {
        using var game = Game.StartReturning(before: SkipLessons);
        // Adds the flag to the user's level and keeps its other bits. It is set before the game is
        // opened, so that the screen has its cheat button.
        Profile.SetUserLv(Profile.UserLv | Profile.ENABLE_CHEAT);
        game.Play($"open {kind}", "wait 1", "tap Cheat", $"until {end}");
    }

    [Fact]
    public void Boosters_serve_the_riddle_that_is_asked_and_outlast_their_board()
    {
        // Boosters that the player does not own are paid for in coins, and this test uses many.
        using var game = In("weekend", coins: 5000);
        game.Play("wait .6", "tap Magic", "wait .3", "tap Magic", "wait .3", "tap Magic");
        Assert.False(Screen.playBoard.CheckNotUseWord());

        // The word is swiped before the magnifier's marks find it.
        foreach (char _ in Asked.answer)
            game.Play("tap Board", "wait .3");

        Solve(game, 1);
        game.Play("wait 2", "tap Magic");
        // The word counts once, by the swipe. Marks that arrive afterwards must not solve it again
        // or move the step further.
        Assert.Equal((1, 7), (RoreZururo.weekendStep, Weekend.weekendScore));
        // The second board has 5 times 5 cells, of which 20 are left after one wand.
        Assert.Equal(20, Screen.playBoard.GetBoardAllWords().Length);

        Solve(game, 3);
        game.Play("tap Board", "tap Answer");
        // Four riddles are solved by now, so step 4 is asked. The fourth board starts at step 3,
        // which makes this its second word, and both boosters must mark that one alone.
        Assert.Equal([0, 1, 0], Screen.playBoard.boardWordList.Select(word => word.hintCount));
        Assert.Equal([0, 1, 0], Screen.answerBoard.answerObjectList.Select(answer => answer.word.hintCount));
    }

    [Theory]
    [InlineData("Guess the word", "swipe 0 0 -49 0")]
    [InlineData("Guess the word", "swipe 0 0 200 0")]
    [InlineData("Every word", "swipe 0 0 -50 0")]
    [InlineData("Every word", "tap Next", "tap Next", "swipe 0 0 60 0")]
    [InlineData("Your best game", "tap Next", "tap Next", "swipe 0 0 -200 0")]
    public void The_how_to_turns_its_pages_by_button_and_swipe(string page, params string[] moves)
    {
        using var game = Game.StartReturning();

        game.Play(["popup WeekendTutorialPopup", "wait .4", .. moves, "text WeekendTutorialPopup", $"expect {page}"]);
    }
}
