namespace Q7RPlatform.Transferra;

/// <summary>A data set to upload, by the key of its converter; the index -1 stands for the whole set.</summary>
public sealed record UploadClientDataParam(string dataConverterKey, int index = -1);
