namespace Lexiglade.Device;

/// <summary>Hears when the device asks the game to give memory back.</summary>
public interface IMemoryListener
{
    /// <param name="level">How urgent it is.</param>
    /// <param name="pss">The megabytes that the game holds.</param>
    void onTrimMemory(int level, string pss);
}
