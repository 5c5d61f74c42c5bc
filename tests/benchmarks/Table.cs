using System.Globalization;

namespace Lexiglade.Benchmarks;

/// <summary>The table of results. A missed goal is marked but fails nothing, because other programs can disturb a measurement.</summary>
internal sealed class Table
{
    private readonly TextWriter output;

    public Table(TextWriter output)
    {
        this.output = output;
        Print("", "ours", "bare", "ratio", "goal", "");
    }

    public void Heading(string name) => output.WriteLine(name);

    /// <summary>Our cost beside that of the bare library doing its work; the goal is the highest ratio that will do.</summary>
    public void Ratio(string what, double ours, double bare, double? goal, string unit = "ms") =>
        Print(what, Write(ours, unit), Write(bare, unit), Write(ours / bare, "x"), Write(goal, "x"), Verdict(ours / bare, goal));

    /// <summary>A figure that has nothing to be compared with; the goal is the most that will do.</summary>
    public void Figure(string what, double ours, double? goal, string unit) =>
        Print(what, Write(ours, unit), "", "", Write(goal, unit), Verdict(ours, goal));

    public void Skipped(string why) => output.WriteLine($"  not measured: {why}");

    private static string Write(double? value, string unit) =>
        value == null ? "" : value.Value.ToString(value < 1 ? "0.### " : value < 100 ? "0.## " : "0 ", CultureInfo.InvariantCulture) + unit;

    private static string Verdict(double value, double? goal) => goal == null ? "" : value <= goal ? "met" : "MISSED";

    private void Print(string what, string ours, string bare, string ratio, string goal, string verdict) =>
        output.WriteLine($"  {what,-52}{ours,14}{bare,14}{ratio,10}{goal,10}  {verdict}".TrimEnd());
}
