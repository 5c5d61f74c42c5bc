using Lexiglade.Shell;
using Q7RModule.SimpleJsonBase;
using Q7RPlatform.Transferra;

namespace Lexiglade.Accounts;

/// <summary>The base of the converters of the game's six data sets. Each set is one whole, and a restore clears nothing ahead.</summary>
public abstract class GameDataConverter<T>(string key) : DataConverterBase where T : DataObjectBase
{
    public override string Key => key;

    /// <summary>Only with the first page are wallet and levels loaded, mended and, in a new year, reset.</summary>
    public override bool IsReadyToSync => Director.InitEnd;

    public override DataObjectBase LoadFromClient(int index) => Read();
    public override void ClearDataBeforeSaveToClient(Dictionary<string, DataObjectBase> serverDataObjects) { }
    public override void SaveToClient(DataObjectBase dataObject) => Write((T)dataObject);

    public override DataObjectBase LoadFromJsonStr(string jsonStr) =>
        SimpleJsonConverter.Deserialize<T>(jsonStr) ?? throw new FormatException($"The text holds no {key}.");

    protected abstract T Read();
    protected abstract void Write(T data);
}
