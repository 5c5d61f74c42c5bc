namespace Lexiglade.Content.Sounds;

/// <summary>An instrument with its level in decibels, its place from -1 (left) to 1 (right), and its distance (0 to 1).</summary>
public sealed record Voice(string Instrument, double Level = 0, double Pan = 0, double Far = 0.2);

/// <summary>The notes of one voice.</summary>
public sealed record Stave(Voice Voice, IReadOnlyList<Note> Notes);

/// <summary>All that is needed to play one sound of the game: the notes, the room, and the loudness of the result.</summary>
public sealed record Recipe(string Name, double Loudness, double Room, double Length, bool IsMusic, IReadOnlyList<Stave> Staves);
