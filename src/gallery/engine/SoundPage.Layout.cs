/*
 * Builds the controls of the sound page and ties them to the component that plays. Layout adds the
 * component first, because the pitch lever and the sound keys subscribe its instance methods and
 * the status text is stored in it; volume, hold and stop act on Audio directly. Key and Lever make
 * the controls, and Caption labels both with the object's own name, which Play later reads as the
 * name of the sound.
 */
namespace Lexiglade.Gallery;

internal partial class SoundPage
{
    private static readonly Color Paper = Color.Hex("#FFFDF5"), Ink = Color.Hex("#3D3A2B");
    private static readonly Color Marigold = Color.Hex("#FFC24A"), Leaf = Color.Hex("#9FDB5A");

    public static void Layout(SceneObject page)
    {
        var sounds = page.Add<SoundPage>();
        page.Meadow();
        sounds.status = page.Child("Status").At(0, 535).Sized(672, 40).Add(new Text { FontSize = 22, Color = Ink, Ellipsis = true });

        // The handler is attached after Lever has set the start value, so building the lever
        // cannot call it.
        Lever(page.Child("Volume").At(-172, 475), min: 0, value: 1).Changed += volume => Audio.Volume = volume;
        Lever(page.Child("Pitch").At(172, 475), min: -1, value: 0).Changed += sounds.SetPitch;
        Key(page.Child("Hold").At(-172, 415).Sized(328, 48), Leaf).Clicked += _ => Audio.Hold = !Audio.Hold;
        Key(page.Child("Stop").At(172, 415).Sized(328, 48), Leaf).Clicked += _ => Audio.StopAll();

        var keys = page.Child("Sounds").At(0, -125).Sized(672, 990);
        // Three cells of 218 and two gaps of 9 make 672, the full width of the parent.
        keys.Add(new GridLayout { Columns = 3, CellSize = new(218, 50), Spacing = new(9, 8) });
        foreach (var name in Audio.Names)
            Key(keys.Child(name), IsMusic(name) ? Marigold : Paper).Clicked += sounds.Play;
    }

    private static Button Key(SceneObject key, Color color)
    {
        key.Add(new Fill { Color = color });
        Caption(key);
        return key.Add(new Button { Tints = new Tints() });
    }

    private static Slider Lever(SceneObject track, float min, float value)
    {
        track.Sized(328, 48).Add(new Fill { Color = Paper });
        var fill = track.Child("Fill").Stretched().Add(new Fill { Color = Leaf }).Owner;
        Caption(track);
        return track.Add(new Slider { Min = min, Fill = fill, Value = value });
    }

    private static void Caption(SceneObject control) => control.Child("Caption").Stretched(left: 6, right: 6)
        .Add(new Text { Value = control.Name, FontSize = 20, LeastFontSize = 14, Color = Ink });
}
