/*
 * Drives the league's popups by play commands: the standings, the week's prize and the choice of a
 * name. Each test starts a game through League, usually joins the ranking, and then sets the
 * stored place directly instead of earning it. Prizes are checked as differences in the wallet,
 * and a restart on the Friday, when the window that opened on Wednesday has closed, brings up the
 * result popup.
 */
using Lexiglade.Events;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Lexiglade.Store;
using Tessel;
using static Lexiglade.Tests.Events.League;

namespace Lexiglade.Tests.Events;

public class LeaguePopupTests
{
    /// <summary>
    /// Each read builds a new array, so a kept one is a snapshot; the order coin, answer, board,
    /// magic is that of the expected gains below.
    /// </summary>
    private static int[] Purse => [.. new[] { "coin", "answer", "board", "magic" }.Select(Wallet.GetItemCount)];

    /// <summary>
    /// Ordered from the top of the list down by position, not by place, which is what lets a test
    /// see a row that is still gliding. Rows under another parent than Content are left out.
    /// </summary>
    private static RankingPersonalRecord[] Rows =>
    [
        .. SceneObject.FindAll<RankingPersonalRecord>().Where(row => row.Owner.Parent!.Name == "Content")
            .OrderByDescending(row => row.Owner.LocalPosition.Y),
    ];

    [Fact]
    public void The_own_row_glides_from_its_last_place_and_waits_at_the_edge_when_out_of_sight()
    {
        using var game = Start();
        game.AddRival("<size=90>Tie", 200);
        game.AddRival("First", 300);
        game.AddRival("Second", 250);
        game.AddRival("Odd", "[]");
        game.Joined();
        BestScore = 200;
        // The scores 300, 250 and 200 put the player third, before the rival with the same 200; a
        // last place of 7 makes the own row start four places lower.
        Preferences.Set(Standings.LastPlaceKey, 7);
        game.Play("tap Weekend", "until WeekendPopup", "sounds");
        // The row named 3 still stands in the seventh position here, between 7 and 8.
        Assert.Equal(["1", "2", "4", "5", "6", "7", "3", "8"], Rows[..8].Select(row => row.Name));
        game.Play("wait .5", "tap Standings/Play");

        string sounds = game.Play("wait 1", "sounds");
        // Splitting at a word gives one piece more than its occurrences, hence the minus one. The
        // four ranking sounds equal the climb from 7 to 3.
        Assert.Equal((4, 1), (sounds.Split("ranking").Length - 1, sounds.Split("se_clearpopup").Length - 1));
        Assert.Equal(Enumerable.Range(1, 15).Select(place => ($"{place}", place)), Rows.Select(row => (row.Name, row.myOrder)));
        Assert.Equal((3, 3), (Preferences.Get(Standings.PlaceKey, 0), Preferences.Get(Standings.LastPlaceKey, 0)));

        // The name must appear with its size tag as plain characters, and the gift of the second
        // place names its 100 coins.
        game.Play("text Content/4", "expect <size=90>Tie", "tap Content/2/Gift", "wait .2", "text Explanation", "expect 100");
        game.Play("press 0 0", "release", "gone Explanation 1");
        // The own row is in view at first, so neither edge shows it; scrolling takes it out of
        // sight and it must then wait at the upper edge only.
        game.Play("gone Ranking/Above 0", "wheel -6 0 0", "until Ranking/Above 2", "gone Ranking/Below 0");
    }

    [Fact]
    public void A_games_words_for_the_mission_are_shown_once_the_rows_stand_still()
    {
        // A Wednesday, whose mission counts the words with an E.
        using var game = Game.StartReturning(level: 45, at: "2024-06-05T12:00", dailies: true, before: () =>
        {
            DeclineInvitation();
            // Marks the daily reward and the daily mission as already offered on this day, so that
            // their popups do not come between the steps.
            foreach (string offeredKey in (string[])["DAILYREWARD_LastDay", "DAILYMISSION_DAY"])
                Preferences.SetDate(offeredKey, new DateTime(2024, 6, 5));
        });
        game.Joined().Play("open weekend");
        while (!DailyMissionPlay.HasItemsToShow)
            game.Play("solve");

        game.Play("until NewWeekendFailPopup 150", "wait .4", "key escape", "wait .4", "tap Yes", "until WeekendPopup/Form/Standings");
        // The words must still be pending when the standings appear; they are used up only after
        // the items have been shown.
        Assert.True(DailyMissionPlay.HasItemsToShow);
        game.Play("until CollectItemPopup 3", "gone CollectItemPopup");
        game.Play("wait .5", "key escape", "gone WeekendPopup");
        Assert.False(DailyMissionPlay.HasItemsToShow);
    }

    [Fact]
    public void A_game_for_a_video_begins_after_it_and_can_win_the_weeks_prize()
    {
        using var game = Start().Joined();
        game.Play("tap Weekend", "until WeekendPopup", "wait .5", "tap Reward");
        game.Play("until Collect 30", "wait .5", "tap Collect", "until WeekendHud", "events", "expect PictoSprint_join v1=league v2=30");

        // Place 1 is written after the game was joined, and the restart two days later finds the
        // window of June 5 to 7 over.
        Preferences.Set(Standings.PlaceKey, 1);
        game.Restart(at: "2024-06-07T12:00");
        game.UntilFirstPage().Play("until WeekendResultPopup");
    }

    [Theory]
    [InlineData(1, new[] { 150, 1, 1, 1 }, "img_hint img_glass img_magicwand")]
    [InlineData(2, new[] { 100, 1, 1, 0 }, "img_hint img_glass")]
    [InlineData(3, new[] { 50, 2, 0, 0 }, "img_hint img_hint")]
    [InlineData(10, new[] { 0, 1, 0, 0 }, "img_hint")]
    [InlineData(11, new[] { 0, 0, 0, 0 }, "True")]
    public void Escape_takes_the_prize_of_the_place_once(int place, int[] gain, string closedWith)
    {
        using var game = Start().Joined();
        Preferences.Set(Standings.PlaceKey, place);
        var (before, results) = (Purse, new List<object?>());
        TZLPopupManager.Show("WeekendResultPopup", Home.Page, results.Add);
        // Escape is pressed until the popup gives its result, at most 30 times, so a popup that
        // never closes fails the test instead of hanging it.
        for (int press = 0; press < 30 && results is []; press++)
            game.Play("wait .3", "key escape");

        Assert.Equal(gain, Purse.Zip(before, (now, then) => now - then));
        // A prize closes the popup with a list of item pictures, joined here by spaces; place 11
        // has no prize and closes with a plain True.
        Assert.Equal(closedWith, Assert.Single(results) is List<string> items ? string.Join(' ', items) : $"{results[0]}");
    }

    [Fact]
    public void A_kill_while_the_box_opens_neither_loses_the_prize_nor_pays_it_again()
    {
        using var game = Start().Joined();
        RoreZururo.Join();
        Preferences.Set(Standings.PlaceKey, 1);
        game.Restart(at: "2024-06-07T12:00");
        game.UntilFirstPage().Play("until WeekendResultPopup", "wait .5");
        int coins = Purse[0];
        game.Play("tap Sheet/Claim");
        // The kill follows the tap with no wait, so the box is still opening. The next run offers
        // Continue instead of Claim, and the purse must have grown by 150 exactly once over both
        // runs.
        game.Kill();
        game.UntilFirstPage().Play("until WeekendResultPopup", "wait .5", "tap Sheet/Continue", "gone WeekendResultPopup");

        Assert.Equal(coins + 150, Purse[0]);
    }

    [Fact]
    public void A_name_keeps_only_letters_and_digits_and_is_no_bad_word()
    {
        using var game = Start().Joined();
        string given = FirebaseRanking.GetUserName();
        string bad = Resources.Text("profanity-blacklist.txt")!.Split('\n').First(line => line != "");
        // Confirming an empty field must leave the popup open, since the next commands use its
        // panel again.
        game.Play("popup WeekendNameInputPopup", "wait .5", "key ctrl+a", "key backspace", "key enter", "wait .2");
        // The word is typed in capitals to show that case does not get it past the list; the popup
        // stays and the old name is kept.
        game.Play("tap Panel/Name", $"type {bad.ToUpperInvariant()}", "tap Panel/OK", "wait .2", "until WeekendNameInputPopup 0");
        Assert.Equal(given, FirebaseRanking.GetUserName());

        // The space, the underscore and the exclamation mark are dropped, so the server receives
        // Abc1.
        game.Play("key ctrl+a", "type Ab c_1!", "tap Panel/OK", "gone WeekendNameInputPopup", "wait .3");
        Assert.Equal("\"Abc1\"", game.MyLeaf("name"));
    }
}
