namespace Lexiglade.Device;

/// <summary>The game service's list of best scores or achievements.</summary>
public sealed class ScoreSheet(string title, IReadOnlyList<(string Name, string Value)> rows, Action closed) : DeviceSheet
{
    public string Title => title;
    public IReadOnlyList<(string Name, string Value)> Rows => rows;

    public override void Cancel() => Close(closed);
}
