namespace Q7RPlatform.Transferra;

/// <summary>A data set to upload, or one element of it, by the key of its converter.</summary>
public sealed record UploadClientDataParam(string dataConverterKey, int index = DataObjectBase.Whole);
