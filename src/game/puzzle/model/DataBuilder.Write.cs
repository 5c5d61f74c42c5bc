/*
 * Turns content nodes into protobuf bytes under the tags that the Read overloads expect. ToBytes
 * picks a Write overload by the node's runtime type, through Serialize; that overload writes plain
 * fields straight to the output and hands child nodes to WriteMessage, which calls ToBytes again.
 * A field written here without a case in Read would be skipped on loading.
 */
using Data;
using Google.Protobuf;

namespace Lexiglade.Puzzle;

public partial class DataBuilder
{
    /// <summary>Whether to write numbers that are 0 and flags that are false. A missing field is read as 0 or false anyway.</summary>
    public bool WritesZeros { get; init; }

    private void Write(Data.Root root, CodedOutputStream output)
    {
        // Written even when its key is empty, then as the two bytes 0A 00: the tag and a length of
        // 0.
        WriteMessage(output, Tag.GameData, root.gameData);
        WriteMessages(output, Tag.Packs, root.packs);
        WriteMessages(output, Tag.DailyPacks, root.daily);
        WriteMessages(output, Tag.EventPacks, root.events);
    }

    private static void Write(Data.GameData game, CodedOutputStream output) => WriteText(output, Tag.Key, game.key);

    private void Write(Pack pack, CodedOutputStream output)
    {
        WriteText(output, Tag.Name, pack.name);
        WriteNumber(output, Tag.Reward, pack.reward);
        WriteMessages(output, Tag.Levels, pack.levels);
        WriteText(output, Tag.Key, pack.key);
    }

    private void Write(Level level, CodedOutputStream output)
    {
        WriteText(output, Tag.Author, level.author);
        WriteNumber(output, Tag.Index, level.index);
        WriteText(output, Tag.Clue, level.clue);
        // Goes past WriteText so that null is left out but an empty text is written; each is read
        // back as it was.
        WriteTexts(output, Tag.Daily, [level.daily]);
        WriteTexts(output, Tag.DailyName, [level.dailyName]);
        WriteNumber(output, Tag.Size, level.size);
        WriteTexts(output, Tag.Answers, level.answers);
        WriteTexts(output, Tag.Info, level.info);
        // Each index must keep its place beside its answer, so a 0 is written here even if
        // WritesZeros is false.
        WriteNumbers(output, Tag.Indices, level.indices);
        WriteText(output, Tag.Board, level.board);
        WriteNumber(output, Tag.IsHardLevel, level.isHardLevel ? 1 : 0);
        WriteText(output, Tag.Key, level.key);
    }

    /// <summary>Writes a text, but leaves out an empty one, because a missing field is read as an empty text.</summary>
    private static void WriteText(CodedOutputStream output, uint tag, string text) => WriteTexts(output, tag, text == "" ? [] : [text]);

    private static void WriteTexts(CodedOutputStream output, uint tag, IEnumerable<string?> texts)
    {
        foreach (string text in texts.OfType<string>())
        {
            output.WriteTag(tag);
            output.WriteString(text);
        }
    }

    private void WriteNumber(CodedOutputStream output, uint tag, int number)
    {
        if (number != 0 || WritesZeros)
            WriteNumbers(output, tag, [number]);
    }

    private static void WriteNumbers(CodedOutputStream output, uint tag, ReadOnlySpan<int> numbers)
    {
        foreach (int number in numbers)
        {
            // Each number gets its own tag, not a packed run: indices 3 and 12 become 48 03 48 0C.
            output.WriteTag(tag);
            output.WriteInt32(number);
        }
    }

    private void WriteMessages(CodedOutputStream output, uint tag, IEnumerable<object?> nodes)
    {
        foreach (object node in nodes.OfType<object>())
            WriteMessage(output, tag, node);
    }

    private void WriteMessage(CodedOutputStream output, uint tag, object node)
    {
        // The child is encoded into its own array first, because its length must stand before its
        // bytes; WriteBytes writes both.
        output.WriteTag(tag);
        output.WriteBytes(ByteString.CopyFrom(ToBytes(node)));
    }

    private static byte[] Encode(Action<CodedOutputStream> write)
    {
        using var bytes = new MemoryStream();
        // Disposing the output flushes its buffer into the stream, so that must happen before
        // ToArray.
        using (var output = new CodedOutputStream(bytes, leaveOpen: true))
            write(output);

        return bytes.ToArray();
    }
}
