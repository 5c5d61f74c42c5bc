using Data;
using Google.Protobuf;

namespace Lexiglade.Puzzle;

partial class DataBuilder
{
    private const long ToTheEnd = long.MaxValue;

    // One set of lists gathers the repeated fields of every level in turn.
    private readonly List<string> answers = [];
    private readonly List<string> info = [];
    private readonly List<int> indices = [];

    private Data.Root Read(Data.Root? root, CodedInputStream input, long end)
    {
        root ??= new Data.Root();
        List<Pack> packs = [.. root.packs], daily = [.. root.daily], events = [.. root.events];
        while (NextField(input, end, out uint tag))
        {
            switch (tag)
            {
                case Tag.GameData: Read(root.gameData, input, EndOfValue(input)); break;
                case Tag.Packs: packs.Add(Read(default(Pack), input, EndOfValue(input))); break;
                case Tag.DailyPacks: daily.Add(Read(default(Pack), input, EndOfValue(input))); break;
                case Tag.EventPacks: events.Add(Read(default(Pack), input, EndOfValue(input))); break;
                default: input.SkipLastField(); break;
            }
        }

        (root.packs, root.daily, root.events) = ([.. packs], [.. daily], [.. events]);
        return root;
    }

    private static Data.GameData Read(Data.GameData? game, CodedInputStream input, long end)
    {
        game ??= new Data.GameData();
        while (NextField(input, end, out uint tag))
        {
            if (tag == Tag.Key)
                game.key = input.ReadString();
            else
                input.SkipLastField();
        }

        return game;
    }

    private Pack Read(Pack? pack, CodedInputStream input, long end)
    {
        pack ??= new Pack();
        List<Level> levels = [.. pack.levels];
        while (NextField(input, end, out uint tag))
        {
            switch (tag)
            {
                case Tag.Name: pack.name = input.ReadString(); break;
                case Tag.Reward: pack.reward = input.ReadInt32(); break;
                case Tag.Levels: levels.Add(Read(default(Level), input, EndOfValue(input))); break;
                case Tag.Key: pack.key = input.ReadString(); break;
                default: input.SkipLastField(); break;
            }
        }

        pack.levels = [.. levels];
        return pack;
    }

    private Level Read(Level? level, CodedInputStream input, long end)
    {
        level ??= new Level();
        answers.Clear();
        info.Clear();
        indices.Clear();
        while (NextField(input, end, out uint tag))
        {
            switch (tag)
            {
                case Tag.Author: level.author = input.ReadString(); break;
                case Tag.Index: level.index = input.ReadInt32(); break;
                case Tag.Clue: level.clue = input.ReadString(); break;
                case Tag.Daily: level.daily = input.ReadString(); break;
                case Tag.DailyName: level.dailyName = input.ReadString(); break;
                case Tag.Size: level.size = input.ReadInt32(); break;
                case Tag.Answers: answers.Add(input.ReadString()); break;
                case Tag.Info: info.Add(input.ReadString()); break;
                case Tag.Indices: indices.Add(input.ReadInt32()); break;
                case Tag.PackedIndices: ReadPackedIndices(input); break;
                case Tag.Board: level.board = input.ReadString(); break;
                case Tag.IsHardLevel: level.isHardLevel = input.ReadBool(); break;
                case Tag.Key: level.key = input.ReadString(); break;
                default: input.SkipLastField(); break;
            }
        }

        level.answers = [.. level.answers, .. answers];
        level.info = [.. level.info, .. info];
        level.indices = [.. level.indices, .. indices];
        return level;
    }

    private void ReadPackedIndices(CodedInputStream input)
    {
        long end = EndOfValue(input);
        while (input.Position < end)
            indices.Add(input.ReadInt32());
    }

    private static long EndOfValue(CodedInputStream input) => input.ReadLength() + input.Position;

    private static bool NextField(CodedInputStream input, long end, out uint tag)
    {
        tag = input.Position < end ? input.ReadTag() : 0;
        if (tag == 0 && end != ToTheEnd && input.Position != end)
            throw new InvalidDataException("A message of the content does not end where its length says.");

        return tag != 0;
    }
}
