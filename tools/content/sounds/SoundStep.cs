using System.Collections.Concurrent;

namespace Lexiglade.Content.Sounds;

/// <summary>Plays every recipe into a file: music compressed, effects as they will be mixed.</summary>
public static class SoundStep
{
    private const string Folder = "content/sounds";

    public static Step Step => new("sounds", [Folder, "tools/content/sounds"], Make);

    public static List<Recipe> ReadRecipes(StepWork work)
    {
        var recipes = new List<Recipe>();
        foreach (var file in work.Files(Folder, "*.txt"))
        {
            foreach (var recipe in RecipeReader.Read(file, (line, reason) => work.Error(file, line, reason)))
            {
                if (recipes.Exists(other => other.Name == recipe.Name))
                    work.Error(file, 1, $"there is another recipe named [{recipe.Name}]");
                recipes.Add(recipe);
            }
        }
        return recipes;
    }

    private static void Make(StepWork work)
    {
        var recipes = ReadRecipes(work);
        if (work.Failed)
            return;

        // Long pieces first and one at a time, so that no core is left alone with one at the end.
        var queue = Partitioner.Create(recipes.OrderByDescending(recipe => recipe.Length), EnumerablePartitionerOptions.NoBuffering);
        Parallel.ForEach(queue, recipe =>
        {
            var tape = Orchestra.Play(recipe);
            if (recipe.IsMusic)
                work.Write($"Sounds/{recipe.Name}.music", MusicFile.From(tape));
            else
                work.Write($"Sounds/{recipe.Name}.wav", WavFile.From(tape));
        });
    }
}
