/*
 * Times the first use of stored progress and word lists, then the reading of the content file
 * against the generated Protobuf parser. First use happens only once in a process, so those
 * figures are single timings taken in a fixed order, while the reading can be repeated by turns.
 * Where the system offers a count, the file reads caused by loading all records are checked too.
 */
using System.Globalization;
using Google.Protobuf;
using Lexiglade.Puzzle;

namespace Lexiglade.Benchmarks;

/// <summary>What the content costs the game: reading its file, and a level's first record and bonus word.</summary>
internal static class ContentLoading
{
    public static void Measure(Table table)
    {
        using var host = new HeadlessHost().Start();
        Root.SetPostfix("MASTER");
        // Goes before the reading, which resets the context pool and builds the content over and
        // over.
        MeasureFirstUse(table);
        MeasureReading(table);
    }

    private static void MeasureFirstUse(Table table)
    {
        var level = Root.Data.packs[^1].levels[^1];
        Preferences.Set(level.key, """{"bonusWordList":["WORD"],"state":1}""");
        Preferences.Save();
        ProgressWarmUp.Rehearse();

        table.Figure("first use of a stored record", Timing.Milliseconds(() => _ = level.record), null, "ms");
        table.Figure("word lists of a 10 x 10 board", Timing.Milliseconds(() => RoreZururo.LoadVocabulary(10, level.board)), null, "ms");
        table.Figure("first bonus word", Timing.Milliseconds(() => Vocabulary.IsExtraWord("STARS", true)), null, "ms");

        var levels = Root.Data.packs.SelectMany(pack => pack.levels).ToList();
        levels.ForEach(each => Preferences.Set(each.key, """{"state":2}"""));
        Preferences.Save();
        // Two counts in a row show what counting itself costs. With 100, then 103, and 106 after
        // the records, the result is 106 - 103 - 3 = 0 reads for the records.
        if (ReadsOfThisThread() is not { } before || ReadsOfThisThread() is not { } counted)
        {
            table.Skipped("this system does not count a thread's reads");
            return;
        }

        levels.ForEach(each => _ = each.record);

        // Reading the count causes reads too, which do not count.
        table.Figure("file reads for the first use of all records", ReadsOfThisThread()!.Value - counted - (counted - before), 0, "");
    }

    private static void MeasureReading(Table table)
    {
        byte[] bytes = Resources.Bytes("Data.Root.MASTER.bin")!;
        // Writing the parsed content back must give the same bytes. Otherwise the generated reader
        // might skip data, and the ratio would compare unequal work.
        if (!Generated.Root.Parser.ParseFrom(bytes).ToByteArray().SequenceEqual(bytes))
            throw new InvalidDataException("The generated code does not write the content back as it was.");

        var (ours, bare) = Timing.ByTurns(Read, () => Generated.Root.Parser.ParseFrom(bytes));
        table.Ratio("reading the file, against the generated reader", ours, bare, goal: 1);

        void Read()
        {
            // Resetting is part of the timed work, so that no reading starts with what the one
            // before left in the pool.
            ContextPool.Reset();
            new DataBuilder().FromBytes<Data.Root>(bytes);
        }
    }

    /// <summary>
    /// Returns null where the system has no such file. The number starts after the six characters
    /// of the label, and parsing accepts the space before it.
    /// </summary>
    private static long? ReadsOfThisThread()
    {
        const string counters = "/proc/thread-self/io";
        return File.Exists(counters)
            ? long.Parse(File.ReadLines(counters).First(line => line.StartsWith("syscr:"))[6..], CultureInfo.InvariantCulture)
            : null;
    }
}
