namespace Q7RPlatform.Transferra;

/// <summary>Reads one data set from the device's state, and writes it back. For the main thread only.</summary>
public abstract class DataConverterBase
{
    internal const char IndexMark = '@';

    public abstract string Key { get; }

    /// <summary>Whether the state that the set is read from has been loaded.</summary>
    public abstract bool IsReadyToSync { get; }

    public abstract DataObjectBase LoadFromClient(int index);

    /// <summary>Called on every converter before the first set of a restore is written.</summary>
    public abstract void ClearDataBeforeSaveToClient(Dictionary<string, DataObjectBase> serverDataObjects);

    public abstract void SaveToClient(DataObjectBase dataObject);

    /// <summary>The inverse of <see cref="DataObjectBase.ToJsonStr"/>. Throws if the text is not such a set.</summary>
    public abstract DataObjectBase LoadFromJsonStr(string jsonStr);

    public virtual List<int> GetAllClientDataIndices() => [DataObjectBase.Whole];

    public DataObjectBase LoadFromClientWithSetAdditionalInfo(int index) => Labelled(LoadFromClient(index), index);

    public DataObjectBase LoadFromJsonStrWithSetAdditionalInfo(string jsonStr, int index)
    {
        new ArgumentCheck(nameof(DataConverterBase)).NotEmpty(jsonStr);
        return Labelled(LoadFromJsonStr(jsonStr), index);
    }

    private DataObjectBase Labelled(DataObjectBase data, int index)
    {
        data.Key = index == DataObjectBase.Whole ? Key : FormattableString.Invariant($"{Key}{IndexMark}{index}");
        (data.ConverterKey, data.Index) = (Key, index);
        return data;
    }
}
