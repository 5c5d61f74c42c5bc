using System.Xml;

namespace Lexiglade.Content;

/// <summary>Turns each SVG file into a serialised picture, so that the game never has to parse one.</summary>
public static class ArtStep
{
    private const string Folder = "content/art";

    // The format of a serialised picture changes with Skia's version.
    public static Step Step => new("art", [Folder, "tools/content/art", "Directory.Packages.props"], Make);

    public static string FileOf(string name) => Path.Combine(Repository.Root, Folder, name + ".svg");

    /// <summary>Writes one picture, and for a scene its two drafts.</summary>
    public static void Record(StepWork work, string name, string svg)
    {
        using var picture = SvgPicture.Record(svg);
        using var data = picture.Serialize();
        work.Write($"Art/{name}.skp", data.AsSpan());
        if (!SceneDraft.IsScene(name))
            return;

        using var draft = SceneDraft.Of(picture);
        work.Write($"Drafts/{name}.jpg", draft.AsSpan());
        using var whole = SceneDraft.OfWhole(picture);
        work.Write($"Drafts/{name}.whole.jpg", whole.AsSpan());
    }

    private static void Make(StepWork work) => Parallel.ForEach(work.Files(Folder, "*.svg"), file =>
    {
        try
        {
            foreach (var (name, svg) in ArtVariants.Of(Path.GetFileNameWithoutExtension(file), File.ReadAllText(file)))
                Record(work, name, svg);
        }
        catch (Exception broken) when (broken is not IOException)
        {
            // The parser throws many types of exceptions. The game must start even if a picture is missing.
            work.Warning(file, (broken as XmlException)?.LineNumber ?? 1, $"left out: {broken.Message}");
        }
    });
}
