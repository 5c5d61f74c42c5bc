using System.Globalization;
using Lexiglade.Net;

namespace Q7RPlatform.Transferra;

// Collecting the device's data sets, reading the server's, and restoring them.
public partial class TransferraHelper
{
    public static int GetAllDataKeyCounts() => Own.Converters.Values.Sum(converter => converter.GetAllClientDataIndices().Count);

    public static Dictionary<string, DataObjectBase> GetAllClientDataObjects() => Own.Converters.Values
        .SelectMany(converter => converter.GetAllClientDataIndices().Select(converter.LoadFromClientWithSetAdditionalInfo))
        .ToDictionary(data => data.Key);

    public static Dictionary<string, string> SerializeAllClientData() =>
        GetAllClientDataObjects().ToDictionary(set => set.Key, set => set.Value.ToJsonStr());

    /// <summary>Reads data sets from their JSON texts. Leaves out a set that no converter can read.</summary>
    public static Dictionary<string, DataObjectBase>? DeserializeWithDataObjects(Dictionary<string, string>? jsonDatas)
    {
        if (!IsGiven(jsonDatas, "ConvertJsonDataToDataObject jsonDatas"))
            return null;

        Dictionary<string, DataObjectBase> objects = [];
        foreach (var (key, json) in jsonDatas)
        {
            if (ConvertJsonDataToDataObject(key, json) is { } data)
                objects[data.Key] = data;
        }

        return objects;
    }

    /// <summary>Writes the sets to the device. All are saved together, so a kill leaves either the old copy or the new one.</summary>
    /// <remarks>The sets are written in the order in which their converters were added, since one set may build on another.</remarks>
    public static void SaveToClient(Dictionary<string, DataObjectBase>? dataObjects)
    {
        if (dataObjects == null)
        {
            Debugger.Log("SaveToClient :: dataObjects is null");
            return;
        }

        using var together = Preferences.SaveTogether();
        foreach (var converter in Own.Converters.Values)
            converter.ClearDataBeforeSaveToClient(dataObjects);

        foreach (var data in dataObjects.Values.OrderBy(data => Own.Converters.IndexOf(data.ConverterKey)))
            Own.Converters[data.ConverterKey].SaveToClient(data);

        Preferences.Save();
    }

    /// <summary>Restores the server's copy. Its stamp says that the device holds this copy, so both are saved together.</summary>
    private static void TakeServerData(Dictionary<string, DataObjectBase> serverData, string? stamp)
    {
        var received = serverData.ToDictionary(set => set.Key, set => set.Value.ToJsonStr());
        using (Preferences.SaveTogether())
        {
            SaveToClient(serverData);
            SetLastUpdatedAt(stamp);

            // The device's progress no longer continues what it has uploaded to other servers.
            ServerEntries.DeleteElsewhere(StampKey, OwnStamps.Key);
            IsConflictUndecided = false;
        }

        // The converters may have added values of this device.
        UploadWhatIsMissing(received);
    }

    private static DataObjectBase? ConvertJsonDataToDataObject(string dataKey, string jsonStr)
    {
        ExpectText(dataKey, "ConvertJsonDataToDataObject dataKey");
        ExpectText(jsonStr, "ConvertJsonDataToDataObject jsonStr");
        try
        {
            if (Own.Converters.TryGetValue(dataKey, out var converter))
                return converter.LoadFromJsonStrWithSetAdditionalInfo(jsonStr, DataObjectBase.Whole);

            return dataKey.Split(DataConverterBase.IndexMark) is [var name, var index, ..]
                && Own.Converters.TryGetValue(name, out converter)
                ? converter.LoadFromJsonStrWithSetAdditionalInfo(jsonStr, int.Parse(index, CultureInfo.InvariantCulture))
                : null;
        }
        catch (Exception error)
        {
            Debugger.Assert(false, $"TransferraHelper.ConvertJsonDataToDataObject exception {error.Message}");
            Debugger.Error($"TransferraHelper : ConvertJsonDataToDataObject exception {error.Message}");
            return null;
        }
    }
}
