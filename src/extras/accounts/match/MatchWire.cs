using System.Formats.Nrbf;
using System.Reflection;

namespace Lexiglade.Matches;

/// <summary>The bytes of a match's message: its command, then its payload in the format [MS-NRBF].</summary>
/// <remarks>
/// A value is a text, a bool, an int, a long, a float, a double, an array of bytes or ints, or a declared class, of which the public
/// fields travel. The other side's bytes never choose a type: a name in them is only compared with those that were declared.
/// </remarks>
public static class MatchWire
{
    internal const int DeepestNesting = 32;

    private sealed class State
    {
        public readonly Dictionary<string, Func<object>> Declared = [];
    }

    private static Dictionary<string, Func<object>> Declared => Run.State<State>().Declared;

    /// <summary>Lets a class travel, as a message, as a player's data, or inside another.</summary>
    public static void Declare<T>() where T : class, new() => Declared[NameOf(typeof(T))] = () => new T();

    /// <exception cref="ArgumentException">The payload holds something that cannot travel.</exception>
    public static byte[] Write(PACKET cmd, object payload)
    {
        using var bytes = new MemoryStream();
        bytes.WriteByte((byte)cmd);
        using var writer = new PayloadWriter(
            bytes, type => type == typeof(MatchImplBase.ReadyPacket) || Declared.ContainsKey(NameOf(type)));
        writer.WritePayload(payload);
        return bytes.ToArray();
    }

    /// <summary>Returns the payload of a message. If it does not fit its command, logs a warning and returns null.</summary>
    public static object? Read(byte[] message)
    {
        try
        {
            if (message.Length == 0)
                throw new InvalidDataException("It is empty.");

            var root = NrbfDecoder.Decode(new MemoryStream(message, 1, message.Length - 1));
            var reader = new Reader(budget: message.Length);
            return ((PACKET)message[0], root) switch
            {
                (PACKET.READY, ClassRecord record) when record.TypeName.FullName == NameOf(typeof(MatchImplBase.ReadyPacket)) =>
                    reader.Fill(new MatchImplBase.ReadyPacket(), record, depth: 0),
                (PACKET.REMATCH, PrimitiveTypeRecord<int> answer) => answer.Value,
                (PACKET.READY or PACKET.REMATCH, _) => throw Unexpected(root),
                _ => reader.Value(root, depth: 0),
            };
        }
        catch (Exception error)
        {
            // The decoder throws many types of exceptions for bytes that it cannot read.
            Debugger.Warning($"Match101.A message is dropped: {error.Message}");
            return null;
        }
    }

    internal static string NameOf(Type type) => type.FullName!;
    internal static FieldInfo[] FieldsOf(Type type) => type.GetFields(BindingFlags.Public | BindingFlags.Instance);

    private static InvalidDataException Unexpected(SerializationRecord record) => new($"{record.TypeName.FullName} is not expected.");

    /// <param name="budget">The most objects to make. Records may refer to each other, so a short message could expand without end.</param>
    private sealed class Reader(int budget)
    {
        public object? Value(object? raw, int depth) => raw switch
        {
            null or string or bool or int or long or float or double => raw,
            PrimitiveTypeRecord plain => Value(plain.Value, depth),
            SZArrayRecord<byte> bytes => bytes.GetArray(),
            SZArrayRecord<int> numbers => numbers.GetArray(),
            ClassRecord record when Declared.TryGetValue(record.TypeName.FullName, out var make) => Fill(make(), record, depth),
            SerializationRecord other => throw Unexpected(other),
            _ => throw new InvalidDataException($"{raw.GetType()} is not expected."),
        };

        public object Fill(object made, ClassRecord record, int depth)
        {
            var fields = FieldsOf(made.GetType());
            if (depth > DeepestNesting || --budget < 0 || record.MemberNames.Count() != fields.Length)
                throw new InvalidDataException($"{made.GetType().Name} is malformed.");

            foreach (var field in fields)
            {
                // SetValue would turn a missing number into 0.
                object? value = Value(record.GetRawValue(field.Name), depth + 1);
                if (value == null && field.FieldType.IsPrimitive)
                    throw new InvalidDataException($"{made.GetType().Name} has no {field.Name}.");

                field.SetValue(made, value);
            }

            return made;
        }
    }
}
