namespace Q7RModule.Recorder;

/// <summary>One typed record under one key of a recorder, loaded at first use.</summary>
public abstract class RecordBase<TRecord>(IRecorder recorder) where TRecord : class, new()
{
    public IRecorder Recorder { get; protected set; } = recorder;
    public TRecord Record => field ??= Load();

    protected abstract string Key { get; }

    /// <summary>Gives the record to the recorder. The caller must call <see cref="IRecorder.SaveAll"/> to write it to the disk.</summary>
    public virtual void Save() => Recorder.Set(Key, Record);

    protected virtual TRecord Load() => Recorder.Get<TRecord?>(Key, null) ?? new TRecord();
}
