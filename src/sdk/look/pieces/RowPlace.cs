namespace Lexiglade.Look;

/// <summary>A place in a ranking: medals for the first three, then numbers up to <see cref="Last"/>, and a dash for none.</summary>
public sealed class RowPlace(Image medal, Text number) : Component
{
    private static readonly IReadOnlyList<string> Medals = ["medal_gold", "medal_silver", "medal_bronze"];

    /// <summary>Places after this one show this number with a plus sign. -1 means no limit.</summary>
    public int Last { get; set; }

    public bool ShowsMedals { get; set; } = true;

    /// <summary>Set <see cref="Last"/> and <see cref="ShowsMedals"/> before this.</summary>
    public int Value
    {
        get;
        set
        {
            field = value;
            bool hasMedal = ShowsMedals && value >= 1 && value <= Medals.Count;
            (medal.Owner.Active, number.Owner.Active) = (hasMedal, !hasMedal);
            if (hasMedal)
                medal.ShowIcon(Medals[value - 1]);

            number.Value = value < 1 ? "-" : value > Last && Last != -1 ? $"{Last}+" : $"{value}";
            number.FontSize = number.Value.Length switch { > 3 => 20, 3 => 24, _ => 29 };
        }
    }
}
