namespace Lexiglade.Device;

/// <summary>Asks how the player's data may be used, with a switch for each purpose. All others need the first one.</summary>
public sealed class ConsentSheet : DeviceSheet
{
    public const int Purposes = 4;

    private readonly bool[] allowed;
    private readonly Action<string> keep;
    private readonly Action dismissed;

    internal ConsentSheet(string digits, Action<string> keep, Action dismissed)
    {
        allowed = [.. Enumerable.Range(0, Purposes).Select(purpose => digits.StartsWith('1') && digits.ElementAtOrDefault(purpose) == '1')];
        (this.keep, this.dismissed) = (keep, dismissed);
    }

    /// <param name="purpose">The first purpose is 0.</param>
    public bool IsAllowed(int purpose) => allowed[purpose];

    public bool CanSwitch(int purpose) => purpose == 0 || allowed[0];

    public void Switch(int purpose, bool on)
    {
        allowed[purpose] = on;
        if (!allowed[0])
            Array.Clear(allowed);

        TellChange();
    }

    public void AnswerAll(bool allow)
    {
        Array.Fill(allowed, allow);
        TellChange();
        Save();
    }

    public void Save()
    {
        if (IsOpen)
            keep(string.Concat(allowed.Select(on => on ? '1' : '0')));

        Close(dismissed);
    }

    public override void Cancel() => Close(dismissed);
}
