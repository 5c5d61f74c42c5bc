/*
 * Checks the text that JsonWriter makes from maps, lists and annotated objects. Plain values need
 * no game, but the export test starts one, because it sets a file system and collects the errors
 * that the run has logged.
 */
using Lexiglade.Puzzle;

namespace Lexiglade.Tests.Puzzle;

public class JsonWriterTests
{
    [Fact]
    public void Maps_keep_their_order_and_are_indented_with_tabs()
    {
        string text = JsonWriter.Serialize(new Dictionary<string, object?> { ["b"] = new[] { 1.5 }, ["a"] = null });
        Assert.Equal("{\n\t\"b\": [\n\t\t1.5\n\t],\n\t\"a\": null\n}", text.ReplaceLineEndings("\n"));
    }

    [Fact]
    public void A_cycle_ends_in_an_error()
    {
        // The list contains itself, so only the depth limit can end the writing.
        List<object> list = [];
        list.Add(list);
        Assert.Contains("depth of 25", Assert.ThrowsAny<Exception>(() => JsonWriter.Serialize(list)).Message);
    }

    [Fact]
    public void An_export_stamps_keys_and_hands_linked_members_to_the_file_system()
    {
        using var game = BareGame.Start();
        JsonFileSystem.SetFileSystem(new ResourceFileSystem());
        var book = new Book { name = "atlas" };
        var shelf = new Dictionary<string, Book[]> { ["books"] = [book] };

        string text = JsonWriter.Serialize(new Dictionary<string, object> { ["shelf"] = shelf });

        // The key joins the outermost map key and the field marked as array key; the "books" level
        // between them leaves no trace.
        Assert.Equal("shelf.atlas", book.key);
        // The linked member is written as its path, with $name$ filled in. The failed write is
        // logged, and the export still returns its text.
        Assert.Contains("\"pages\": \"pages of atlas\"", text);
        Assert.EndsWith("while writing pages of atlas", Assert.Single(game.TakeErrors()));
    }

    [JsonContextHolder]
    public sealed class Book
    {
        public string key = "";
        [JsonArrayKeyField] public string name = "";
        [JsonFileLink("pages of $name$")] public int[] pages = [1];
    }
}
