/*
 * Runs the tools that write the licence notices and the program's icon, and reads their output
 * back. Each test works in a temporary folder of its own, which Dispose deletes. Package lays out
 * made-up packages there, and Notices.Write gets the paths of their libraries and has to find the
 * licence texts from those. The tool's types come in through the Tool alias, which keeps them
 * apart from other assemblies.
 */
extern alias Tool;

using Lexiglade.HandOut;
using SkiaSharp;
using Tool::Lexiglade.Content.HandOut;

namespace Lexiglade.Tests.Content;

/// <summary>Tests the files that the tools add to a published program.</summary>
public sealed class HandOutTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lexiglade-").FullName;
    private readonly StringWriter messages = new();

    private string NoticesFile => Path.Combine(folder, "notices.txt");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void The_notices_have_the_licence_of_each_package_once()
    {
        // The first two packages share a licence that differs just in its closing line break, so
        // they must end up under one heading. The third brings no licence file, and its text has
        // to come from the tool itself.
        string[] files =
        [
            Package("Acme.Draw", ("LICENSE.txt", "Acme's licence"), ("THIRD-PARTY-NOTICES.TXT", "Acme's friends")),
            Package("Acme.Draw.Fonts", ("License.md", "Acme's licence\r\n")),
            Package("Google.Protobuf"),
        ];

        Assert.True(Notices.Write(files, NoticesFile, messages));
        string notices = File.ReadAllText(NoticesFile).ReplaceLineEndings("\n");
        Assert.Contains("Acme.Draw 1.2\nAcme.Draw.Fonts 1.2\n===", notices);
        // Splitting gives two pieces when the text occurs exactly once.
        Assert.Equal(2, notices.Split("Acme's licence").Length);
        Assert.Contains("Acme's friends", notices);
        Assert.Matches("Google.Protobuf 1.2\n=+\n\nCopyright 2008 Google Inc.*\n\nRedistribution and use", notices);
    }

    // The second package brings only notices about others, and the third one's name begins like that of a known package.
    [Theory]
    [InlineData("Acme.Bare", "README.md")]
    [InlineData("Acme.Others", "THIRD-PARTY-NOTICES.txt")]
    [InlineData("Google.ProtobufTools", "README.md")]
    public void A_package_without_a_licence_text_is_refused_by_name(string name, string file)
    {
        Assert.False(Notices.Write([Package(name, (file, "text"))], NoticesFile, messages));
        // The message has to name the package and its version, so that whoever publishes can tell
        // which one stopped the run.
        Assert.Contains($"error: {name} 1.2 ", messages.ToString());
    }

    [Theory]
    [InlineData("icon.png", 256)]
    [InlineData("icon.ico", 256)]
    public void The_icon_can_be_read_and_shows_a_picture(string name, int size)
    {
        string file = Path.Combine(folder, name);
        AppIcon.Write(file);

        using var bitmap = SKBitmap.Decode(file);
        Assert.Equal((size, size), (bitmap.Width, bitmap.Height));
        // More than a hundred different colours rule out an empty or single-coloured image that
        // still decodes at the right size.
        Assert.True(bitmap.Pixels.Distinct().Count() > 100);
    }

    /// <summary>Lays out a package as NuGet does, and returns the path of its library.</summary>
    private string Package(string name, params (string Name, string Text)[] texts)
    {
        // The library lies two folders below the package's own folder, where the nuspec and the
        // texts are. Creating its path also creates that folder for the files written next.
        string library = Path.Combine(folder, name, "lib", "net10.0", $"{name}.dll");
        Directory.CreateDirectory(Path.GetDirectoryName(library)!);
        // An empty file will do, since the tests use just the library's path.
        File.WriteAllText(library, "");
        File.WriteAllText(Path.Combine(folder, name, $"{name}.nuspec"),
            $"<package xmlns='http://nuget'><metadata><id>{name}</id><version>1.2</version></metadata></package>");
        foreach (var (file, text) in texts)
            File.WriteAllText(Path.Combine(folder, name, file), text);

        return library;
    }
}
