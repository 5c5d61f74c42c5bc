namespace Lexiglade.Look;

/// <summary>Something that is won, bought or paid, as it is shown: its icon and how much of it.</summary>
public sealed record Good(string Icon, string Count);
