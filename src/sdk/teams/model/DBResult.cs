namespace Q7RPlatform.Covey;

/// <summary>The result of a team operation. It succeeded if the error is None, and otherwise the data is empty.</summary>
public record struct DBResult(DBErrorCode error)
{
    public override readonly string ToString() => $"DBResult error:{error}";
}

/// <inheritdoc cref="DBResult"/>
public record struct DBResult<T>(DBErrorCode error, T data)
{
    public DBResult(T data) : this(DBErrorCode.None, data) { }

    public override readonly string ToString() => new DBResult(error).ToString();
}

/// <inheritdoc cref="DBResult"/>
public record struct DBResult<T1, T2>(DBErrorCode error, T1 data1, T2 data2)
{
    public DBResult(T1 data1, T2 data2) : this(DBErrorCode.None, data1, data2) { }

    public override readonly string ToString() => new DBResult(error).ToString();
}
