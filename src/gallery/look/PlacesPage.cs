/*
 * Steps through the backgrounds with one button, and matches the particles to the scene that the
 * backdrop names.
 */
using Lexiglade.Look;
using Lexiglade.Shell;

namespace Lexiglade.Gallery;

/// <summary>Shows every background with the particles in its air. The button fades to the next one.</summary>
internal static class PlacesPage
{
    private static readonly string[] Scenes = [.. Numbered("play", 20), "bg_home", "bg_loading", .. Numbered("daily", 12)];

    public static void Layout(SceneObject page)
    {
        int shown = 0;
        var backdrop = page.Backdrop(Scenes[shown]);
        var effect = page.Layer("Effect").Add<PlaceEffect>();
        effect.Show(backdrop.Scene);
        page.TextButton("Onward", "Onward", Tone.Cream, 240, 64).Put(360, 1200).OnClick(() =>
        {
            // The count goes on growing and the remainder wraps it: with 20 + 2 + 12 = 34 scenes,
            // press 34 gives index 0. Show reads Scene, so it has to follow the fade.
            backdrop.FadeTo(Scenes[++shown % Scenes.Length]);
            effect.Show(backdrop.Scene);
        });
    }

    private static IEnumerable<string> Numbered(string type, int count) =>
        Enumerable.Range(1, count).Select(number => $"bg_{type}_{number}");
}
