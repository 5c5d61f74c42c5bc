using System.Globalization;
using Lexiglade.Store;
using Q7RPlatform.Core;

namespace Lexiglade.Accounts;

/// <summary>Opens the help desk. Does nothing until <see cref="HelpShiftManager"/> has set the callbacks.</summary>
public static class Help
{
    private sealed class State
    {
        public Action? OnShowHelp, OnShowContact;
        public Action<string, string>? OnSetCustomMetaData;
    }

    public static Action? OnShowHelp { get => Own.OnShowHelp; set => Own.OnShowHelp = value; }
    public static Action? OnShowContact { get => Own.OnShowContact; set => Own.OnShowContact = value; }
    public static Action<string, string>? OnSetCustomMetaData { get => Own.OnSetCustomMetaData; set => Own.OnSetCustomMetaData = value; }

    private static State Own => Run.State<State>();

    public static void ShowHelp()
    {
        SetCustomMetaData("purchase_count", Platform.TotalPurchaseCount.ToString(CultureInfo.InvariantCulture));
        SetCustomMetaData("purchase_amount", Platform.TotalPurchaseAmount.ToString(CultureInfo.InvariantCulture));
        OnShowHelp?.Invoke();
    }

    public static void ShowContact() => OnShowContact?.Invoke();
    public static void SetCustomMetaData(string metaKey, string metaValue) => OnSetCustomMetaData?.Invoke(metaKey, metaValue);

    /// <summary>Opens the help desk, and passes it whether the player has paid and how much memory the device has.</summary>
    public static void Contact()
    {
        SetCustomMetaData("kavo_pu", TillMaster.IsRich ? "true" : "false");
        SetCustomMetaData("DeviceMemory", Run.Outside.Facts.MemoryMegabytes.ToString(CultureInfo.InvariantCulture));
        ShowHelp();
    }
}
