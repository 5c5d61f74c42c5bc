using Lexiglade.Content.Scenes.Chapters;
using Lexiglade.Content.Scenes.Events;
using Lexiglade.Content.Scenes.Seasons;

namespace Lexiglade.Content.Scenes;

/// <summary>Writes the SVG files that are drawn by program: all backgrounds, and the pictures under event levels.</summary>
public static class SceneWriter
{
    public static string FileOf(string picture) => Path.Combine(Repository.Root, "content", "art", picture + ".svg");

    public static void WriteAll()
    {
        foreach (var scene in ChapterScenes.All)
            File.WriteAllText(FileOf(scene.Name), scene.Svg());
        foreach (var (name, draw) in SeasonScenes.All)
            File.WriteAllText(FileOf(name), SeasonScenes.Svg(draw));
        foreach (var picture in EventPictures.All)
            File.WriteAllText(FileOf(picture.Name), picture.Svg());
    }
}
