namespace Lexiglade.Engine;

/// <summary>A component that knows how much room it would like: a text, a picture, a row. In the units of its object.</summary>
public interface IMeasurable
{
    /// <summary>The width without any wrapping.</summary>
    float PreferredWidth { get; }

    /// <summary>The height at the present width.</summary>
    float PreferredHeight { get; }
}
