/*
 * Turns each .play file in the scripts folder beside the test binaries into a test case, and plays
 * its text in a newly prepared game.
 */
namespace Lexiglade.Tests;

/// <summary>Plays every script in tests/play/scripts.</summary>
public class ScriptTests
{
    private static string Folder => Path.Combine(AppContext.BaseDirectory, "scripts");

    /// <summary>
    /// Relative paths keep the case names free of the machine's own folders, and sorting fixes
    /// their order.
    /// </summary>
    public static TheoryData<string> Scripts =>
        [.. Directory.GetFiles(Folder, "*.play", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(Folder, file)).Order()];

    [Theory]
    [MemberData(nameof(Scripts))]
    public void A_script_plays_to_its_end_without_an_error(string script)
    {
        using var game = Game.Prepare();
        game.Play(File.ReadAllText(Path.Combine(Folder, script)));
    }
}
