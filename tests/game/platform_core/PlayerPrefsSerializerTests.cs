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
        var second = new Tree("2026-03-01T00:00:00Z") { Next = first, Fact = 5 };
        (first.Next, first.Fact, first.Marks) = (second, "숲", second.Marks);
        first.Marks[0] = 7;
        first.Neighbours.AddRange([second, first]);
        first.ByName["second"] = second;
        Assert.Null(PlayerPrefsSerializer.Load<Tree>("tree"));
        PlayerPrefsSerializer.Save("tree", first);

        game.Restart();
        PlayerPrefsSerializer.Declare<Oak>();
        var oak = Assert.IsType<Oak>(PlayerPrefsSerializer.Load<Tree>("tree"));
        Assert.Equal(first.ToString(), oak.ToString());
        Assert.Equal((first.Planted, DateTimeKind.Utc, first.Height, "숲"), (oak.Planted, oak.Planted!.Value.Kind, oak.Height, oak.Fact));
        Assert.Equal((second.ToString(), 5, null), (oak.Next!.ToString(), oak.Next.Fact, oak.Next.Planted));
        Assert.Same(oak, oak.Next.Next);
        Assert.Same(oak.Marks, oak.Next.Marks);
        Assert.Equal(7, oak.Marks[0]);
        Assert.Equal([oak.Next, oak], oak.Neighbours);
        Assert.Same(oak.Next, oak.ByName["second"]);
    }

    [Fact]
    public void A_text_makes_no_type_that_is_not_expected()
    {
        PlayerPrefsSerializer.Declare<Oak>();
        string oak = PlayerPrefsSerializer.Encode(new Tree("") { Next = new Oak("", 1) });
        game.Restart();
        Assert.Throws<SerializationException>(() => PlayerPrefsSerializer.Decode<Tree>(oak));
        Assert.Throws<SerializationException>(() => PlayerPrefsSerializer.Encode(new Tree("") { Next = new Oak("", 1) }));
        foreach (string damaged in new[] { "", "{", "[null]", "[1]", "[{\"System.Int32\":\"5\"}]" })
            Assert.Throws<SerializationException>(() => PlayerPrefsSerializer.Decode<Tree>(damaged.Base64Encode(Encoding.UTF8)));

        Assert.Throws<FormatException>(() => PlayerPrefsSerializer.Decode<Tree>("not this"));
    }

    [Fact]
    public void A_type_that_is_not_marked_is_stored_only_when_asked_for()
    {
        var self = new Unmarked { Place = new Vector2(1, 2) };
        self.Self = self;
        Assert.Throws<SerializationException>(() => PlayerPrefsSerializer.Encode(self));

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

    [Serializable]
    private sealed class Oak(string name, int rings) : Tree($"oak {name}")
    {
        private readonly string name = name;
        private readonly int rings = rings;

        public override string ToString() => $"{base.ToString()}, {name}, {rings}";
    }

    private sealed class Unmarked
    {
        public Unmarked? Self;
        public Vector2 Place;
    }
}
