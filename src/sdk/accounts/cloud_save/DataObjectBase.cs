namespace Q7RPlatform.Transferra;

/// <summary>One data set's content on its way to or from the cloud. The cloud save never looks inside.</summary>
public abstract class DataObjectBase
{
    /// <summary>The index that stands for a whole set.</summary>
    public const int Whole = -1;

    /// <summary>What it travels under: its converter's key, and for an element "@" and the index.</summary>
    public string Key { get; set; } = "";

    public string ConverterKey { get; set; } = "";
    public int Index { get; set; }

    public abstract string ToJsonStr();
}
