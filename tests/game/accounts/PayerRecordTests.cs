/*
 * Checks the record of a player's purchases: what the help desk is told, how records are joined at
 * a sign-in, and what happens after a failed sync. Told runs a cause and returns the payer flag
 * that the help desk was given meanwhile, for the first game or for a second player.
 */
using Lexiglade.Accounts;
using Q7RPlatform.Kavo;

namespace Lexiglade.Tests.Accounts;

public sealed class PayerRecordTests : IDisposable
{
    private readonly Game game = Game.StartReturning();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_help_desk_hears_of_a_payer_at_once_and_after_a_restart_from_the_server()
    {
        Assert.Equal("false", Told(KavoHelper.SetPuToHelpMetaData));
        Assert.Equal("true", Told(() => KavoHelper.UpdatePurchase("bigbundle", "5.99")));
        game.Restart();
        Assert.Equal("true", Told(() => game.UntilFirstPage()));
    }

    [Fact]
    public void A_sign_in_joins_the_records_of_all_who_had_the_name()
    {
        KavoHelper.UpdatePurchase("bigbundle", "5.99");
        game.SignInAs("robin");
        game.Wait(2);
        Assert.True(game.Await(OrrinHelper.DisconnectSocialLogin()));

        var other = game.JoinReturning("other");
        other.SignInAs("robin");
        other.Wait(2);
        Assert.Equal("true", Told(KavoHelper.SetPuToHelpMetaData, other));
        Told(() => KavoHelper.UpdatePurchase("200coins", "0.99"), other);

        // The bundle came from the first account and the coins from this one, so the count of 2
        // and the sum prove the join. The sum is added up as floats here too, to avoid a
        // difference in rounding.
        var merged = other.Await(KavoHelper.GetData())!;
        Assert.Equal((OrrinHelper.UserId, "lexiglade", true), (merged.userId, merged.repoId, merged.isRich));
        Assert.Equal((2, 5.99f + .99f, "200coins"), (merged.purchaseCount, merged.purchaseSum, merged.lastPurchaseItem));
        Assert.Null(KavoHelper.MergeRawData([merged with { userId = "another" }]));
    }

    [Fact]
    public void After_a_sync_that_failed_a_report_is_given_up()
    {
        game.SignInAs("robin");
        game.Play("wait 2", "net fail 500 /save", "restart", "wait 5");
        // Drops the requests made so far, so that the check at the end sees only those made after
        // the purchase.
        game.Net.TakeRequests();

        Assert.Equal("true", Told(() => KavoHelper.UpdatePurchase("bigbundle", "5.99")));
        Assert.False(game.Await(KavoHelper.WaitUntilReady(), 16));
        Assert.DoesNotContain(game.Net.TakeRequests(), request => request.Contains("/payers"));
    }

    /// <summary>
    /// Listens before it runs the cause and for a second after it. Other keys are ignored, the last
    /// value wins, and null means that nothing was told.
    /// </summary>
    private string? Told(Action cause, Game? player = null)
    {
        string? told = null;
        Help.OnSetCustomMetaData += (key, value) => told = key == "kavo_pu" ? value : told;
        cause();
        (player ?? game).Wait(1);
        return told;
    }
}
