/*
 * Checks how the game content is stored: the binary form that DataBuilder writes and reads, and
 * the loading, saving and replacing of the content behind Root.Data. The first tests compare exact
 * bytes, the later ones go through Root with overridden resources or files in the run's data
 * folder. Root keeps its postfix and its loaded content statically, so each test starts a BareGame
 * before touching them.
 */
using CsCheck;
using Data;
using Lexiglade.Puzzle;
using Q7RPlatform.Core;
using Root = Lexiglade.Puzzle.Root;

namespace Lexiglade.Tests.Puzzle;

public class WireFormatTests
{
    private const string ContentFile = "Data.Root.MASTER.bin";

    [Fact]
    public void A_level_is_written_in_field_order_without_what_is_absent()
    {
        using var game = BareGame.Start();
        var level = new Level { key = "k", index = -1, dailyName = "", answers = ["a", "b"], indices = [0, 3], isHardLevel = true };
        byte[] bytes = new DataBuilder().ToBytes(level);
        // A tag is the field number times 8 plus the wire type: 10 is field 2 as a varint, and -1
        // takes ten bytes there. The empty dailyName is written as 2a00, while the null daily
        // leaves no bytes. The key has field number 100 and so comes last.
        Assert.Equal(Bytes("10ffffffffffffffffff01 2a00 3a0161 3a0162 4800 4803 5801 a206016b"), bytes);

        var read = new DataBuilder().FromBytes<Level>(bytes);
        Assert.Equal(JsonWriter.Serialize(level), JsonWriter.Serialize(read));
        Assert.Null(read.daily);
    }

    [Fact]
    public void Packed_runs_unknown_fields_and_joined_messages_are_read()
    {
        using var game = BareGame.Start();
        // Inside the pack, 900307 is a field 50 that it does not know and must skip. The level
        // mixes single indices with a packed run: 4a03 holds three bytes, 02 and 9601, which are 2
        // and 150. Doubling the root repeats gameData, which stays one message, and packs, which
        // becomes two.
        const string root = "0a04 a2060167  1210 900307 1005 1a09 4801 4a03029601 4804";
        var content = new DataBuilder().FromBytes<Data.Root>(Bytes(root + root + "1a00"));

        Assert.Equal("g", content.gameData.key);
        Assert.Equal([5, 5], content.packs.Select(pack => pack.reward));
        Assert.Equal([1, 2, 150, 4], content.packs[1].levels[0].indices);
        Assert.Empty(Assert.Single(content.daily).levels);
    }

    [Fact]
    public void A_file_cut_inside_a_pack_is_never_taken_for_a_shorter_game()
    {
        using var game = BareGame.Start();
        byte[] whole = new DataBuilder().ToBytes(new Data.Root { packs = [Root.Data.packs[0]] });
        // The cuts run from 3 bytes to one short of the whole. With a single pack no cut falls
        // between two packs, where the shorter file would be valid.
        Assert.All(Enumerable.Range(3, whole.Length - 3), length =>
            Assert.ThrowsAny<Exception>(() => new DataBuilder().FromBytes<Data.Root>(whole[..length])));
    }

    [Fact]
    public void Any_bytes_end_in_content_or_in_a_log_line()
    {
        using var game = BareGame.Start();
        // One thread, because all samples share the game's override and its error log. Taking the
        // errors each time keeps one sample's line out of the next count.
        Gen.Byte.Array[0, 40].Sample(threads: 1, iter: 300, assert: bytes =>
        {
            game.Host.ResourceOverrides[ContentFile] = bytes;
            bool loaded = Root.LoadBinary() != null;
            Assert.Equal(loaded ? 0 : 1, game.TakeErrors().Count);
        });
    }

    [Fact]
    public void Missing_content_is_logged_and_tried_again_at_the_next_use()
    {
        using var game = BareGame.Start();
        Root.SetPostfix("");
        Assert.Throws<InvalidDataException>(() => Root.Data);
        Assert.Contains("Data.Root.bin", Assert.Single(game.TakeErrors()));

        Root.SetPostfix("MASTER");
        Assert.NotEmpty(Root.Data.packs);
        Assert.Equal(".MASTER", Profile.GetPrefix());
    }

    [Fact]
    public void Exported_content_loads_again_from_its_file()
    {
        using var game = BareGame.Start();
        string before = JsonWriter.Serialize(Root.Data);
        Root.SaveBinary(Root.Data);
        // The empty content makes sure that an equal result can only have come from the file.
        Root.SetStaticInstance(new Data.Root());
        Root.LoadBinaryFromFile(Path.Combine(Run.DataFolder, "Data", "Resources", ContentFile + ".bytes"));
        Assert.Equal(before, JsonWriter.Serialize(Root.Data));
    }

    [Fact]
    public void The_text_form_is_empty_when_missing_and_none_when_broken()
    {
        using var game = BareGame.Start();
        Assert.Empty(Root.Load()!.packs);

        string file = Path.Combine(Directory.CreateDirectory(Path.Combine(Run.DataFolder, "Data/text/MASTER")).FullName, "Data.Root.txt");
        File.WriteAllText(file, """{ "packs": [{ "name": "One" }] }""");
        Assert.Equal("One", Root.Load()!.packs[0].name);

        File.WriteAllText(file, "{\n\"packs\": ?");
        Assert.Null(Root.Load());
        // Nine characters stand before the question mark on the second line, and the log gives
        // column 9.
        Assert.Contains("on Data.Root.txt Line:2  Col:9", Assert.Single(game.TakeErrors()));
    }

    private static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", ""));
}
