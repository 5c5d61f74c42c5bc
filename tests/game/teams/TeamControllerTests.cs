/*
 * Tests the team controller's whole life cycle with real players: founding and its price, joining,
 * requests, ranks, names, scores, caches and account changes. Ada exists from the start and others
 * join her world through Meet. A test typically sets network trouble with Game.Play for one
 * player, acts through Mate.Do, restores the network and then compares what the players see.
 * Outcomes after a restart matter most, since they show what was stored or held by the server and
 * not merely remembered.
 */
using Lexiglade.Accounts;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;
using Lexiglade.Teams;
using Lexiglade.Tests.Accounts;
using Q7RPlatform.Covey;
using static Q7RPlatform.Covey.DBErrorCode;

namespace Lexiglade.Tests.Teams;

/// <summary>Founding, joining and leading a team, with several players on the real server.</summary>
public sealed class TeamControllerTests : IDisposable
{
    /// <summary>
    /// Level 60 lies above the minimum of 50 that some tests set for a team.
    /// </summary>
    private readonly Mate ada = Mate.Start("Ada", level: 60);

    public void Dispose() => ada.Game.Dispose();

    [Fact]
    public void A_team_is_founded_found_joined_and_talks()
    {
        string owls = ada.Found("Owls");
        var ben = ada.Meet("Ben", level: 3);

        // "owl" finds "Owls", so the search ignores case and accepts part of a name. Badge 7 comes
        // from Mate.Found.
        var listed = Assert.Single(ben.Do(teams => teams.SearchTeamAsync("owl", null, 100)).data.Teams);
        Assert.Equal((owls, 7, 1, 50), (listed.UId, listed.BadgeIndex, listed.CurrentMemberCount, listed.MaxMemberCount));
        Assert.Equal(None, ben.Join(owls));
        // Umlauts, markup and a text that looks like a timestamp must come through unchanged; a
        // JSON reader that parses dates would rewrite the last.
        Assert.Equal(None, ben.Say("Grüße, <b>2026-01-01T00:00:00Z</b>"));
        Assert.Equal(AlreadyHasJoinedTeam, ben.Join(owls));

        Assert.Equal(["Ada joined the team!", "Ben joined the team!", "Grüße, <b>2026-01-01T00:00:00Z</b>"], ada.Chat);
        Assert.Equal(ada.Chat, ben.Chat);
        Assert.Equal((MemberRank.Member, owls, "Owls"), (ben.Teams.MyData.Rank, ben.Teams.MyData.TeamId, ben.Teams.GetCovey().MyTeamName));
        // Exactly two events: the refused second join adds none. The 2/63 fits two members with
        // levels 60 + 3, and "list" is the origin that Mate.Join passes.
        Assert.Collection(ben.Game.Events.Take().Where(line => line.StartsWith("User_Teamevent", StringComparison.Ordinal)),
            line => Assert.Matches($"v1=Join v2=Owls v3={owls} v4=2/63/0/Open v5=.* v6=list", line),
            line => Assert.Contains("v1=Chat", line));
    }

    /// <summary>
    /// Founding costs 100, so 150 coins become 50. When only the reply to create is lost, the team
    /// exists and is paid for; when create itself fails, nothing is taken. A failing read
    /// afterwards does not undo a founding.
    /// </summary>
    [Theory]
    [InlineData("net ok", None, 50)]
    [InlineData("net lose /teams/create", None, 50)]
    [InlineData("net fail 500 /teams/create", UnknownError, 150)]
    [InlineData("net fail 500 /teams/read", None, 50)]
    [InlineData("offline", NoInternetConnection, 150)]
    public void Founding_is_paid_once_and_only_when_the_team_exists(string trouble, DBErrorCode outcome, int coins)
    {
        int refreshes = 0;
        ((CoveyCustom)ada.Teams.GetCovey()).OnRefresh = () => refreshes++;
        ada.Game.Play(trouble, "wait .1");

        // Both calls start before either finishes. The second must fail, or the player would pay
        // twice.
        var results = ada.Do(teams => Task.WhenAll(Found(teams), Found(teams)));

        Assert.Equal(outcome, results[0].error);
        Assert.NotEqual(None, results[1].error);
        Assert.Equal(outcome == None ? 1 : 0, refreshes);
        ada.Game.Play("net ok", "online");
        // A kill rather than an orderly end: the balance read afterwards is what had already been
        // saved.
        ada.Game.Kill();
        ada.Game.UntilFirstPage();
        Assert.Equal(coins, Wallet.GetItemCount("coin"));
        Assert.All(ada.Game.TakeErrors(), line => Assert.Contains("Q7RTeamServerConnector :: CallRestApi", line));

        static Task<DBResult<Team>> Found(TeamDBController teams) => teams.CreateMyTeamAsync("Owls", "", 0, 0, false);
    }

    /// <summary>
    /// The trouble covers every /teams path, so the client cannot look up what became of its
    /// request. With "lose" the server has founded the team, with "stall" it has not.
    /// </summary>
    [Theory]
    [InlineData("net lose /teams", 50)]
    [InlineData("net stall /teams", 150)]
    public void A_founding_that_is_never_answered_is_settled_in_the_next_run(string trouble, int coins)
    {
        ada.Game.Play(trouble);
        Assert.Equal(UnknownError, ada.Do(teams => teams.CreateMyTeamAsync("Owls", "", 0, 0, false)).error);
        // Nothing is charged while the outcome is unknown.
        Assert.Equal(150, Wallet.GetItemCount("coin"));

        ada.Game.Play("net ok");
        ada.Restart();
        // The first restart settles the open founding; the second shows that it is not charged
        // again.
        ada.Restart();

        Assert.Equal((coins, coins == 50), (Wallet.GetItemCount("coin"), ada.Teams.HasTeam));
    }

    [Fact]
    public void A_team_that_only_seemed_gone_is_not_paid_for_again()
    {
        ada.Found("Owls");
        ada.Game.Play("net stall /teams");
        // The refresh within this restart gets no answer, so the controller believes that there is
        // no team and lets a founding be tried.
        ada.Restart();
        Assert.Equal(UnknownError, ada.Do(teams => teams.CreateMyTeamAsync("Owls", "", 0, 0, false)).error);

        ada.Game.Play("net ok");
        ada.Refresh();

        // The team found by the refresh is the old one, already paid for. The unanswered attempt
        // must not be taken for its founding.
        Assert.Equal((50, true), (Wallet.GetItemCount("coin"), ada.Teams.HasTeam));
    }

    /// <summary>
    /// A lost reply means that the server did act, so the client finds itself a member, or pending
    /// if the team is closed. A stalled request changed nothing and stays an error.
    /// </summary>
    [Theory]
    [InlineData("net lose /members/create", false, None)]
    [InlineData("net lose /members/create", true, PendingJoinRequest)]
    [InlineData("net stall /members/create", false, UnknownError)]
    public void A_join_without_a_reply_ends_as_the_server_has_it(string trouble, bool isClosed, DBErrorCode outcome)
    {
        string owls = ada.Found("Owls", isClosed);
        var ben = ada.Meet("Ben");
        ben.Game.Play(trouble);

        Assert.Equal(outcome, ben.Join(owls));
        Assert.Equal((outcome == None, isClosed), (ben.Teams.HasTeam, ben.Teams.IsPendingTeamId(owls)));
    }

    [Theory]
    [InlineData(99, "Insufficient coins!\nYou need more coins to\ncreate your team.")]
    [InlineData(100, "")]
    public void The_game_allows_founding_from_a_hundred_coins(int coins, string complaint)
    {
        // Spends down to exactly the given amount: 99 is one too few, 100 just enough.
        Wallet.Use("coin", RoreZururo.StartingCoins - coins);

        Assert.Equal((complaint == "", complaint), (ada.Teams.GetCovey().BeforeCreateMyTeam(out string message), message));
    }

    /// <summary>
    /// The minimum level is inclusive: with a minimum of 50, level 49 is refused and 50 admitted.
    /// </summary>
    [Theory]
    [InlineData(49, LevelIsNotEnough)]
    [InlineData(50, None)]
    public void The_furthest_level_counts_also_while_an_old_one_is_replayed(int level, DBErrorCode outcome)
    {
        string owls = ada.Found("Owls", minLevel: 50);
        var ben = ada.Meet("Ben", level);
        (Root.Data.gameData.record.currPackIndex, Root.Data.gameData.record.currLevelIndex) = (0, 1);

        // Replaying pack 0, level 1 makes the current level 2, yet the team data keeps the
        // furthest one.
        Assert.Equal((2, level), (CommonFunctions.GetMyLevel(), ben.Teams.MyData.Level));
        Assert.Equal(outcome, ben.Join(owls));
    }

    [Fact]
    public void A_private_team_refuses_and_after_the_askers_restart_accepts()
    {
        string owls = ada.Found("Owls", isClosed: true);
        var ben = ada.Meet("Ben");

        Assert.Equal(PendingJoinRequest, ben.Join(owls));
        Assert.True(ben.Teams.IsPendingTeamId(owls));
        Assert.Equal(None, ada.Do(teams => teams.DeclineJoinRequestAsync(ada.Only(ChatType.JoinRequest))).error);
        // Ben learns of the refusal without a refresh, and below, the request has left Ada's chat
        // with no notice in its place.
        Assert.False(ben.Teams.IsPendingTeamId(owls));
        Assert.Equal(["Ada joined the team!"], ada.Chat);

        ben.Join(owls);
        // Restarting while the request is open shows that the pending state is restored: the rank
        // is Awaiting, which does not count as having a team.
        ben.Restart();
        Assert.Equal((true, false, MemberRank.Awaiting), (ben.Teams.IsPendingTeamId(owls), ben.Teams.HasTeam, ben.Teams.MyData.Rank));
        Assert.Equal(None, ada.Do(teams => teams.AcceptJoinRequestAsync(ada.Only(ChatType.JoinRequest))).error);

        Assert.Equal((owls, false), (ben.TeamId, ben.Teams.IsPendingTeamId(owls)));
        // The acceptance is written before the join, and Ben also gets the message from before he
        // was a member.
        Assert.Equal(["Ada joined the team!", "Ben was accepted to the team by Ada!", "Ben joined the team!"], ben.Chat);
        Assert.Equal(ben.Chat, ada.Chat);
    }

    [Fact]
    public void An_accepted_player_learns_of_it_although_the_leaders_chat_breaks_off()
    {
        string owls = ada.Found("Owls", isClosed: true);
        var ben = ada.Meet("Ben");
        ben.Join(owls);

        var request = ada.Only(ChatType.JoinRequest);
        // Only Ada's socket requests fail. The acceptance itself goes through, and Ben must hear
        // of it without her chat.
        ada.Game.Play("net fail 500 /socket/");
        // Not awaited, because the test is about what reaches Ben and not about the code that Ada
        // gets.
        ada.Teams.AcceptJoinRequestAsync(request).Forget();
        ada.Game.Wait(2);

        Assert.Equal((owls, false), (ben.TeamId, ben.Teams.IsPendingTeamId(owls)));
    }

    [Fact]
    public void A_request_stays_when_accepting_fails_and_goes_when_its_sender_has_a_team()
    {
        var ben = ada.Meet("Ben");
        ben.Join(ada.Found("Owls", isClosed: true));
        var request = ada.Only(ChatType.JoinRequest);

        // The rank update fails, so the request must remain for another attempt.
        ada.Game.Play("net fail 500 /updateRank");
        Assert.Equal(UnknownError, ada.Do(teams => teams.AcceptJoinRequestAsync(request)).error);
        Assert.Equal(request, ada.Only(ChatType.JoinRequest));

        ada.Game.Play("net ok");
        ben.Found("Wrens");
        // Ben has founded his own team meanwhile, so the request can no longer be fulfilled and is
        // removed along with the error.
        Assert.Equal(AlreadyHasJoinedTeam, ada.Do(teams => teams.AcceptJoinRequestAsync(request)).error);
        Assert.Equal(["Ada joined the team!"], ada.Chat);
    }

    /// <summary>
    /// Losing only /teams/members replies still lets the client read the team and see that its
    /// action worked, hence None. Losing all /teams replies hides that as well.
    /// </summary>
    [Theory]
    [InlineData("net lose /teams/members", None)]
    [InlineData("net lose /teams", UnknownError)] // the leader has to try again
    public void What_a_leader_did_holds_and_is_told_although_the_reply_was_lost(string trouble, DBErrorCode outcome)
    {
        string owls = ada.Found("Owls", isClosed: true);
        var ben = ada.Meet("Ben");
        string benId = ben.Id;
        ben.Join(owls);
        var request = ada.Only(ChatType.JoinRequest);

        Assert.Equal(outcome, Try(teams => teams.AcceptJoinRequestAsync(request)));
        Assert.Equal(owls, ben.TeamId);
        // Loads the team with Ben in it before his rank is changed.
        ada.Refresh();
        Assert.Equal(outcome, Try(teams => teams.PromoteMemberAsync(benId)));
        // Repeating a promotion that had already worked must not lift Ben beyond CoLeader.
        Assert.Equal(MemberRank.CoLeader, ada.Teams.TeamData.Members![benId].Rank);
        Assert.Equal(outcome, Try(teams => teams.DemoteMemberAsync(benId)));
        Assert.Equal(outcome, Try(teams => teams.KickMemberAsync(benId, "Ben")));
        Assert.False(ben.Teams.HasTeam);

        DBErrorCode Try(Func<TeamDBController, Task<DBResult>> operation)
        {
            // The trouble lasts for the first attempt only. A failed attempt is repeated on a
            // working network, but the first code is returned, since that is the one under test.
            ada.Game.Play(trouble);
            var error = ada.Do(operation).error;
            ada.Game.Play("net ok");
            if (error != None)
                ada.Do(operation);

            return error;
        }
    }

    [Fact]
    public void Leaders_promote_edit_kick_and_leave()
    {
        string owls = ada.Found("Owls");
        var (ben, cy) = (ada.Meet("Ben"), ada.Meet("Cy"));
        var (benId, cyId) = (ben.Id, cy.Id);
        ben.Join(owls);
        cy.Join(owls);
        ada.Refresh();

        // Ben is still a plain member here; his promotion comes below.
        Assert.Equal(NoAuthority, ben.Do(teams => teams.KickMemberAsync(cyId, "Cy")).error);
        Assert.Equal(None, ada.Do(teams => teams.PromoteMemberAsync(cyId)).error);
        Assert.Equal(None, ada.Do(teams => teams.DemoteMemberAsync(cyId)).error);
        Assert.Equal(None, ada.Do(teams => teams.PromoteMemberAsync(benId)).error);
        var members = ada.Teams.TeamData.Members!;
        Assert.Equal((MemberRank.CoLeader, MemberRank.Member), (members[benId].Rank, members[cyId].Rank));

        // Ben edits as co-leader, so this right is not the leader's alone. Badge 0 and level 50
        // must both arrive as given.
        Assert.Equal(None, ben.Do(teams => teams.EditTeamAsync(0, "At dawn", true, 50)).error);
        // Compares the editor's own copy with one that another member reads.
        Assert.All([ben.Teams.TeamData, cy.Do(teams => teams.GetTeamInfoAsync(owls)).data],
            team => Assert.Equal((0, "At dawn", true, 50), (team.BadgeIndex, team.Description, team.IsClosed, team.MinLevel)));

        Assert.Equal(None, ada.Do(teams => teams.KickMemberAsync(cyId, "Cy")).error);
        Assert.DoesNotContain(cyId, ada.Teams.TeamData.Members!);
        // Cy did not refresh: the kick itself reached him and emptied his chat.
        Assert.Equal((false, 0), (cy.Teams.HasTeam, cy.Chat.Length));
        // Owls is the only team, so an empty list means that it is hidden from someone it has
        // kicked.
        Assert.Empty(cy.Do(teams => teams.GetTeamListAsync(null, 100)).data.Teams);
        Assert.Equal(KickedMemberID, cy.Join(owls));

        Assert.Equal(None, ada.Do(teams => teams.LeaveTeamAsync()).error);
        Assert.Equal((UserNotJoinTeam, 0), (ada.Say("Anyone?"), ada.Chat.Length));
        ben.Refresh();
        // When the leader leaves, the co-leader who remains takes over; Ben sees it after a
        // refresh.
        Assert.Equal(MemberRank.Leader, ben.Teams.MyData.Rank);
        Assert.Equal(["Cy has been kicked out by Ada!", "Ada has left the team!"], ben.Chat[^2..]);
        // The demotion writes no event, and the edit was Ben's, so neither appears. The slice cuts
        // off "v1=".
        Assert.Equal(["Create", "Promote", "Promote", "Kick", "Leave"],
            from line in ada.Game.Events.Take() where line.Contains("Teamevent") select line.Split(' ')[1][3..]);
    }

    [Fact]
    public void A_list_is_kept_five_seconds_and_a_team_one()
    {
        string owls = ada.Found("Owls");

        // Do adds 0.4 seconds to each step: the second list comes after about 4.4 seconds and is
        // served from memory even for another country; the third, at about 5.8, asks again. Force
        // skips the wait.
        Assert.Equal([true, false, true, true], [List(0), List(4, "DE"), List(1), List(0, force: true)]);
        // The second read follows after 0.4 seconds and is answered from memory. By the fourth,
        // about 1.2 seconds have passed, so the server is asked.
        Assert.Equal([true, false, true, true, true], [Read(owls), Read(owls), Read("none"), Read(owls), Read(owls, force: true)]);

        bool List(double after, string? country = null, bool force = false)
        {
            ada.Game.Wait(after);
            return Asks(teams => teams.GetTeamListAsync(country, 100, force));
        }

        bool Read(string id, bool force = false) => Asks(teams => teams.GetTeamInfoAsync(id, force));

        bool Asks<T>(Func<TeamDBController, Task<T>> operation)
        {
            // Reading the record also empties it, so the check below sees only this operation's
            // requests.
            ada.Game.Asked();
            ada.Do(operation);
            return ada.Game.Asked("teams").Length > 0;
        }
    }

    [Theory]
    [InlineData("net ok", None)]
    [InlineData("offline", NoInternetConnection)]
    [InlineData("net fail 500 /updateScore", UnknownError)]
    public void A_new_name_is_kept_and_reaches_the_team(string trouble, DBErrorCode outcome)
    {
        string owls = ada.Found("Owls");
        ada.Game.Play(trouble, "wait .1");

        Assert.Equal(outcome, ada.Do(teams => teams.ChangeNameAsync("Adele")).error);
        // Discards the lines from the provoked failure before the network is restored.
        ada.Game.TakeErrors();
        ada.Game.Play("net ok", "online");
        // Mate.Restart sets no name, so "Adele" can only come from what was kept, and it is sent
        // when the controller connects.
        ada.Restart();

        Assert.Equal("Adele", ada.Teams.MyData.Name);
        // Forced, so that the server's copy is compared and not a remembered one.
        Assert.Equal("Adele", ada.Do(teams => teams.GetTeamInfoAsync(owls, true)).data.Members![ada.Id].UserName);
        // The stored name is removed once sent; left behind, it could be sent again later.
        Assert.Null(Preferences.Find(TeamDBController.UnsentNameKey));
    }

    [Fact]
    public void An_asker_keeps_the_name_that_they_asked_with()
    {
        var ben = ada.Meet("Ben");
        ben.Join(ada.Found("Owls", isClosed: true));

        // The name changes locally although there is no team to tell. The refresh below brings
        // back the one in the join request that the server holds.
        Assert.Equal((UserNotJoinTeam, "Benny"), (ben.Do(teams => teams.ChangeNameAsync("Benny")).error, ben.Teams.MyData.Name));
        ben.Refresh();
        Assert.Equal("Ben", ben.Teams.MyData.Name);
    }

    [Fact]
    public void Scores_are_kept_without_a_team_and_sent_with_one()
    {
        // The call reports that there is no team but keeps the crown of 9, which the founding then
        // carries along.
        Assert.Equal(UserNotJoinTeam, ada.Do(teams => teams.UpdateMyScoreAsync(60, 9)).error);
        string owls = ada.Found("Owls");
        // A crown of -1 means no change: the level becomes 61 and the 9 stays.
        Assert.Equal(None, ada.Do(teams => teams.UpdateMyScoreAsync(61, -1)).error);

        var me = ada.Do(teams => teams.GetTeamInfoAsync(owls)).data.Members![ada.Id];
        Assert.Equal((61, 9), (me.Level, me.Crown));
    }

    [Fact]
    public void Levels_of_a_copy_that_may_be_discarded_do_not_count_yet()
    {
        const string Undecided = "TRANSFERRA_CONFLICT_UNDECIDED";
        string owls = ada.Found("Owls");
        RoreZururo.AdvanceTo(70);

        // While this key is set, a refresh must not send the new level, so the server keeps 60;
        // once it is deleted, the next refresh sends 70.
        Preferences.Set(Undecided, 1);
        ada.Refresh();
        Assert.Equal(60, Told());

        Preferences.Delete(Undecided);
        ada.Refresh();
        Assert.Equal(70, Told());

        // Forced, because two readings within a second would otherwise give the same remembered
        // team.
        int Told() => ada.Do(teams => teams.GetTeamInfoAsync(owls, true)).data.Members![ada.Id].Level;
    }

    /// <summary>
    /// The number is how often listeners are told: not at all offline, once when the server answers
    /// with an error.
    /// </summary>
    [Theory]
    [InlineData("offline", 0)]
    [InlineData("net fail 500 /teams/read", 1)]
    [InlineData("net fail 500 /members/read", 1)]
    public void A_refresh_that_fails_leaves_team_and_chat_as_they_were(string trouble, int notices)
    {
        ada.Found("Owls");
        int told = 0;
        TeamDBController.OnMyDataValueChanged.AddListener((_, _) => told++);

        ada.Game.Play(trouble, "wait .1");
        ada.Refresh();
        Assert.Equal((true, 1, notices), (ada.Teams.HasTeam, ada.Chat.Length, told));

        ada.Game.TakeErrors();
        ada.Game.Play("net ok");
        // Waits until both connections are up; in the cases that never went offline, that is
        // already so.
        ada.SetOnline(true);
        ada.Refresh();
        // One chat entry shows that the refresh did not add the join message a second time.
        Assert.Equal(("Owls", 1), (ada.Teams.TeamData.Name, ada.Chat.Length));
    }

    /// <summary>
    /// Choosing either copy leads to Owls and Ada, the team and name of the account signed in to.
    /// Only an error leaves Ben with his own.
    /// </summary>
    [Theory]
    [InlineData(ResolveDuplicateLoginResult.SelectServer, "Owls", "Ada")]
    [InlineData(ResolveDuplicateLoginResult.SelectClient, "Owls", "Ada")]
    [InlineData(ResolveDuplicateLoginResult.Error, "Wrens", "Ben")]
    public void Team_and_chat_are_those_of_the_name_whichever_copy_is_chosen(ResolveDuplicateLoginResult choice, string team, string name)
    {
        ada.Found("Owls");
        ada.Game.SignInAs("robin");
        var ben = ada.Meet("Ben");
        ben.Found("Wrens");
        // Set while Ben's run is entered, before the sign-in that raises the conflict.
        OrrinHelper.SetDuplicateLoginResolver(new Chooser(choice));
        // Fills the list's memory, so that the end of the test can tell whether the change of
        // player emptied it.
        ben.Do(teams => teams.GetTeamListAsync(null, 100));

        ben.Game.SignInAs("robin");
        ben.Game.Wait(.5);
        ben.Say("Hello");

        Assert.Equal((team, name), (ben.Teams.TeamData.Name, ben.Teams.MyData.Name));
        Assert.Equal([$"{name} joined the team!", "Hello"], ben.Chat);
        // The sender must carry the new identity, not the one with which the chat first connected.
        Assert.Equal((ben.Id, name), (ben.Teams.Chats[^1].SenderId, ben.Teams.Chats[^1].Sender));
        ben.Game.Asked();
        ben.Do(teams => teams.GetTeamListAsync(null, 100));
        // After a change of account the list is asked for anew; without one, the list from under
        // five seconds ago is still used.
        Assert.Equal(team == "Owls", ben.Game.Asked("teams") is ["list"]);
    }

    [Fact]
    public void After_a_clearing_the_chat_registers_and_enters_anew()
    {
        ada.Found("Owls");
        // Both references are taken before the clearing, so the checks below show that the same
        // chat list is emptied and not replaced.
        var (teams, chats) = (ada.Teams, ada.Teams.Chats);

        teams.Clear();
        Assert.Equal((false, false, false, 0), (teams.HasTeam, teams.IsConnected, teams.IsSocketConnected, chats.Count));
        // Without hooks there is nothing to connect with, so the attempt gives false.
        Assert.False(ada.Do(teams => teams.ManuallyConnectSocketAsync()));

        var hooks = new CoveyCustom();
        teams.Initialize(hooks);
        // A second initialisation is ignored while the first holds, so the earlier hooks remain.
        teams.Initialize(new Covey());
        Assert.Same(hooks, teams.GetCovey());
        // Two connections started together: the first does the work and the second gives false
        // without opening another.
        Assert.Equal([true, false], ada.Do(teams => Task.WhenAll(teams.ManuallyConnectSocketAsync(), teams.ManuallyConnectSocketAsync())));
        ada.Refresh();
        ada.Say("Back");
        Assert.Equal(["Ada joined the team!", "Back"], ada.Chat);
    }

    /// <summary>
    /// Answers at once with a fixed choice, so a sign-in conflict is settled without a dialog.
    /// </summary>
    private sealed record Chooser(ResolveDuplicateLoginResult Choice) : IDuplicateLoginResolver
    {
        public int executeOrder => 0;
        public bool IsReadyToResolve => true;

        public Task<ResolveDuplicateLoginResult> Execute(string clientId, string clientKey, string serverId, string serverKey) =>
            Task.FromResult(Choice);

        public Task<bool> ProcessAfterResolve(ResolveDuplicateLoginResult result) => Task.FromResult(true);
    }
}
