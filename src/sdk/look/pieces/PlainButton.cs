/*
 * Stacks a face, a light and a label on one object that moves over a fixed lip. State changes
 * slide that object and fade the light, and a change of Interactable also restyles the button
 * through Dress.
 */
namespace Lexiglade.Look;

/// <summary>A plain button without a highlight or capitals. It sinks when pressed, and lies flat while it is disabled.</summary>
public sealed class PlainButton(string label, Tone tone) : Button
{
    private const float Lip = 4, SinksBy = 3, MovesIn = .08f;

    private readonly Figure lip = new(), face = new(), light = new() { Opacity = 0 };
    private SceneObject top = null!;

    public Text Label { get; private set; } = null!;

    protected override void OnAttached()
    {
        Owner.Add(lip).Look = size => Arts.PlainLip(size, Corner(size), tone, Lip);
        top = Owner.Child("Face").Stretched();
        top.Add(face);
        top.Add(light).Look = size => Arts.Fill(size, Corner(size), (tone == Tone.Birch ? Tone.Moss.Top : Color.White).WithAlpha(.12f));
        Label = top.Text("Label", label, Math.Clamp(Owner.Size.Y * .35f, 19, 28)).Fit(Owner.Size.X - 20);
        // Comes last, because it colours the label made above.
        Dress(off: false);
    }

    protected override void OnStateChanged(ControlState state, bool instant)
    {
        base.OnStateChanged(state, instant);
        // The lip is enabled just while the button is dressed as clickable, so it tells which
        // style is shown and saves needless restyling.
        if (lip.Enabled != Interactable)
            Dress(off: !Interactable);

        double seconds = instant ? 0 : MovesIn;
        light.TweenOpacity(state is ControlState.Highlighted or ControlState.Pressed ? 1 : 0, seconds).Unscaled();
        top.TweenY(state == ControlState.Pressed ? -SinksBy : 0, seconds).Unscaled();
    }

    /// <summary>
    /// A height of 60 gives 18; from about 73 on, the corner stays at 22.
    /// </summary>
    private static float Corner(Vector2 size) => Math.Min(22, size.Y * .3f);

    private void Dress(bool off)
    {
        lip.Enabled = !off;
        face.Look = size => off ? Arts.Fill(size, Corner(size), Palette.PlainInset) : Arts.PlainFace(size, Corner(size), tone);
        Label.Color = off ? Palette.PlainFaint : tone == Tone.Birch ? Palette.Forest : Color.White;
    }
}
