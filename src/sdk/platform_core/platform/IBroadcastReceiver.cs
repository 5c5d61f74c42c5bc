namespace Q7RPlatform.Core;

/// <summary>A component that gets the messages of <see cref="Platform.BroadcastMessage"/> while it is shown.</summary>
public interface IBroadcastReceiver
{
    void OnBroadcast(string message, object? argument);
}
