using System.Globalization;

namespace Lexiglade.Puzzle;

/// <summary>How an answer lies: along which axis, and whether it reads against it. A level spells this "2,O" or "3,R".</summary>
public readonly record struct Placement(ANSWER_AXIS Axis, bool IsReverse)
{
    public static Placement LeftToRight => new(ANSWER_AXIS.VERTICAL, false);

    /// <summary>From one cell of the axis to the next, whichever way the answer reads.</summary>
    public Point Step => RoreZururo.GetAnswerAxisValue(Axis);

    public static Placement Parse(string info)
    {
        string[] parts = info.Split(',');
        var axis = int.TryParse(parts[0], CultureInfo.InvariantCulture, out int number) ? (ANSWER_AXIS)number : ANSWER_AXIS.NONE;
        return new Placement(axis, parts is [_, "R", ..]);
    }

    /// <summary>Turns the answer to the next axis or the previous one. The first and the last axis are the ends.</summary>
    public Placement Turned(bool up) =>
        this with { Axis = (ANSWER_AXIS)Math.Clamp((int)Axis + (up ? 1 : -1), (int)ANSWER_AXIS.HORIZONTAL, (int)ANSWER_AXIS.DIAGONAL_UP) };

    public Placement Reversed() => this with { IsReverse = !IsReverse };

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{(int)Axis},{(IsReverse ? 'R' : 'O')}");
}
