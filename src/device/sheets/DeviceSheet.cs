namespace Lexiglade.Device;

/// <summary>A window of the device over the game: what it tells, and what the player can do in it. The game gives it its look.</summary>
public abstract class DeviceSheet
{
    /// <summary>What the open sheet tells has changed.</summary>
    public event Action? Changed;

    /// <summary>Also while a newer sheet covers it.</summary>
    public bool IsOpen => Sheets.Holds(this);

    public void Open() => Sheets.Add(this);

    /// <summary>What Escape and the cross do.</summary>
    public abstract void Cancel();

    /// <summary>Closes the sheet and gives the answer a frame later. Once it is closed this does nothing, so it answers once.</summary>
    protected void Close(Action? answer = null)
    {
        if (Sheets.Remove(this) && answer != null)
            Answer.Later(answer);
    }

    protected void TellChange() => Changed?.Invoke();
}
