using Lexiglade.Content.Scenes.Chapters;
using Lexiglade.Content.Scenes.Events;
using Lexiglade.Content.Scenes.Seasons;

namespace Lexiglade.Content.Scenes;

/// <summary>Makes the art that is drawn in code: all backgrounds, and the pictures under event levels.</summary>
public static class SceneStep
{
    // The scenes borrow a few figures from the art that is drawn by hand.
    public static Step Step => new("scenes", ["tools/content/scenes", .. ArtStep.Step.Inputs], Make);

    private static IEnumerable<(string Name, string Svg)> Drawings =>
    [
        .. ChapterScenes.All.Select(scene => (scene.Name, scene.Svg())),
        .. SeasonScenes.All.Select(scene => (scene.Name, SeasonScenes.Svg(scene.Draw))),
        .. EventPictures.All.Select(picture => (picture.Name, picture.Svg())),
    ];

    /// <summary>Writes the drawings as SVG files, for an author who wants to look at them.</summary>
    public static void WriteSvgFiles(string folder)
    {
        Directory.CreateDirectory(folder);
        foreach (var (name, svg) in Drawings)
            File.WriteAllText(Path.Combine(folder, name + ".svg"), svg);
    }

    private static void Make(StepWork work) => Parallel.ForEach(Drawings, drawing => ArtStep.Record(work, drawing.Name, drawing.Svg));
}
