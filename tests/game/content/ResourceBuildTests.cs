/*
 * Runs the resource tool's build steps against a temporary folder and checks the files and
 * messages they leave. A test writes its sources below content with Author, runs steps through
 * Build, and reads the results below artifacts/resources by way of Made. Builds within one test
 * share the folder on disk and the message writer, so a second Build sees what the first one left.
 * xUnit makes a new instance for each test case, which gives every case an empty folder of its
 * own.
 */
extern alias Tool;

using SkiaSharp;
using Tool::Lexiglade.Content;
using Tool::Lexiglade.Content.Sounds;

namespace Lexiglade.Tests.Content;

/// <summary>The content tool's steps, run on a small repository of their own.</summary>
public sealed class ResourceBuildTests : IDisposable
{
    /// <summary>
    /// The view box covers x 10 to 40 and y 10 to 30, while the rectangle covers x 0 to 25 and y 0
    /// to 99. So 15 by 20 units of red fall inside the box. The width and height of 5 disagree with
    /// the box on purpose, to show which of them sets the picture's size.
    /// </summary>
    private const string Square = """
        <svg xmlns="http://www.w3.org/2000/svg" width="5" height="5" viewBox="10 10 30 20">
          <rect x="0" y="0" width="25" height="99" fill="red"/>
        </svg>
        """;

    private readonly string root = Directory.CreateTempSubdirectory("lexiglade-").FullName;
    private readonly StringWriter messages = new();

    public void Dispose() => Directory.Delete(root, recursive: true);

    [Fact]
    public void A_step_runs_again_only_when_its_own_inputs_change_or_its_result_is_gone()
    {
        var runs = 0;
        // The step declares content/mine as its input and writes its run number as the file's one
        // byte, so the file tells which run made it.
        var step = new Step("count", ["content/mine"], work => work.Write("count.bin", [(byte)++runs]));
        Author("mine/a.txt", "one");
        Build(step);

        // Writing the same text again touches the file without changing its content, and
        // other/b.txt lies outside the declared input. Neither may cause a second run.
        Author("mine/a.txt", "one");
        Author("other/b.txt", "two");
        Build(step);
        Assert.Equal(1, runs);

        Author("mine/a.txt", "three");
        Build(step);
        File.Delete(Made("count.bin"));
        Build(step);
        // Run 2 came from the changed text and run 3 from the deleted result, so the byte must be
        // 3.
        Assert.Equal([3], File.ReadAllBytes(Made("count.bin")));
    }

    [Fact]
    public void What_is_no_longer_authored_is_no_longer_a_resource()
    {
        var old = Author("resources/Config/old.json", "{}");
        Author("art/square.svg", Square);
        Build(CopyStep.Step, ArtStep.Step);
        // A rename takes one source away and adds another in a single move, so the second build
        // must both delete a stale result and make a new one.
        File.Move(old, old.Replace("old.json", "new.json"));
        Build(CopyStep.Step, ArtStep.Step);

        Assert.Equal([Made("Config/new.json")], Directory.GetFiles(Made("Config")));
        // CopyStep clears away old.json, but it must not take the result of ArtStep with it,
        // though both write below the same resource folder.
        Assert.True(File.Exists(Made("Art/square.skp")));
    }

    [Fact]
    public void A_picture_is_its_view_box_and_nothing_around_it()
    {
        Author("art/square.svg", Square);
        Build(ArtStep.Step);

        using var picture = SKPicture.Deserialize(File.ReadAllBytes(Made("Art/square.skp")));
        using var bitmap = new SKBitmap(40, 40);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.White);
        // Drawn at (5, 5), the 30 by 20 picture has free space around it on the 40 by 40 bitmap,
        // so red spilling out of the view box would raise the pixel count above 300.
        canvas.DrawPicture(picture, 5, 5);
        Assert.Equal(SKRect.Create(30, 20), picture.CullRect);
        Assert.Equal(15 * 20, bitmap.Pixels.Count(pixel => pixel == SKColors.Red));
    }

    [Theory]
    [InlineData("<svg viewBox='0 0 9 9'>\n<g>\n</svg>", "broken.svg(3): warning: ")]
    [InlineData("<svg xmlns='http://www.w3.org/2000/svg'/>", "viewBox")]
    [InlineData("", "broken.svg(1): warning: ")]
    public void A_broken_drawing_is_one_line_and_the_others_are_made(string svg, string told)
    {
        Author("art/broken.svg", svg);
        Author("art/square.svg", Square);

        Assert.True(Build(ArtStep.Step));
        // Assert.Single demands that a broken drawing gives one line of message in all, even when
        // the parser's own text could run over several.
        Assert.Contains(told, Assert.Single(messages.ToString().Split('\n', StringSplitOptions.RemoveEmptyEntries)));
        Assert.Equal([Made("Art/square.skp")], Directory.GetFiles(Made("Art")));
    }

    [Theory]
    [InlineData("[tap]\nwood G4 H4\nroom 1", "(2): error: 'H4' is no note")]
    [InlineData("[tap]\nlead = tuba\nlead G4", "(2): error: nobody plays 'tuba'")]
    [InlineData("[tap]\nwood G4\nform A", "(3): error: [tap] has no part 'A'")]
    [InlineData("[tap]", "(1): error: [tap] has no notes")]
    public void A_mistake_in_a_recipe_fails_every_build_until_it_is_mended(string recipe, string told)
    {
        Author("sounds/taps.txt", recipe);

        Assert.False(Build(SoundStep.Step));
        // The second build has unchanged input, so it fails only if a failed step is not
        // remembered as up to date.
        Assert.False(Build(SoundStep.Step));
        Assert.Contains("taps.txt" + told, messages.ToString());

        Author("sounds/taps.txt", "[tap]\nwood G4");
        Assert.True(Build(SoundStep.Step));
        Assert.True(File.Exists(Made("Sounds/tap.wav")));
    }

    [Fact]
    public void A_part_of_the_music_keeps_the_tempo_that_stands_above_it()
    {
        Author("sounds/song.txt", """
            [song]
            form A B A2
            tempo 60
            part A
            wood | G4 |
            tempo 120
            beats 3
            part B
            wood | G4 |
            part A2 like A
            """);
        // Part A stands under tempo 60 with four beats of one second. B has three beats of half a
        // second. A2 takes its notes from A but the tempo and beats from the lines above itself,
        // so it also lasts 1.5 seconds. That makes 7 seconds, or 350 packets, read as the integer
        // at byte 4.
        Assert.True(Build(SoundStep.Step));

        // Bars of 4, 1.5 and 1.5 seconds, in packets of 20 milliseconds.
        Assert.Equal(350, BitConverter.ToInt32(File.ReadAllBytes(Made("Sounds/song.music")), 4));
    }

    /// <summary>
    /// Makes a new ResourceBuild each time, so a later build cannot lean on fields of the earlier
    /// one.
    /// </summary>
    private bool Build(params Step[] steps) => new ResourceBuild(root, messages).Run(steps);

    /// <summary>
    /// A full path with the platform's separators, so it can be compared directly with what
    /// Directory.GetFiles returns.
    /// </summary>
    private string Made(string resource) => Path.GetFullPath($"artifacts/resources/{resource}", root);

    private string Author(string file, string text)
    {
        var path = Path.GetFullPath($"content/{file}", root);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
        return path;
    }
}
