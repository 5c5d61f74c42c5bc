namespace Lexiglade.Content.Sounds;

/// <summary>Something that turns a note into sound.</summary>
public abstract class Instrument
{
    /// <summary>
    /// Adds the note to the tape. All noise comes from <paramref name="chance"/>, so a recipe always gives the same file.
    /// </summary>
    public abstract void Play(Note note, Tape tape, Random chance);

    /// <summary>Returns the volume of both sides for a note. Low notes sound a little to the left, as on a keyboard.</summary>
    protected static (float Left, float Right) SeatOf(Note note) => Tape.Seat((note.Pitch - 71) / 60);

    protected static double Noise(Random chance) => 2 * chance.NextDouble() - 1;
}
