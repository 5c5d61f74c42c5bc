/*
 * Checks that objects survive being written to preferences and read back, with private fields,
 * shared references, cycles and comparers intact. Save and Load go through the store, while Encode
 * and Decode work on the Base64 text alone, which some tests damage on purpose. A type that the
 * expected type does not reveal must be named with Declare in each run before it is written or
 * read. The small classes at the end supply the difficult shapes.
 */
using System.Runtime.Serialization;
using System.Text;
using Corvella;
using Lexiglade.PlatformCore;

namespace Lexiglade.Tests.PlatformCore;

public sealed class PlayerPrefsSerializerTests : IDisposable
{
    private readonly Game game = BarePlatform.Start();

    public void Dispose() => game.Dispose();

    [Fact]
    public void An_object_comes_back_with_its_private_fields_shared_references_and_cycles()
    {
        PlayerPrefsSerializer.Declare<Oak>();
        var first = new Oak("first", rings: 3) { Planted = new DateTime(2026, 3, 1, 7, 8, 9, DateTimeKind.Utc), Height = 2.5f };
        // The name looks like a date and must come back as the same string.
        var second = new Tree("2026-03-01T00:00:00Z") { Next = first, Fact = 5 };
        (first.Next, first.Fact, first.Marks) = (second, "숲", second.Marks);
        first.Marks[0] = 7;
        first.Neighbours.AddRange([second, first]);
        first.ByName["second"] = second;
        Assert.Null(PlayerPrefsSerializer.Load<Tree>("tree"));
        PlayerPrefsSerializer.Save("tree", first);

        game.Restart();
        // Declarations end with the run, so Oak must be declared again before a Tree that is
        // really an Oak can be loaded.
        PlayerPrefsSerializer.Declare<Oak>();
        var oak = Assert.IsType<Oak>(PlayerPrefsSerializer.Load<Tree>("tree"));
        // The text joins the private name of the base class with the name and rings of the derived
        // one, so a lost or mixed-up field would show.
        Assert.Equal(first.ToString(), oak.ToString());
        Assert.Equal((first.Planted, DateTimeKind.Utc, first.Height, "숲"), (oak.Planted, oak.Planted!.Value.Kind, oak.Height, oak.Fact));
        // The 5 sits in a field of type object and must come back as an int, not as a wider
        // number.
        Assert.Equal((second.ToString(), 5, null), (oak.Next!.ToString(), oak.Next.Fact, oak.Next.Planted));
        Assert.Same(oak, oak.Next.Next);
        Assert.Same(oak.Marks, oak.Next.Marks);
        Assert.Equal(7, oak.Marks[0]);
        Assert.Equal([oak.Next, oak], oak.Neighbours);
        Assert.Same(oak.Next, oak.ByName["second"]);
    }

    [Fact]
    public void Grids_letters_boxes_and_comparers_come_back()
    {
        // Both types hide behind a more general one, an object field and a comparer, so they have
        // to be declared.
        PlayerPrefsSerializer.Declare<ByLength>();
        PlayerPrefsSerializer.Declare<Box>();
        var box = new Box { Inner = new Box() };
        // The loop builds a chain more than a hundred boxes deep, which tests nesting beyond what
        // a flat object needs.
        for (int i = 0; i < 100; i++)
            box = new Box { Inner = box };

        var drawer = new Drawer { Box = box };
        drawer.ByName["Ä"] = 1;
        drawer.BySize["long"] = 1;
        drawer.BySize["a"] = 2;
        var copy = PlayerPrefsSerializer.Decode<Drawer>(PlayerPrefsSerializer.Encode(drawer));
        Assert.Equal(drawer.Grid, copy.Grid);
        Assert.Equal(drawer.Smile, copy.Smile);
        // The lookups succeed only if the comparers came back too: "ä" finds "Ä" by ignoring case,
        // and "four" finds "long" because both have four letters.
        Assert.Equal((1, 1), (copy.ByName["ä"], copy.BySize["four"]));
        Assert.Equal(["a", "long"], copy.BySize.Keys);
        Assert.IsType<Box>(((Box)copy.Box).Inner);
    }

    /// <summary>
    /// The grid has four elements. A product of 70000 by 70000 overflows 32 bits, the third row
    /// overflows even 64, and -1 by -4 gives exactly 4, so checking the product alone would let it
    /// pass.
    /// </summary>
    [Theory]
    [InlineData("[9,9]")] // too few elements for these lengths
    [InlineData("[70000,70000]")]
    [InlineData("[2147483647,2147483647,2147483647]")]
    [InlineData("[-1,-4]")]
    [InlineData("[4]")] // an array type that is not expected
    public void A_text_makes_no_grid_of_another_size(string lengths)
    {
        string stored = PlayerPrefsSerializer.Encode(new[,] { { 1, 2 }, { 3, 4 } }).Base64Decode(Encoding.UTF8);
        string damaged = stored.Replace("[2,2]", lengths, StringComparison.Ordinal);
        // Makes sure that the lengths were found and replaced; otherwise the test would decode an
        // undamaged text.
        Assert.NotEqual(stored, damaged);
        Assert.Throws<SerializationException>(() => PlayerPrefsSerializer.Decode<Array>(damaged.Base64Encode(Encoding.UTF8)));
        Assert.Throws<SerializationException>(() => PlayerPrefsSerializer.Decode<int[,]>(damaged.Base64Encode(Encoding.UTF8)));
    }

    [Fact]
    public void A_text_makes_no_type_that_is_not_expected()
    {
        PlayerPrefsSerializer.Declare<Oak>();
        string oak = PlayerPrefsSerializer.Encode(new Tree("") { Next = new Oak("", 1) });
        game.Restart();
        Assert.Throws<SerializationException>(() => PlayerPrefsSerializer.Decode<Tree>(oak));
        // Writing is refused like reading, so an undeclared type fails at once and not only when
        // it is loaded.
        Assert.Throws<SerializationException>(() => PlayerPrefsSerializer.Encode(new Tree("") { Next = new Oak("", 1) }));
        foreach (string damaged in new[] { "", "{", "[null]", "[1]", "[{\"System.Int32\":\"5\"}]" })
            Assert.Throws<SerializationException>(() => PlayerPrefsSerializer.Decode<Tree>(damaged.Base64Encode(Encoding.UTF8)));

        // Text that is not Base64 fails earlier, in the decoding, and therefore with another
        // exception than damaged content.
        Assert.Throws<FormatException>(() => PlayerPrefsSerializer.Decode<Tree>("not this"));
    }

    [Fact]
    public void A_type_that_is_not_marked_is_stored_only_when_asked_for()
    {
        var self = new Unmarked { Place = new Vector2(1, 2) };
        self.Self = self;
        Assert.Throws<SerializationException>(() => PlayerPrefsSerializer.Encode(self));

        // The switch lets types without the Serializable attribute through; the same object was
        // refused just before.
        PlayerPrefsSerializer.handleNonSerializable = true;
        var copy = PlayerPrefsSerializer.Decode<Unmarked>(PlayerPrefsSerializer.Encode(self));
        Assert.Same(copy, copy.Self);
        Assert.Equal(self.Place, copy.Place);
    }

    [Serializable]
    private class Tree(string name)
    {
        private readonly string name = name;

        public Tree? Next;
        public object? Fact;
        public DateTime? Planted;
        public float Height;
        public int[] Marks = [1, 2];
        public List<Tree> Neighbours = [];
        public Dictionary<string, Tree> ByName = [];

        public override string ToString() => name;
    }

    /// <summary>
    /// Passes "oak first" to the base while its own field keeps "first", so two private fields
    /// called name hold different values in one object.
    /// </summary>
    [Serializable]
    private sealed class Oak(string name, int rings) : Tree($"oak {name}")
    {
        private readonly string name = name;
        private readonly int rings = rings;

        public override string ToString() => $"{base.ToString()}, {name}, {rings}";
    }

    /// <summary>
    /// The emoji takes two chars, neither of which is a valid character alone, so the array cannot
    /// be stored as separate characters in UTF-8.
    /// </summary>
    [Serializable]
    private sealed class Drawer
    {
        public int[,] Grid = { { 1, 2, 3 }, { 4, 5, 6 } };
        public char[] Smile = "a😀".ToCharArray();
        public object Box = "";
        public Dictionary<string, int> ByName = new(StringComparer.InvariantCultureIgnoreCase);
        public SortedDictionary<string, int> BySize = new(new ByLength { Sign = 1 });
    }

    /// <summary>
    /// As a struct in an object field it is boxed, so each level of the chain is a value and not a
    /// shared reference.
    /// </summary>
    [Serializable]
    private struct Box
    {
        public object? Inner;
    }

    /// <summary>
    /// Sign is state that must be restored: with 0 each comparison would give 0, and keys of
    /// different length would count as the same.
    /// </summary>
    [Serializable]
    private sealed class ByLength : IComparer<string>
    {
        public int Sign;

        public int Compare(string? x, string? y) => Sign * (x!.Length - y!.Length);
    }

    private sealed class Unmarked
    {
        public Unmarked? Self;
        public Vector2 Place;
    }
}
