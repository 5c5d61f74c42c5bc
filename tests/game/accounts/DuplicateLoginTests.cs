/*
 * Plays two games against one server to test what happens when a second device signs in with a
 * name that already has an account. The constructor signs the first game in as robin, joins the
 * second with an account of its own, and installs a resolver there. Each test sets the resolver's
 * answers, signs in, and compares the recorded calls, the reported outcome and the resulting
 * account. OrrinHelper is static and answers for the game entered last, so the order in which the
 * games are entered matters.
 */
using Lexiglade.Accounts;
using Lexiglade.Analytics;
using Lexiglade.Device;
using Lexiglade.Shell;
using Q7RPlatform.Orrin;
using static Lexiglade.Accounts.ResolveDuplicateLoginResult;

namespace Lexiglade.Tests.Accounts;

/// <summary>The first device holds the name, and the second signs in with it.</summary>
public sealed class DuplicateLoginTests : IDisposable
{
    private readonly Game first = Game.StartReturning(), second;
    /// <summary>
    /// The accounts before any conflict: firstId holds the name robin, secondId is the second
    /// device's own.
    /// </summary>
    private readonly string? firstId, secondId;
    private readonly Resolver resolver = new();
    /// <summary>
    /// Outcomes reported by the event, as the follow-up's success and the choice made.
    /// </summary>
    private readonly List<(bool, ResolveDuplicateLoginResult)> ends = [];

    public DuplicateLoginTests()
    {
        // The name must be taken before the second game signs in, or there would be no duplicate.
        // Each id is read while its own game is the current one.
        first.SignInAs("robin");
        firstId = OrrinHelper.UserId;
        second = first.JoinReturning("second");
        secondId = OrrinHelper.UserId;
        Install();
    }

    public void Dispose() => first.Dispose();

    /// <summary>
    /// Both copies lead to the first account; an Error leaves the second device on its own account
    /// and fails the login. The follow-up's answer changes only the reported flag: SelectClient
    /// with false still signs in, and reports (false, SelectClient).
    /// </summary>
    [Theory]
    [InlineData(SelectServer, true, true)]
    [InlineData(SelectServer, false, true)]
    [InlineData(SelectClient, true, true)]
    [InlineData(SelectClient, false, true)]
    [InlineData(Error, false, false)]
    public void The_choice_is_carried_out_and_outlasts_a_kill(ResolveDuplicateLoginResult choice, bool followsUp, bool signedIn)
    {
        (resolver.Choose, resolver.FollowsUp) = (() => Task.FromResult(choice), followsUp);

        var result = second.SignInAs("robin");

        string? id = signedIn ? firstId : secondId;
        Assert.Equal(signedIn ? LoginResult.SuccessWithResolveDuplicateLogin : LoginResult.Q7RLoginFail, result);
        // The id in the "after" entry is already the final one, so the choice has to be applied
        // before the follow-up is called. The follow-up also runs after an Error.
        Assert.Equal([$"choose {secondId} {firstId} DuplicateLogin", $"after {choice} {id}"], resolver.Calls);
        Assert.Equal([(followsUp, choice)], ends);
        Assert.True(OrrinHelper.IsReady);
        Assert.Equal(id, AnalyticsHelper.GetUserProperty("OrrinId", ANALYTICS_TYPE.JAVELIN));

        // After a kill the account must come from what was stored, so this shows that the outcome
        // was saved.
        second.Kill();
        second.UntilLoggedIn();
        Assert.Equal((id, signedIn), (OrrinHelper.UserId, OrrinHelper.IsSocialLoggedIn));
    }

    [Fact]
    public void The_name_stays_with_its_account_whichever_copy_is_chosen()
    {
        Assert.Equal(LoginResult.SuccessWithResolveDuplicateLogin, second.SignInAs("robin"));
        // The resolver's default choice is SelectClient, and even that must not ask the server to
        // link the name to another account.
        Assert.DoesNotContain("LinkSocialId", second.Asked("social"));
    }

    [Theory]
    [InlineData(15, true)]
    [InlineData(16, false)]
    public void The_resolver_is_asked_fifteen_times_whether_it_is_ready(int readyAt, bool resolves)
    {
        // True at one ask only, the one that brings the counter to 0. From 15 that is the
        // fifteenth ask; from 16 the counter stands at 1 after fifteen, and the login ends with
        // Error.
        resolver.Ready = () => --readyAt == 0;

        second.SignInAs("robin");

        Assert.Equal([resolves ? (true, SelectClient) : (false, Error)], ends);
        Assert.True(OrrinHelper.IsReady);
    }

    [Fact]
    public void A_resolver_that_fails_leaves_nobody_waiting_and_only_a_lower_order_replaces_one()
    {
        resolver.Choose = () => throw new InvalidOperationException("broken resolver");
        // This one has the same order, 0, so it must not take over. If it did, its default choice
        // would let the login succeed and the broken resolver would not be heard of.
        OrrinHelper.SetDuplicateLoginResolver(new Resolver());

        Assert.Equal(LoginResult.Q7RLoginFail, second.SignInAs("robin"));
        Assert.True(second.Await(OrrinHelper.WaitReady()));
        Assert.Contains("broken resolver", Assert.Single(second.TakeErrors()));
    }

    [Theory]
    [InlineData(Error, LoginState.SessionExpired)]
    [InlineData(SelectServer, LoginState.Connected)]
    public void An_expiry_during_the_choice_ends_only_with_a_new_key(ResolveDuplicateLoginResult choice, LoginState state)
    {
        resolver.Choose = () =>
        {
            // Expires the session while the login is still waiting for the choice. SelectServer
            // ends Connected again, whereas Error leaves the expiry standing.
            OrrinHelper.SetSessionExpire();
            return Task.FromResult(choice);
        };

        second.SignInAs("robin");

        Assert.Equal(state, OrrinHelper.CurrentState);
    }

    [Theory]
    [InlineData(SelectServer, "SuccessWithResolveDuplicateLogin FACEBOOK")]
    [InlineData(Error, "Success NONE")]
    public void The_device_that_lost_the_name_chooses_on_its_first_page_and_gets_its_gifts_afterwards(
        ResolveDuplicateLoginResult choice, string end)
    {
        // Only an older game moves a name to its own account.
        resolver.Choose = () => Task.FromResult(Error);
        // SignIn.Current is read while the first game is current, because the link below needs the
        // id behind its name.
        first.Enter();
        string? name = SignIn.Current!.Id;
        second.SignInAs("robin");
        // Sent with the second game's session key, which the Error above left on its own account,
        // so the name moves there.
        second.Await(Backend.LinkSocialId(OrrinHelper.SessionKey, new("FACEBOOK", name, firstId)));
        // An unfinished task holds the choice open, so the test can check that no gift alert
        // appears before it is made.
        var chosen = new TaskCompletionSource<ResolveDuplicateLoginResult>();
        (resolver.Ready, resolver.Choose, resolver.FollowsUp) = (() => Director.InitEnd, () => chosen.Task, choice != Error);
        // Drops the entry from the second game's sign-in, so that the first game's call stands
        // alone below.
        resolver.Calls.Clear();
        string? told = null;
        // The restart begins a new run, which needs the resolver and the handlers installed anew.
        first.Host.Watching += () =>
        {
            Install();
            OrrinHelper.OnCompleteInit += (result, type) => told = $"{result} {type}";
        };

        // The amounts tell the accounts apart: 5 coins belong to the first, 7 to the second. Error
        // must end with 5, SelectServer with 7.
        first.Play($"server gift {firstId} coin 5", $"server gift {secondId} coin 7", "restart", "wait 4", "alert", "expect no alert");
        // The roles are reversed here: the first device is the client, and the server names the
        // second account.
        Assert.Equal([$"choose {firstId} {secondId} DuplicateLogin"], resolver.Calls);

        chosen.SetResult(choice);
        first.Play("wait 1", "alert", choice == Error ? "expect Coin : 5" : "expect Coin : 7");
        Assert.Equal(end, told);
    }

    private void Install()
    {
        OrrinHelper.SetDuplicateLoginResolver(resolver);
        OrrinHelper.OnCompleteResolveDuplicateLogin += (outcome, decision) => ends.Add((outcome, decision));
    }

    private sealed class Resolver : IDuplicateLoginResolver
    {
        public List<string> Calls { get; } = [];
        public Func<bool> Ready { get; set; } = () => true;
        public Func<Task<ResolveDuplicateLoginResult>> Choose { get; set; } = () => Task.FromResult(SelectClient);
        public bool FollowsUp { get; set; } = true;

        /// <summary>
        /// Equal to that of any other Resolver, so a second one does not replace the first.
        /// </summary>
        public int executeOrder => 0;
        public bool IsReadyToResolve => Ready();

        public Task<ResolveDuplicateLoginResult> Execute(string clientUserId, string clientKey, string serverUserId, string serverKey)
        {
            // Notes the login state at the moment of the call, but leaves out the keys.
            Calls.Add($"choose {clientUserId} {serverUserId} {OrrinHelper.CurrentState}");
            return Choose();
        }

        public Task<bool> ProcessAfterResolve(ResolveDuplicateLoginResult result)
        {
            Calls.Add($"after {result} {OrrinHelper.UserId}");
            return Task.FromResult(FollowsUp);
        }
    }
}
