namespace Tessel;

/// <summary>The seeded generator, under the page framework's name.</summary>
public sealed class MSRandom : Corvella.MSRandom
{
    public MSRandom() { }
    public MSRandom(long seed) : base(seed) { }

    /// <summary>If the range is empty, the result has no upper bound.</summary>
    public override int Next(int min, int max) => min + Next(max - min);

    /// <inheritdoc cref="CXCommon.CXTool.GetUniqueIndex"/>
    public int GetUniqueIndex(int max) => CXCommon.CXTool.GetUniqueIndex(max);
}
