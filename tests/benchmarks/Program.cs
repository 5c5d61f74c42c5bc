using Lexiglade.Benchmarks;

if (args is [BareWindow.Option])
    return BareWindow.Show();
if (args is [TimedGame.Option, var visit, var store])
    return TimedGame.Play(visit, store);

// Words on the command line choose the measurements whose names contain one of them.
var chosen = Measurements.All
    .Where(each => args.Length == 0 || args.Any(word => each.Name.Contains(word, StringComparison.OrdinalIgnoreCase)))
    .ToList();

if (chosen.Count == 0)
{
    Console.Error.WriteLine($"No such measurement. There are: {string.Join(", ", Measurements.All.Select(each => each.Name))}");
    return 2;
}

var table = new Table(Console.Out);
foreach (var measurement in chosen)
{
    table.Heading(measurement.Name);
    measurement.Measure(table);
}

return 0;
