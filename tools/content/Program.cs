/*
 * Runs the command that the arguments spell out and returns the exit code: 0 for success, 1 for a
 * failed build or check, 2 with the usage text for anything that matches no command. The list of
 * steps serves `build` alone.
 */
using Lexiglade.Content;
using Lexiglade.Content.HandOut;
using Lexiglade.Content.Levels;
using Lexiglade.Content.Scenes;
using Lexiglade.Content.Sounds;

// Turns content/ into the resources that the game reads. Every build runs `build`, and publishing runs `icon`.
// The other commands are for authors.

Step[] steps =
[
    CopyStep.Step,
    ArtStep.Step,
    SceneStep.Step,
    LevelStep.Step,
    WeekendStep.Step,
    SoundStep.Step,
];

// Patterns match the count of words too, so `build` with an extra word gets the usage text.
switch (args)
{
    case ["build"]:
        return new ResourceBuild(Repository.Root).Run(steps) ? 0 : 1;
    case ["boards", var part]:
        // Here the printer chooses the exit code itself.
        return BoardPrinter.Print(part);
    case ["scenes", var into]:
        SceneStep.WriteSvgFiles(into);
        return 0;
    // Names may be empty: `check out` gives the folder "out" and no names.
    case ["check", var folder, .. var names]:
        return SoundCheck.Run(folder, names) ? 0 : 1;
    case ["icon", var file]:
        AppIcon.Write(file);
        return 0;
    default:
        Console.Error.WriteLine("""
            usage: dotnet run --project tools/content -- COMMAND
              build                      makes artifacts/resources from content/
              boards KEY                 prints the boards of the levels or chapters whose key contains KEY
              scenes FOLDER              writes the backgrounds and event pictures there as SVG files, to look at
              check FOLDER [SOUND...]    measures sounds, and writes a picture and a WAV file of each
              icon FILE                  writes the game's icon as a .png, .ico or .icns file
            """);
        return 2;
}
