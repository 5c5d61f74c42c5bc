namespace Lexiglade.Device;

/// <summary>Called when the device wants the game to free memory.</summary>
public interface IMemoryListener
{
    /// <param name="level">How urgent the request is.</param>
    /// <param name="pss">How many megabytes the game uses.</param>
    void onTrimMemory(int level, string pss);
}
