/*
 * Writes one payload as a header, a library record, the root value and an end mark. WritePayload
 * handles a single number or bool itself and passes everything else to WriteValue, which calls
 * WriteClass, which calls WriteValue again for each field. Ids are counted up as records begin and
 * are not reset, so an instance serves for one payload.
 */
namespace Lexiglade.Matches;

/// <summary>Writes the few records of [MS-NRBF] that a match's payload needs; the framework only reads that format.</summary>
internal sealed class PayloadWriter(Stream stream, Func<Type, bool> mayTravel) : BinaryWriter(stream)
{
    /// <summary>
    /// The header names RootId as the root, so the root must be the first record to take an id.
    /// LibraryId sits at the far end of the range, away from the counted ids.
    /// </summary>
    private const int RootId = 1, LibraryId = int.MaxValue;
    /// <summary>
    /// Fields are all marked as objects, so a number in a field is written as a record that names
    /// its own type.
    /// </summary>
    private const byte PrimitiveMember = 0, ObjectMember = 2;

    private int lastId;

    /// <summary>
    /// These numbers, and those of Primitive, are fixed by the format and must not change.
    /// </summary>
    private enum Record : byte
    {
        Header = 0, SystemClass = 4, Class = 5, Text = 6, TypedPrimitive = 8, Null = 10, End = 11, Library = 12, PrimitiveArray = 15,
    }

    private enum Primitive : byte { Boolean = 1, Byte = 2, Double = 6, Int32 = 8, Int64 = 9, Single = 11 }

    public void WritePayload(object payload)
    {
        Write((byte)Record.Header);
        // The root's id, the header's id, then the format's major and minor version.
        foreach (int number in new[] { RootId, -1, 1, 0 })
            Write(number);

        Write((byte)Record.Library);
        Write(LibraryId);
        Write("Match101");
        if (payload.GetType().IsPrimitive)
        {
            // The format stores a single number as a class with one member.
            BeginClass(Record.SystemClass, payload.GetType(), ["m_value"], PrimitiveMember);
            WritePrimitive(payload);
        }
        else
        {
            WriteValue(payload, depth: 0);
        }

        Write((byte)Record.End);
    }

    /// <summary>
    /// No references are written: an object met twice is written twice, and a cycle ends at the
    /// nesting limit with an exception.
    /// </summary>
    private void WriteValue(object? value, int depth)
    {
        switch (value)
        {
            case null:
                Write((byte)Record.Null);
                break;
            case string text:
                Begin(Record.Text);
                Write(text);
                break;
            case byte[] bytes:
                BeginArray(bytes.Length, Primitive.Byte);
                Write(bytes);
                break;
            case int[] numbers:
                BeginArray(numbers.Length, Primitive.Int32);
                Array.ForEach(numbers, Write);
                break;
            case ValueType:
                Write((byte)Record.TypedPrimitive);
                WritePrimitive(value);
                break;
            default:
                WriteClass(value, depth);
                break;
        }
    }

    private void WriteClass(object value, int depth)
    {
        // The root has depth 0, so depth 32 still passes and 33 throws. MatchWire's reader has the
        // same limit.
        if (!mayTravel(value.GetType()) || depth > MatchWire.DeepestNesting)
            throw new ArgumentException($"{value.GetType()} is not declared for matches, or lies too deep.");

        var fields = MatchWire.FieldsOf(value.GetType());
        // Names and values both follow the order of this one array, which is how a value is
        // matched to its name.
        BeginClass(Record.Class, value.GetType(), [.. fields.Select(field => field.Name)], ObjectMember);
        Write(LibraryId);
        foreach (var field in fields)
            WriteValue(field.GetValue(value), depth + 1);
    }

    /// <summary>
    /// The write is held back in a delegate so that the type's byte goes out before the value.
    /// </summary>
    private void WritePrimitive(object value)
    {
        (Primitive Kind, Action Write) form = value switch
        {
            bool flag => (Primitive.Boolean, () => Write(flag)),
            int number => (Primitive.Int32, () => Write(number)),
            long number => (Primitive.Int64, () => Write(number)),
            float number => (Primitive.Single, () => Write(number)),
            double number => (Primitive.Double, () => Write(number)),
            _ => throw new ArgumentException($"{value.GetType()} cannot travel in a match."),
        };
        Write((byte)form.Kind);
        form.Write();
    }

    /// <summary>
    /// Only for records that carry an id; null and typed primitives have none.
    /// </summary>
    private void Begin(Record record)
    {
        Write((byte)record);
        Write(++lastId);
    }

    private void BeginArray(int length, Primitive kind)
    {
        Begin(Record.PrimitiveArray);
        Write(length);
        Write((byte)kind);
    }

    private void BeginClass(Record record, Type type, string[] members, byte memberKind)
    {
        Begin(record);
        Write(MatchWire.NameOf(type));
        Write(members.Length);
        Array.ForEach(members, Write);
        // The format wants all the names first, then all the kinds.
        Array.ForEach(members, _ => Write(memberKind));
    }
}
