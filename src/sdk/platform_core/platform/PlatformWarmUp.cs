using System.Security.Cryptography;
using Q7RModule.ConfigurationSystem;
using Q7RModule.SimpleJsonBase;

namespace Q7RPlatform.Core;

/// <summary>
/// Makes the slow first uses of the start-up on a worker, and keeps no result. That of the JSON library alone is worth ten frames.
/// </summary>
public static class PlatformWarmUp
{
    /// <summary>The library keeps what it has learnt about a type, so these are the very types and texts that the start-up reads.</summary>
    public static void Rehearse()
    {
        var json = new StandardSimpleJsonSerializer();
        PlatformContext.DeserializeConfigurationTable(Resources.Text(PlatformContext.ConfigurationResource) ?? "");
        json.Serialize(json.Deserialize<Dictionary<string, object?>>(Configuration.LoadJson()));
        SafeConvertUtil.StringToDateTime(SafeConvertUtil.DateTimeToString(DateTime.UnixEpoch));
    }

    /// <summary>The vendor id is a hash, and the first of those loads the system's cryptography library.</summary>
    public static void RehearseVendorId() => MD5.HashData([]);
}
