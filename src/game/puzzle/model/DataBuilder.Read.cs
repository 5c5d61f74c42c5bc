/*
 * Turns protobuf bytes into the content tree, with one Read overload for each class. Deserialize
 * enters at the overload that its key picks; a root then descends into packs and a pack into
 * levels, each time with a reader that covers just the nested message. Scalars overwrite what a
 * given node holds, so the last one wins, while repeated fields go after its present entries.
 * Unknown tags are skipped, and damaged bytes end the read with an exception from WireReader.
 */
using Data;

namespace Lexiglade.Puzzle;

public partial class DataBuilder
{
    // The repeated fields of the level that is being read. All levels reuse these lists.
    private readonly List<string> answers = [];
    private readonly List<string> info = [];
    private readonly List<int> indices = [];

    private Data.Root Read(Data.Root? root, WireReader input)
    {
        root ??= new Data.Root();
        // The node gets its arrays only after the loop, so an exception midway leaves the three
        // arrays of a given root as they were.
        List<Pack> packs = [.. root.packs], daily = [.. root.daily], events = [.. root.events];
        while (!input.IsAtEnd)
        {
            uint tag = input.ReadTag();
            switch (tag)
            {
                // The result can be dropped because the object is filled in place; a second such
                // field merges into it.
                case Tag.GameData: Read(root.gameData, input.ReadNested()); break;
                // default(Pack) is null: it picks the Pack overload and makes it build a new node.
                // ReadNested has by then moved input past the whole pack.
                case Tag.Packs: packs.Add(Read(default(Pack), input.ReadNested())); break;
                case Tag.DailyPacks: daily.Add(Read(default(Pack), input.ReadNested())); break;
                case Tag.EventPacks: events.Add(Read(default(Pack), input.ReadNested())); break;
                default: input.Skip(tag); break;
            }
        }

        (root.packs, root.daily, root.events) = ([.. packs], [.. daily], [.. events]);
        return root;
    }

    private static Data.GameData Read(Data.GameData? game, WireReader input)
    {
        game ??= new Data.GameData();
        while (!input.IsAtEnd)
        {
            uint tag = input.ReadTag();
            if (tag == Tag.Key)
                game.key = input.ReadString();
            else
                input.Skip(tag);
        }

        return game;
    }

    private Pack Read(Pack? pack, WireReader input)
    {
        pack ??= new Pack();
        List<Level> levels = [.. pack.levels];
        while (!input.IsAtEnd)
        {
            uint tag = input.ReadTag();
            switch (tag)
            {
                case Tag.Name: pack.name = input.ReadString(); break;
                case Tag.Reward: pack.reward = input.ReadInt32(); break;
                case Tag.Levels: levels.Add(Read(default(Level), input.ReadNested())); break;
                case Tag.Key: pack.key = input.ReadString(); break;
                default: input.Skip(tag); break;
            }
        }

        pack.levels = [.. levels];
        return pack;
    }

    private Level Read(Level? level, WireReader input)
    {
        level ??= new Level();
        // A level holds no other level, so the shared lists serve one at a time. Without clearing,
        // the answers of the level before would show up in this one.
        answers.Clear();
        info.Clear();
        indices.Clear();
        while (!input.IsAtEnd)
        {
            uint tag = input.ReadTag();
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
                // Indices may come one by one under tag 72 or as a run under tag 74. Both add to
                // the same list, so the order holds even when they are mixed.
                case Tag.PackedIndices: ReadPackedIndices(input.ReadNested()); break;
                case Tag.Board: level.board = input.ReadString(); break;
                case Tag.IsHardLevel: level.isHardLevel = input.ReadBool(); break;
                case Tag.Key: level.key = input.ReadString(); break;
                default: input.Skip(tag); break;
            }
        }

        level.answers = [.. level.answers, .. answers];
        level.info = [.. level.info, .. info];
        level.indices = [.. level.indices, .. indices];
        return level;
    }

    private void ReadPackedIndices(WireReader run)
    {
        while (!run.IsAtEnd)
            indices.Add(run.ReadInt32());
    }
}
