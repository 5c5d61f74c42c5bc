using Lexiglade.Content;
using Lexiglade.Content.Levels;
using Lexiglade.Content.Scenes;
using Lexiglade.Content.Sounds;

// Turns content/ into the resources that the game reads. Every build runs `build` by itself; the other commands are for authors.

Step[] steps =
[
    CopyStep.Step,
    ArtStep.Step,
    LevelStep.Step,
    SoundStep.Step,
];

switch (args)
{
    case ["build"]:
        return new ResourceBuild(Repository.Root).Run(steps) ? 0 : 1;
    case ["boards", var part]:
        return BoardPrinter.Print(part);
    case ["scenes"]:
        SceneWriter.WriteAll();
        return 0;
    case ["check", var folder, .. var names]:
        return SoundCheck.Run(folder, names) ? 0 : 1;
    default:
        Console.Error.WriteLine("""
            usage: dotnet run --project tools/content -- COMMAND
              build                      makes artifacts/resources from content/
              boards KEY                 prints the boards of the levels or chapters whose key contains KEY
              scenes                     draws the backgrounds and event pictures in content/art anew
              check FOLDER [SOUND...]    measures sounds, and writes a picture and a WAV file of each
            """);
        return 2;
}
