namespace Lexiglade.Look;

/// <summary>A place in a ranking: medals for the first three, then numbers up to the last that is told, and a dash for none.</summary>
public sealed class RowPlace(Image medal, Text number, int last) : Component
{
    private static readonly IReadOnlyList<string> Medals = ["medal_gold", "medal_silver", "medal_bronze"];

    public int Value
    {
        get;
        set
        {
            field = value;
            bool hasMedal = value >= 1 && value <= Medals.Count;
            (medal.Owner.Active, number.Owner.Active) = (hasMedal, !hasMedal);
            if (hasMedal)
                medal.ShowIcon(Medals[value - 1]);

            number.Value = value < 1 ? "-" : value > last ? $"{last}+" : $"{value}";
            number.FontSize = number.Value.Length switch { > 3 => 20, 3 => 24, _ => 29 };
        }
    }
}
