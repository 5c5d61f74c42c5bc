/*
 * Picks the colour for a control's state from an init-only record, whose defaults can be replaced
 * singly in an initializer or a with expression.
 */
namespace Lexiglade.Engine;

public enum ControlState { Normal, Highlighted, Pressed, Selected, Disabled }

/// <summary>The colours by which a control's graphic is multiplied, one for each state.</summary>
public sealed record Tints
{
    public Color Normal { get; init; } = Color.White;
    public Color Highlighted { get; init; } = new(.96f, .96f, .96f);
    public Color Pressed { get; init; } = new(.78f, .78f, .78f);
    public Color Selected { get; init; } = Color.White;
    public Color Disabled { get; init; } = new(.78f, .78f, .78f, .5f);
    public float FadeSeconds { get; init; } = .1f;

    /// <summary>
    /// Normal has no arm of its own: it and undefined values reach the last one, as would a newly
    /// added state.
    /// </summary>
    public Color this[ControlState state] => state switch
    {
        ControlState.Highlighted => Highlighted,
        ControlState.Pressed => Pressed,
        ControlState.Selected => Selected,
        ControlState.Disabled => Disabled,
        _ => Normal,
    };
}
