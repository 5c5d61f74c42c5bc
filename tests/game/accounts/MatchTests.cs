/*
 * Plays matches between two games in one process, ann and bob, and checks what each side hears and
 * what the wire format lets through. The constructor puts both into one lobby and gives each its
 * own match object and handlers, which write into the shared list heard. The static Match calls
 * act on the game that was entered last, so Enter has to come before them. By does this for a
 * test: it clears the list, enters the game, acts, lets time pass and returns what was heard;
 * Open, Meet and GetReady are built on it.
 */
using Lexiglade.Device;
using Lexiglade.Matches;
using Lexiglade.Tests.PlatformCore;
using static Lexiglade.Matches.MatchImplBase;

namespace Lexiglade.Tests.Accounts;

public sealed class MatchTests : IDisposable
{
    private readonly Game ann = BarePlatform.Start();
    private readonly Game bob;
    private readonly List<string> heard = [];

    public MatchTests()
    {
        bob = ann.Join("bob");
        // Each game has a service mode of its own, so they must be given the same lobby to be able
        // to find each other.
        bob.Outside.Mode<GameServiceMode>().Lobby = ann.Outside.Mode<GameServiceMode>().Lobby;
        foreach (var game in new[] { ann, bob })
        {
            // Must come first: the declaration, the match object and the handlers below are set up
            // for the entered game.
            game.Enter();
            MatchWire.Declare<Move>();
            Match.SetActive(new MatchGPGS101());
            Match.OnRecv += message => Hear(game, $"got {message}");
            Match.OnFin += message => Hear(game, $"fin {message}");
            Match.OnClose += opponent => Hear(game, $"closed {opponent}");
        }
    }

    public void Dispose() => ann.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Two_players_meet_play_finish_and_agree_on_a_rematch(bool bobWantsMore)
    {
        Meet();
        // The sender does not hear its own messages, and both arrive in the order in which they
        // were sent.
        Assert.Equal(["ann got 1", "ann got two"], By(bob, () => Array.ForEach<object>([1, "two"], Match.Send)));
        Assert.Equal(["ann fin won", "bob fin won"], By(bob, () =>
        {
            // The second Fin has no effect, so each side hears the first text once. The state is
            // read before any time has passed and is still PLAY.
            Match.Fin("won");
            Match.Fin("twice");
            Assert.Equal(STATE.PLAY, MatchImplBase.State);
        }));
        // A single answer settles nothing, so nobody is told yet. Ann then says yes, and both hear
        // the two answers combined, which is bob's: yes and no gives False on either side.
        Assert.Empty(By(bob, () => Match.ReMatch(bobWantsMore, again => Hear(bob, $"again {again}"))));
        Assert.Equal(
            [$"ann again {bobWantsMore}", $"bob again {bobWantsMore}"],
            By(ann, () => Match.ReMatch(true, again => Hear(ann, $"again {again}"))));
        GetReady(bob, ann);
        // The flag says whether the opponent ended the match: False for bob, who closed it
        // himself, and True for ann.
        Assert.Equal(["bob closed False", "ann closed True"], By(bob, () => Match.Close()));
    }

    [Fact]
    public void Nobody_meets_across_variants_and_a_closed_match_answers_its_opening()
    {
        Open(ann, variant: 1);
        Open(bob, variant: 2);
        Assert.Equal(["bob open False", "bob closed False"], By(bob, () => Match.Close()));
        // Only By clears the list, and the waits below do not go through it.
        heard.Clear();
        // Ann's opening is still silent after 2.5 seconds and is given up with False during the
        // next half second.
        ann.Wait(2.5);
        Assert.Empty(heard);
        ann.Wait(.5);
        Assert.Equal(["ann open False"], heard);
    }

    [Fact]
    public void Who_loses_the_opponent_can_look_for_the_next_at_once()
    {
        Meet();
        // Enters ann, as the handler and the new opening are to be hers. She opens the next match
        // from within the close event, so the old one must be far enough gone by then.
        ann.Enter();
        Match.OnClose += _ => Match.Open(0, open => Hear(ann, $"open {open}"));
        Assert.Equal(["ann closed True"], By(bob, () => bob.Kill()));
        // Set again for bob, still the entered game, because the kill ended the one that had his
        // match object.
        Match.SetActive(new MatchGPGS101());
        Assert.Equal(["ann open True", "bob open True"], Open(bob).Order());
    }

    [Fact]
    public void Strange_and_untimely_messages_are_dropped()
    {
        Meet();
        bob.Enter();
        // Declared for bob only, so that he can write the type while ann does not know it.
        MatchWire.Declare<Stranger>();
        byte[] sound = MatchWire.Write(PACKET.PLAY, new Move { word = "OAK" });
        // The first four are broken bytes: nothing, a single byte, a packet short of its last
        // three bytes and one with another first byte. Two carry the undeclared type, alone and as
        // a member. The rest can be read but have the wrong content, the wrong time or, for FIN,
        // the wrong sender.
        byte[][] messages =
        [
            [], [2], sound[..^3], [9, .. sound[1..]],
            MatchWire.Write(PACKET.PLAY, new Stranger()),
            MatchWire.Write(PACKET.PLAY, new Move { extra = new Stranger() }),
            MatchWire.Write(PACKET.READY, new Move()),
            MatchWire.Write(PACKET.READY, new MatchImplBase.ReadyPacket { userData = "impostor" }),
            MatchWire.Write(PACKET.FIN, "only the master may"),
            MatchWire.Write(PACKET.REMATCH, "yes"),
            MatchWire.Write(PACKET.REMATCH, 1),
        ];
        foreach (byte[] message in messages)
        {
            // Empties the log first, so that the line demanded below must come from this message
            // and not from an earlier one.
            ann.TakeLog();
            // Sent through Rooms and not through Match, which would not let such bytes out.
            Assert.Empty(By(bob, () => Rooms.SendMessageToAll(message)));
            Assert.DoesNotContain(ann.Host.LogLines, line => line.Kind == LogKind.Exception);
            Assert.Contains(ann.TakeLog(), line => line.Kind != LogKind.Plain);
        }

        ann.Enter();
        // Nothing may have stuck: the opponent is not "impostor", and the early rematch answer 1
        // was not kept for later.
        Assert.Equal((STATE.PLAY, "bob", 0), (MatchImplBase.State, Match.Opponent!.userData, Match.Opponent.rematchAnswer));
    }

    [Fact]
    public void Every_kind_of_value_arrives_as_it_was_sent()
    {
        object?[] values = [true, -7, 1L << 40, .5f, .25, "숲", new byte[] { 1, 2 }, new[] { 3, 4 }, new Move { word = "ELM" }];
        foreach (object value in values.OfType<object>())
        {
            Assert.Equal(value, MatchWire.Read(MatchWire.Write(PACKET.PLAY, value)));
            // Compares the member and not the whole Move, since record equality takes arrays by
            // reference, while Assert.Equal compares them element by element.
            Assert.Equal(value, ((Move)MatchWire.Read(MatchWire.Write(PACKET.PLAY, new Move { extra = value }))!).extra);
        }

        Assert.Throws<ArgumentException>(() => MatchWire.Write(PACKET.PLAY, new Stranger()));
    }

    [Theory]
    [InlineData("08 08 07000000", true)] // an int
    [InlineData("08 0D 0700000000000000", false)] // a date
    [InlineData("08 05 0137", false)] // a decimal
    [InlineData("08 03 41", false)] // a character
    [InlineData("09 01000000", false)] // the message itself, without end
    [InlineData("0F 02000000 FFFFFF7E 08", false)] // two thousand million ints, of which none follows
    [InlineData("10 02000000 FFFFFF7E 0E FFFFFF7E", false)] // as many nulls
    public void A_hand_made_member_arrives_only_if_it_could_have_been_sent(string member, bool arrives)
    {
        // The null in extra, the last member of Move, takes one byte, and the hand-made bytes go
        // in its place. The message is built before the measurement so that it does not count.
        byte[] message = WithLastMember(new Move(), Convert.FromHexString(member.Replace(" ", "")), replacedLength: 1);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Equal(arrives, MatchWire.Read(message) != null);
        // A count of FFFFFF7E is 2,130,706,431, as ints more than 8 GB. The limit of 5 MB shows
        // that no room is made on the word of the message alone.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 5_000_000);
    }

    [Fact]
    public void A_number_that_is_missing_does_not_arrive_as_zero()
    {
        MatchWire.Declare<Result>();
        // The control case: the six bytes end in 7 as a little-endian int, and the message is
        // read. So the refusal below is due to the missing number and not to a wrong cut.
        Assert.Equal(new Result { points = 7 }, MatchWire.Read(WithLastMember(new Result(), [8, 8, 7, 0, 0, 0], replacedLength: 6)));
        Assert.Null(MatchWire.Read(WithLastMember(new Result(), [10], replacedLength: 6)));
    }

    [Fact]
    public void The_echo_answers_all_but_the_finish_a_second_later_and_not_after_the_end()
    {
        ann.Enter();
        Match.SetActive(new MatchEditor101());
        Assert.Empty(Open(ann));
        ann.Wait(1);
        Match.Ready("ann", "go", (other, message) => Hear(ann, $"ready {other.userData} {message}"));
        ann.Wait(1.1);
        Match.Send(1);
        ann.Wait(1.1);
        Match.Fin("won");
        ann.Wait(1.1);
        Match.Send(2);
        Match.Close();
        ann.Wait(1.1);
        // Only Open clears the list, so it holds the whole course of the match. "got 2" is absent
        // because the match was closed before its echo was due.
        Assert.Equal(["ann open True", "ann ready ann go", "ann got 1", "ann fin won", "ann closed False"], heard);
    }

    /// <summary>
    /// Swaps the end of the payload but keeps the final byte of the message. For a replaced length
    /// of 1 the last two bytes are cut, the member is added and the old last byte follows.
    /// </summary>
    private static byte[] WithLastMember(object payload, byte[] member, int replacedLength)
    {
        byte[] sound = MatchWire.Write(PACKET.PLAY, payload);
        return [.. sound[..^(replacedLength + 1)], .. member, sound[^1]];
    }

    private string NameOf(Game game) => game == ann ? "ann" : "bob";
    private void Hear(Game game, string what) => heard.Add($"{NameOf(game)} {what}");
    private List<string> Open(Game game, int variant = 0) => By(game, () => Match.Open(variant, open => Hear(game, $"open {open}")));

    /// <summary>
    /// Returns a copy, because the next call clears the shared list. What is heard during the steps
    /// counts for both games, whichever one acted.
    /// </summary>
    private List<string> By(Game game, Action act)
    {
        heard.Clear();
        game.Enter();
        act();
        game.Step(4);
        return [.. heard];
    }

    /// <summary>
    /// Leaves both in play, with bob entered last. He joined second and is not the master, on which
    /// the refused FIN packet in the test of strange messages rests.
    /// </summary>
    private void Meet()
    {
        Open(ann);
        Assert.Equal(["ann open True", "bob open True"], Open(bob).Order());
        Assert.False(Match.IsMaster);
        GetReady(ann, bob);
    }

    /// <summary>
    /// The first to be ready hears nothing; once the second is too, each gets the name and the
    /// message of the other. The order of the two is left open by sorting.
    /// </summary>
    private void GetReady(Game first, Game second)
    {
        Assert.Empty(Ready(first));
        Assert.Equal(["ann ready bob go", "bob ready ann go"], Ready(second).Order());

        List<string> Ready(Game game) =>
            By(game, () => Match.Ready(NameOf(game), "go", (other, message) => Hear(game, $"ready {other.userData} {message}")));
    }

    /// <summary>
    /// A record, so that a value read from the wire equals the one written by its content.
    /// </summary>
    private sealed record Move
    {
        public string? word;
        public object? extra;
    }

    private sealed record Result
    {
        public int points;
    }

    private sealed class Stranger;
}
