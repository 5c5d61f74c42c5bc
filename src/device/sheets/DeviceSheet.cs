namespace Lexiglade.Device;

/// <summary>A window of the device above the game. This class has its data and actions, and the game draws it.</summary>
public abstract class DeviceSheet
{
    /// <summary>Raised when the data of the open sheet has changed.</summary>
    public event Action? Changed;

    /// <summary>Also true while a newer sheet covers this one.</summary>
    public bool IsOpen => Sheets.Holds(this);

    public void Open() => Sheets.Add(this);

    /// <summary>Called for Escape and for the cross.</summary>
    public abstract void Cancel();

    /// <summary>Closes the sheet, and sends the answer one frame later. Does nothing if the sheet is already closed.</summary>
    protected void Close(Action? answer = null)
    {
        if (Sheets.Remove(this) && answer != null)
            Answer.Later(answer);
    }

    protected void TellChange() => Changed?.Invoke();
}
