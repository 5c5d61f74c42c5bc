namespace Q7RPlatform.Transferra;

/// <summary>One data set's content on its way to or from the cloud. The cloud save never looks inside.</summary>
public abstract class DataObjectBase
{
    /// <summary>The index that stands for a whole set.</summary>
    public const int Whole = -1;

    /// <summary>The set's name in requests: the converter's key, followed by "@" and the index for a single element.</summary>
    public string Key { get; set; } = "";

    public string ConverterKey { get; set; } = "";
    public int Index { get; set; }

    public abstract string ToJsonStr();
}
