/*
 * Checks the small helpers: versions, index lists, time spans, neighbours in lists and enums,
 * repeating, shuffling, picture trimming, a bounded history and scene singletons. Most of them are
 * plain calls with a compared result. Those that log, need the run's random seed or create scene
 * objects start a bare platform first.
 */
using Q7RModule.Utility;
using Q7RPlatform.Core;
using SkiaSharp;

namespace Lexiglade.Tests.PlatformCore;

public class UtilityTests
{
    /// <summary>
    /// With a value of -1 the members do not count up from zero, so stepping to a neighbour cannot
    /// treat the value as an index.
    /// </summary>
    private enum Kind { None = -1, A, B }

    [Theory]
    [InlineData("release 1.2.3-beta", null, "01.02.03.9", null, 0)]
    [InlineData("1.10.0", null, "1.9.9", null, 1)]
    [InlineData("1.2.3", 45, "1.2.4", 44, 1)] // the codes decide
    [InlineData("1.2.3", 45, "1.2.4", 45, -1)]
    [InlineData("1.2.3", 7, null, 9, -1)]
    [InlineData("1.2.3", null, "1.2.3", 5, 0)]
    public void Versions_compare_by_what_both_have(string? text, int? code, string? otherText, int? otherCode, int order)
    {
        Q7RVersion version = new(text, code), other = new(otherText, otherCode);
        Assert.Equal((order, -order), (version.CompareTo(other), other.CompareTo(version)));
        // Equality is stricter than order 0: in the last row the texts agree, but null and 5
        // differ as codes.
        Assert.Equal(order == 0 && code == otherCode, version.Equals(other));
    }

    [Fact]
    public void Versions_that_make_no_sense_fail()
    {
        Assert.Equal("Version string is not semVer format! 1.2", Assert.Throws<InvalidCastException>(() => new Q7RVersion("1.2")).Message);
        Assert.Equal("Both cannot be null!", Assert.Throws<ArgumentNullException>(() => new Q7RVersion(null)).Message);
        // One side has only a text and the other only a code, so there is nothing to compare.
        Assert.Throws<InvalidOperationException>(() => new Q7RVersion("2.0.0") == new Q7RVersion(10));
        Assert.True(new Q7RVersion(10) == default);
    }

    /// <summary>
    /// An open range runs to the limit: 8- gives 8 and 9, a lone dash gives 1 to 9. Empty pieces
    /// are passed over silently, and a single number is not held to the limits, as -3 shows. The
    /// four bad pieces of the last row write eight log lines.
    /// </summary>
    [Theory]
    [InlineData("2,5-7,,{0}", "2 5 6 7 {0}", 0)] // -3, as the device writes it
    [InlineData("8-,-", "8 9 1 2 3 4 5 6 7 8 9", 0)]
    [InlineData("x-2,1-y,3-1,1-2-3,4", "4", 8)]
    public void An_index_list_passes_over_its_bad_pieces(string query, string indices, int complaints)
    {
        using var game = BarePlatform.Start();
        // The minus sign depends on the culture, so -3 is formatted at run time, which an
        // attribute's constant could not do.
        Assert.Equal(indices.Replace("{0}", $"{-3}"), query.Replace("{0}", $"{-3}").QueryToIndices(min: 1, max: 9).Join(' '));
        Assert.Equal(complaints, game.TakeLog().Count);
    }

    [Theory]
    [InlineData(3545, "00:59:05")]
    [InlineData(86_400, "24:00:00")]
    [InlineData(86_401, "1 days")]
    public void A_span_turns_into_days_beyond_the_first(int seconds, string text) =>
        Assert.Equal(text, TimeSpan.FromSeconds(seconds).ToPrettyString());

    [Fact]
    public void Neighbours_go_round_or_stop_at_the_ends()
    {
        List<string> list = ["a", "b", "c"];
        Assert.Equal(("c", "a", "b", null), (list.PrevOrLast("a"), list.NextOrFirst("c"), list.NextOf("a"), list.NextOrDefault("c")));
        Assert.Throws<ArgumentException>(() => list.PrevOf("a"));
        Assert.Throws<ArgumentException>(() => list.NextOrFirst("x"));
        Assert.Equal((Kind.None, Kind.A, Kind.None), (Kind.B.NextOrFirst(), Kind.None.NextOrFirst(), Kind.A.PrevOrLast()));
    }

    [Fact]
    public void Repeating_ends_with_its_validator_or_an_empty_target()
    {
        int left = 3;
        // The validator is asked before each item: it agrees at 3, 2 and 1 and refuses at 0, so
        // three items come out.
        Assert.Equal("aba", "ab".RepeatWhile(() => left-- > 0).Join(""));
        Assert.Empty("".RepeatInfinitely());
    }

    [Fact]
    public void Shuffling_follows_the_seed_of_the_run()
    {
        int[] numbers = [.. Enumerable.Range(0, 20)];
        Assert.Equal(Shuffled(), Shuffled());
        Assert.NotEqual(numbers, Shuffled());

        int[] Shuffled()
        {
            using var game = BarePlatform.Start();
            // Copied into an array before the game is disposed, so nothing is left to be shuffled
            // after the run has ended.
            return [.. numbers.Shuffle()];
        }
    }

    [Fact]
    public void A_trimmed_picture_keeps_just_what_can_be_seen()
    {
        using var picture = new SKBitmap(5, 4);
        picture.Erase(SKColors.Transparent);
        picture.SetPixel(1, 1, SKColors.Red);
        picture.SetPixel(2, 2, SKColors.Blue);

        picture.Trim();
        // The smallest box around both pixels is 2 by 2, read row by row. The two transparent
        // pixels inside it stay.
        Assert.Equal([SKColors.Red, default, default, SKColors.Blue], picture.Pixels);
    }

    [Fact]
    public void A_history_drops_one_oldest_entry_for_each_new_one()
    {
        var history = new CircularQuene<int>(3) { 1, 2, 3, 4 };
        // Lowering the limit removes nothing by itself. The history holds 2, 3, 4, and adding 5
        // drops only the 2. Pop then takes the newest, 5, and leaves 3 and 4.
        history.MaxCount = 1;
        history.Add(5);

        Assert.Equal(5, history.Pop());
        Assert.Equal([3, 4], history);
    }

    [Fact]
    public void A_scene_singleton_is_made_once_and_a_second_copy_removes_itself()
    {
        using var game = BarePlatform.Start();
        var first = Only.Instance;
        var second = SceneObject.Create("Copy").Add<Only>();

        Assert.Same(first, Only.Instance);
        // The copy is destroyed without its Init being called, and Instance keeps pointing to the
        // first.
        Assert.Equal((1, 0, true), (first.Inits, second.Inits, second.IsDestroyed));
        Assert.Equal([LogKind.Warning, LogKind.Error], game.TakeLog().Select(line => line.Kind));
    }

    private sealed class Only : SingletonSceneComponent<Only>
    {
        public int Inits { get; private set; }

        public override void Init() => Inits++;
    }
}
