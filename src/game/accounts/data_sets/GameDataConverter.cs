using Lexiglade.Shell;
using Q7RModule.SimpleJsonBase;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>Base class of the converters between the game's state and its data sets in the cloud save.</summary>
public abstract class GameDataConverter<T>(string key) : DataConverterBase where T : DataObjectBase
{
    public override string Key => key;

    /// <summary>True from the first page on. Before, the wallet and the levels may not be loaded or repaired yet.</summary>
    public override bool IsReadyToSync => Director.InitEnd;

    public override DataObjectBase LoadFromClient(int index) => Read();
    public override void ClearDataBeforeSaveToClient(Dictionary<string, DataObjectBase> serverDataObjects) { }
    public override void SaveToClient(DataObjectBase dataObject) => Write((T)dataObject);

    public override DataObjectBase LoadFromJsonStr(string jsonStr) =>
        SimpleJsonConverter.Deserialize<T>(jsonStr) ?? throw new FormatException($"The text holds no {key}.");

    protected abstract T Read();
    protected abstract void Write(T data);
}
