namespace Q7RModule.Utility;

/// <summary>Helpers for texts.</summary>
public static class StringExtension
{
    /// <summary>Returns a hash that is the same in every run and on every machine, unlike the framework's.</summary>
    public static ulong Hash(this string text) => text.Aggregate(5381UL, (hash, unit) => unchecked(hash * 33 + unit));

    /// <summary>The console has no colours, so the text stays as it is.</summary>
    public static string Color(this string text, DebugColor color) => text;

    public static string WrapLog(this string text, bool clearFixes = false)
    {
        string line = GlobalLogWrapper.Prefix + text + GlobalLogWrapper.Postfix;
        if (clearFixes)
            GlobalLogWrapper.Reset();

        return line;
    }

    /// <summary>Reads a list like "1,3,5-9,12-"; the limits fill in open ends only. A bad piece is logged and passed over.</summary>
    public static IEnumerable<int> QueryToIndices(this string query, int min, int max)
    {
        foreach (string piece in query.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            if (ReadRange(piece, min, max, out int first, out int last) is { } complaint)
            {
                Log.Info(complaint);
                Log.Info($"{piece}은 변환할 수 없습니다.");
                continue;
            }

            for (long index = first; index <= last; index++)
                yield return (int)index;
        }
    }

    /// <summary>Returns a description of the mistake, or null.</summary>
    private static string? ReadRange(string piece, int min, int max, out int first, out int last)
    {
        (first, last) = (min, max);
        if (int.TryParse(piece, out int single))
        {
            first = last = single;
            return null;
        }

        if (piece.Split('-') is not [var from, var to])
            return $"나눠진 부분이 하이픈으로 연결되어 있지 않습니다: {piece}";

        if (from.Length > 0 && !int.TryParse(from, out first))
            return $"하이픈 앞을 숫자로 변환할 수 없습니다: {piece} -> {from}";

        if (to.Length > 0 && !int.TryParse(to, out last))
            return $"하이픈 뒤를 숫자로 변환할 수 없습니다: {piece} -> {to}";

        return last < first ? $"시작 숫자가 뒤 숫자보다 큽니다. {piece}" : null;
    }
}
