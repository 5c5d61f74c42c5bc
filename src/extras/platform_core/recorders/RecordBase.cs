namespace Q7RModule.Recorder;

/// <summary>One typed record under one key of a recorder, loaded at first use.</summary>
public abstract class RecordBase<TRecord>(IRecorder recorder) where TRecord : class, new()
{
    public IRecorder Recorder { get; protected set; } = recorder;
    public TRecord Record => field ??= Load();

    protected abstract string Key { get; }

    /// <summary>Hands the record to the recorder; making that durable is the caller's job.</summary>
    public virtual void Save() => Recorder.Set(Key, Record);

    protected virtual TRecord Load() => Recorder.Get<TRecord?>(Key, null) ?? new TRecord();
}
