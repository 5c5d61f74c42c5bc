/*
 * Takes, returns, warms up and clears pooled objects on a bare page. The constructor defines a
 * "Coin" template that counts its builds, so a test can tell a reused object from a new one.
 * AbandonImmediate frees an object at once, while Abandon hides it now and frees it in the next
 * frame, so tests step the game where that matters. Observer writes down what the pool's relay
 * tells, in order.
 */
using Lexiglade.Tests.Look;
using Q7RModule.CXPool;
using Q7RModule.Swiftpost;

namespace Lexiglade.Tests.UiToolkit;

/// <summary>The SDK's pool of reusable objects, and the relay that tells of it.</summary>
public sealed class PoolTests : IDisposable
{
    private readonly BarePage bare = new();
    /// <summary>
    /// Starts at 0 for each test, because xUnit makes a new instance of the class for each.
    /// </summary>
    private int built;

    public PoolTests() => Resources.Define("Coin", new Template("Coin", root =>
    {
        built++;
        root.At(5, 7).Add<CXRecycler>();
    }));

    private interface IOtherEvent : ISubjectEvent;

    private Game Game => bare.Game;

    public void Dispose() => bare.Dispose();

    [Fact]
    public void An_object_is_free_again_at_once_or_before_the_clicks_of_the_next_frame()
    {
        var first = Pool.GetItem("coin", bare.Page)!;
        Pool.AbandonImmediate(first);
        // Names are matched without regard to case, so "COIN" finds the object returned as "coin".
        Assert.Same(first, Pool.GetItem("COIN", bare.Page));
        Assert.Equal((true, true, Vector2.One), (first.IsShown, Pool.IsOccupied(first), Vector2.Round(first.Scale * 100) / 100));

        // The object is hidden but still lies under the page and counts as in use, so the next
        // request has to build a second one.
        Pool.Abandon(first);
        Assert.Equal((false, bare.Page), (first.Active, first.Parent));
        var second = Pool.GetItem("Coin")!;
        Assert.Equal([first, second], Pool.GetUsingItems());

        SceneObject? next = null;
        // Posted work runs in the next frame after the pending return, so it gets the first object
        // and no third is built.
        Run.Post(() => next = Pool.GetItem("Coin"));
        Game.Step();
        Assert.Equal((first, PoolManager.Instance.Owner, 2), (next, first.Parent, built));
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void A_second_return_gives_no_object_two_owners(bool firstAtOnce, bool secondAtOnce)
    {
        var heard = new Observer();
        var item = Pool.GetItem("Coin")!;
        Pool.Subscribe(heard);
        foreach (bool atOnce in new[] { firstAtOnce, secondAtOnce })
            (atOnce ? (Action<SceneObject>)Pool.AbandonImmediate : Pool.Abandon)(item);
        Assert.Equal(["back Coin"], heard);

        var taken = Pool.GetItem("Coin", bare.Page)!;
        // A second return left pending would run in this frame and could take the object from its
        // new owner.
        Game.Step();
        Assert.Equal((true, bare.Page), (Pool.IsOccupied(taken), taken.Parent));
    }

    [Fact]
    public void What_cannot_be_pooled_is_reported_and_gets_no_pool()
    {
        var plain = new Template("Plain", _ => { });
        Resources.Define("Plain", plain);
        // Each ?? goes on only after a null, so all three requests run and report.
        Assert.Null(Pool.GetItem("Ghost") ?? Pool.GetItem("Plain") ?? Game.Await(Pool.GetItemAsync("Ghost")));
        Pool.Abandon(bare.Page);
        Assert.Equal(
            [
                "Ghost is not located", "Can't find item - Ghost", "Plain has not 'CXRecycler'", "Can't find item - Plain",
                "Ghost is not located", "Can't find item - Ghost", "Page is not 'CXRecycler' item",
            ],
            Game.TakeErrors().Select(line => line.Split('\n')[0].Split("[ASSERT]_")[1].Replace('_', ' ')));
        Assert.Empty(PoolManager.Instance.PoolInfos);

        // Registered by hand, the template without a recycler is accepted. The second name differs
        // only in case and is refused.
        Assert.Equal((true, false), (Pool.RegisterPool("Any", plain), Pool.RegisterPool("ANY", plain)));
        Assert.Equal("any", Pool.GetItem<Recycler>("any")!.itemName);
    }

    [Theory]
    [InlineData(5, 0, false, 0)]
    [InlineData(1, 2, false, 5)]
    [InlineData(5, 0, true, 5)]
    public void Warming_up_makes_what_is_missing(int occupied, int prepared, bool spread, int free)
    {
        Pool.WarmUpItem("Coin", occupied + prepared);
        for (int i = 0; i < occupied; i++)
            Pool.GetItem("Coin");

        // The plain call counts objects in use: with five out it makes none, and with one out and
        // two free it makes three, for five free and six built. The asynchronous call does not
        // count those in use and makes five more, ten in all.
        if (spread)
            Assert.True(Pool.WarmUpItemAsync("Coin", 5).IsCompletedSuccessfully);
        else
            Pool.WarmUpItem("Coin", 5);
        Assert.Equal((free, occupied + free), (Pool.GetPreparedItemCount("Coin"), built));
    }

    [Fact]
    public void Warming_up_pauses_when_a_frame_is_used_up()
    {
        // Each build moves the clock on by 10 ms, so the call pauses after two and leaves the
        // other three to later frames.
        Pool.RegisterPool("Slow", new Template("Slow", _ => bare.Host.Time.Advance(.01)));
        var warming = Pool.WarmUpItemAsync("Slow", 5);
        Assert.Equal(2, Pool.GetPreparedItemCount("Slow"));
        Game.Until(() => warming.IsCompleted);
        Assert.Equal(5, Pool.GetPreparedItemCount("Slow"));
    }

    [Fact]
    public void Two_requests_for_one_template_share_its_pool()
    {
        var (first, second) = (Pool.GetItemAsync<Recycler>("Coin"), Pool.GetItemAsync<Recycler>("Coin"));
        Assert.NotSame(Game.Await(first), Game.Await(second));
        Assert.Equal((2, 2), (Pool.GetUsingItems<CXRecycler>("coin").Count, built));
    }

    [Fact]
    public void A_clear_spares_what_is_in_use_and_what_the_settings_keep()
    {
        // In place before the first call of the pool. The settings list Coin, with three to keep
        // warm, and name the folder in which Gem is found once it is asked for.
        bare.Host.ResourceOverrides["CXPoolSetting.json"] =
            """{ "prefabs": ["Coin", null], "prefabPath": "Items", "warmUpInfos": [{ "itemName": "Coin", "count": 3 }] }"""u8.ToArray();
        Resources.Define("Items/Gem", new Template("Gem", root => root.Add<Recycler>()));
        Assert.Equal((true, false), (Pool.Contains("coin"), Pool.Contains("Gem")));
        Pool.WarmUpItem("Coin", 5);
        var (used, lost) = (Pool.GetItem("Gem")!, Pool.GetItem("Gem")!);
        // An object destroyed while in use must drop out of the list of used ones.
        lost.Destroy();

        // The flag stops a plain clear, but force goes past it. With withoutWarmUpInfo the three
        // Coins of the settings are spared.
        Pool.clearFlag = Pool.ClearFlag.DontClear;
        Pool.Clear();
        Assert.Equal(5, Pool.GetPreparedItemCount("Coin"));
        Pool.Clear(force: true, withoutWarmUpInfo: true);
        Assert.Equal(3, Pool.GetPreparedItemCount("Coin"));
        Pool.ClearPool(force: true);
        Assert.Equal((0, true), (Pool.GetPreparedItemCount("Coin"), Pool.Contains("Coin")));
        // ClearPool emptied the Coin pool but kept it; this call drops the pool as well, and
        // leaves only the one with an object in use.
        Pool.Clear(force: true);
        Assert.Equal(["gem"], PoolManager.Instance.PoolInfos.Keys);
        Assert.Equal([used], Pool.GetUsingItems("Gem"));
        Assert.Empty(PoolManager.Instance.Owner.Children);
    }

    [Fact]
    public void An_observer_hears_each_event_once_under_each_of_its_interfaces()
    {
        var (heard, relay) = (new Observer(), PoolManager.Instance.SubjectManager);
        Pool.Subscribe(heard);
        Pool.Subscribe(heard);
        Pool.WarmUpItem("Coin", 1);
        Pool.GetItem("Coin");
        Pool.Abandon(Pool.GetItem("Coin")!);
        Pool.Clear();
        // The first Coin was warmed up, so it is only "out"; the second must be built, hence
        // "GetItem" before its "out". The return is told at once, though no frame has passed.
        Assert.Equal(["WarmUp Coin", "out Coin", "GetItem Coin", "out Coin", "back Coin", "clearing", "cleared"], heard);
        // Subscribed twice, the observer is listed once under its own interface, and not under the
        // base that its interfaces share.
        Assert.Equal((1, 0), (relay.GetSubject<IOtherEvent>().Count(), relay.GetSubject<ISubjectEvent>().Count()));

        Pool.Unsubscribe(heard);
        Assert.Equal((0, 0), (relay.GetSubject<IOtherEvent>().Count(), relay.GetSubject<IPoolEvent>().Count()));
    }

    private sealed class Observer : List<string>, IPoolEvent, IOtherEvent
    {
        public void OnInstantiate(string itemName, InstantiateReason reason) => Add($"{reason} {itemName}");
        public void OnGetItem(string itemName) => Add($"out {itemName}");
        public void OnAbandon(string itemName) => Add($"back {itemName}");
        public void OnClearPool() => Add("cleared");
        public void OnBeforeClearPool() => Add("clearing");
    }
}
