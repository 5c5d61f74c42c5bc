/*
 * Runs the level step of the content tool twice on a temporary copy of the text files and deletes
 * the copy afterwards. The order gives the two runs their meaning: the first finds sources only
 * and has to build everything, and the second finds its results.
 */
extern alias Tool;

using Tool::Lexiglade.Content;
using Tool::Lexiglade.Content.Levels;

namespace Lexiglade.Benchmarks;

/// <summary>How long an author waits for the level tool, on a copy of the content.</summary>
internal static class LevelBuilding
{
    public static void Measure(Table table)
    {
        var root = Directory.CreateTempSubdirectory("lexiglade-content-");
        foreach (string file in Directory.GetFiles(Path.Combine(Repository.Root, "content"), "*.txt", SearchOption.AllDirectories))
        {
            string copy = Path.Combine(root.FullName, Path.GetRelativePath(Repository.Root, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }

        void Build() => new ResourceBuild(root.FullName).Run([LevelStep.Step]);
        double everything = Timing.Milliseconds(Build);
        table.Figure("all boards, word lists and definitions", everything, goal: 5000, "ms");
        // The first time is the base here: after a full build of 3,000 ms, a second run of 240 ms
        // gives .08 and meets the goal.
        table.Ratio("with nothing changed, against that", Timing.Milliseconds(Build), everything, goal: .1);
        root.Delete(recursive: true);
    }
}
