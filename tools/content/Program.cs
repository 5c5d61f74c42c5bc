using System.Globalization;
using Lexiglade.Content;
using Lexiglade.Content.Levels;
using Lexiglade.Content.Sounds;

// Turns content/ into the resources that the game reads. Every build runs `build` by itself; the other commands are for authors.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;

Step[] steps =
[
    CopyStep.Step,
    ArtStep.Step,
    LevelStep.Step,
    SoundStep.Step,
];

return args switch
{
    ["build"] => new ResourceBuild(Repository.Root).Run(steps) ? 0 : 1,
    ["check", var folder, .. var names] => SoundCheck.Run(folder, names) ? 0 : 1,
    ["boards", var part] => BoardPrinter.Print(part),
    _ => Usage(),
};

static int Usage()
{
    Console.Error.WriteLine("""
        usage: dotnet run --project tools/content -- COMMAND
          build                      makes artifacts/resources from content/
          boards KEY                 prints the boards of the levels or chapters whose key contains KEY
          check FOLDER [SOUND...]    measures sounds, and writes a picture and a WAV file of each
        """);
    return 2;
}
