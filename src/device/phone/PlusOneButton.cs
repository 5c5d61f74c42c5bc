namespace Lexiglade.Device;

/// <summary>Stands in for the recommendation button that a phone draws over the game. A desktop does not draw it.</summary>
public sealed record PlusOneButton(string Address, int Annotation, int Size, int X, int Y)
{
    private sealed class State
    {
        public PlusOneButton? Shown;
    }

    public static PlusOneButton? Shown { get => Run.State<State>().Shown; set => Run.State<State>().Shown = value; }
}
