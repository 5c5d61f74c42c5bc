using System.Globalization;
using Lexiglade.Store;

namespace Lexiglade.Accounts;

/// <summary>The help desk. The game has none so far, so nothing opens.</summary>
public static class Help
{
    private sealed class State
    {
        public bool IsAvailable;
    }

    /// <summary>Without it, nothing offers the player to write to us.</summary>
    public static bool IsAvailable { get => Run.State<State>().IsAvailable; internal set => Run.State<State>().IsAvailable = value; }

    public static void SetCustomMetaData(string key, string value) { }
    public static void ShowHelp() { }

    /// <summary>Opens the help desk, which is told whether the player pays and how much memory the device has.</summary>
    public static void Contact()
    {
        SetCustomMetaData("kavo_pu", TillMaster.IsRich ? "true" : "false");
        SetCustomMetaData("DeviceMemory", Run.Outside.Facts.MemoryMegabytes.ToString(CultureInfo.InvariantCulture));
        ShowHelp();
    }
}
