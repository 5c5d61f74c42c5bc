namespace Lexiglade.Content.Sounds;

/// <summary>
/// A player's place: the instrument, its level in decibels, its seat from -1 (left) to 1 (right), how far off it stands (0 to 1).
/// </summary>
public sealed record Voice(string Instrument, double Level = 0, double Pan = 0, double Far = 0.2);

/// <summary>All that one player plays.</summary>
public sealed record Stave(Voice Voice, IReadOnlyList<Note> Notes);

/// <summary>One sound of the game, ready to be played: who plays what, in which room, how loud in the end.</summary>
public sealed record Recipe(string Name, double Loudness, double Room, double Length, bool IsMusic, IReadOnlyList<Stave> Staves);
