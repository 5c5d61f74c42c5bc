using System.Security.Cryptography;
using Q7RModule.ConfigurationSystem;
using Q7RModule.SimpleJsonBase;

namespace Q7RPlatform.Core;

/// <summary>
/// Runs code that is slow at its first use on a worker thread, ahead of the start-up. For the JSON library alone this saves ten frames.
/// </summary>
public static class PlatformWarmUp
{
    /// <summary>Reads the same types and texts as the start-up, because the JSON library remembers each type.</summary>
    public static void Rehearse()
    {
        var json = new StandardSimpleJsonSerializer();
        PlatformContext.DeserializeConfigurationTable(Resources.Text(PlatformContext.ConfigurationResource) ?? "");
        json.Serialize(json.Deserialize<Dictionary<string, object?>>(Configuration.LoadJson()));
        SafeConvertUtil.StringToDateTime(SafeConvertUtil.DateTimeToString(DateTime.UnixEpoch));
    }

    /// <summary>Computes any hash, because the first one loads the system's cryptography library. The vendor id is a hash.</summary>
    public static void RehearseVendorId() => MD5.HashData([]);
}
