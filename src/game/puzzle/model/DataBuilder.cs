using Data;
using Google.Protobuf;

namespace Lexiglade.Puzzle;

/// <summary>Reads and writes the content tree as protobuf, with a reader and a writer for each of its classes.</summary>
public sealed partial class DataBuilder
{
    /// <summary>The key of a class for <see cref="Serialize"/> and <see cref="Deserialize"/>. -1 for other classes.</summary>
    public static int GetKeyImpl(Type type) =>
        Array.IndexOf([typeof(Data.GameData), typeof(Level), typeof(Pack), typeof(Data.Root)], type);

    public void Serialize(int key, object value, CodedOutputStream output)
    {
        switch (key)
        {
            case 0: Write((Data.GameData)value, output); break;
            case 1: Write((Level)value, output); break;
            case 2: Write((Pack)value, output); break;
            case 3: Write((Data.Root)value, output); break;
            default: throw UnknownKey(key);
        }
    }

    /// <summary>Reads a message that runs to the end of the input, into the given node or a new one.</summary>
    public object Deserialize(int key, object? value, WireReader input) => key switch
    {
        0 => Read((Data.GameData?)value, input),
        1 => Read((Level?)value, input),
        2 => Read((Pack?)value, input),
        3 => Read((Data.Root?)value, input),
        _ => throw UnknownKey(key),
    };

    public byte[] ToBytes(object value) => Encode(output => Serialize(GetKeyImpl(value.GetType()), value, output));

    public T FromBytes<T>(byte[] bytes) => (T)Deserialize(GetKeyImpl(typeof(T)), null, new WireReader(bytes));

    private static ArgumentOutOfRangeException UnknownKey(int key) => new(nameof(key), key, "Not a class of the content.");

    /// <summary>Each field's number and wire type, as they stand before its value.</summary>
    private static class Tag
    {
        private const uint Number = 0;
        private const uint Bytes = 2;

        public const uint Key = 100 << 3 | Bytes;

        public const uint GameData = 1 << 3 | Bytes;
        public const uint Packs = 2 << 3 | Bytes;
        public const uint DailyPacks = 3 << 3 | Bytes;
        public const uint EventPacks = 4 << 3 | Bytes;

        public const uint Name = 1 << 3 | Bytes;
        public const uint Reward = 2 << 3 | Number;
        public const uint Levels = 3 << 3 | Bytes;

        public const uint Author = 1 << 3 | Bytes;
        public const uint Index = 2 << 3 | Number;
        public const uint Clue = 3 << 3 | Bytes;
        public const uint Daily = 4 << 3 | Bytes;
        public const uint DailyName = 5 << 3 | Bytes;
        public const uint Size = 6 << 3 | Number;
        public const uint Answers = 7 << 3 | Bytes;
        public const uint Info = 8 << 3 | Bytes;
        public const uint Indices = 9 << 3 | Number;
        public const uint PackedIndices = 9 << 3 | Bytes;
        public const uint Board = 10 << 3 | Bytes;
        public const uint IsHardLevel = 11 << 3 | Number;
    }
}
