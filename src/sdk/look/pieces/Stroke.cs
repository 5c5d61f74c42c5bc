namespace Lexiglade.Look;

/// <summary>A band over the board. Its ends are given as distances from the parent's centre, with y upwards.</summary>
/// <remarks>The running swipe is made of lines, which cost nothing to move; a found word lies still, and is one picture.</remarks>
public sealed class Stroke : Component
{
    private const float FoundOpacity = .7f, HaloWidth = .95f;

    private Line halo = null!, shadow = null!, under = null!, over = null!;
    private SceneObject running = null!;

    /// <summary>The width of a cell. A change takes effect at the next <see cref="Swipe"/> or <see cref="Found"/>.</summary>
    public float Pitch { get; set; }

    /// <summary>A change takes effect at the next <see cref="Swipe"/> or <see cref="Found"/>.</summary>
    public Color Color { get; set; }

    /// <summary>The band of a found word, for a screen that fades it.</summary>
    public Figure Band { get; private set; } = null!;

    /// <summary>Shows the swipe in progress: solid, in a halo.</summary>
    public Stroke Swipe(Vector2 from, Vector2 to)
    {
        (running.Active, Band.Owner.Active) = (true, false);
        float width = Pitch * Arts.BandWidth;
        Lay(halo, Pitch * HaloWidth, Color.WithAlpha(.24f));
        Lay(shadow, width + 3, new Color(.42f, .29f, .12f, .18f));
        Lay(under, width, Arts.BandShade(Color));
        Lay(over, width, Color);
        return this;

        void Lay(Line line, float wide, Color color) => (line.From, line.To, line.Width, line.Color) = (from, to, wide, color);
    }

    /// <summary>Shows a found word, through which the board is still seen.</summary>
    public Stroke Found(Vector2 from, Vector2 to)
    {
        (running.Active, Band.Owner.Active) = (false, true);
        var art = Arts.Band((to - from) * new Vector2(1, -1), Pitch, Color.WithAlpha(1));
        Band.Faded(FoundOpacity).Look = _ => art;
        (Band.Owner.AnchoredPosition, Band.Owner.Size) = ((from + to) / 2, Vector2.Abs(to - from) + new Vector2(Pitch));
        return this;
    }

    public void Clear() => running.Active = Band.Owner.Active = false;

    protected override void OnAttached()
    {
        Band = Owner.Child("Found").Add<Figure>();
        running = Owner.Child("Running");
        halo = running.Child("Halo").Add<Line>();
        shadow = running.Child("Shadow").At(0, -5).Add<Line>();
        under = running.Child("Lip").At(0, -3).Add<Line>();
        over = running.Child("Face").Add<Line>();
        Clear();
    }
}
