namespace Lexiglade.Puzzle;

/// <summary>The game's content: <c>Root.Data.packs[0].levels[0]</c> is its first level.</summary>
public sealed class Root : DataContainer<Data.Root>;
