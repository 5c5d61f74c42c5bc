using System.Text;
using Google.Protobuf;

namespace Lexiglade.Puzzle;

/// <summary>Walks through the fields of one protobuf message.</summary>
/// <remarks>The protobuf library has a fast reader for generated classes only. Its other one cannot stop after a nested message.</remarks>
public ref struct WireReader(ReadOnlySpan<byte> message)
{
    private ReadOnlySpan<byte> rest = message;

    public readonly bool IsAtEnd => rest.IsEmpty;

    public uint ReadTag() => (uint)ReadVarint();

    public int ReadInt32() => (int)ReadVarint();

    public bool ReadBool() => ReadVarint() != 0;

    public string ReadString() => Encoding.UTF8.GetString(Take(ReadVarint()));

    /// <summary>A nested message, or a packed run of numbers.</summary>
    public WireReader ReadNested() => new(Take(ReadVarint()));

    /// <summary>Passes over the value of a field that this version does not know.</summary>
    public void Skip(uint tag)
    {
        switch (WireFormat.GetTagWireType(tag))
        {
            case var _ when WireFormat.GetTagFieldNumber(tag) == 0: throw Damaged("a field has no number");
            case WireFormat.WireType.Varint: ReadVarint(); break;
            case WireFormat.WireType.Fixed32: Take(4); break;
            case WireFormat.WireType.Fixed64: Take(8); break;
            case WireFormat.WireType.LengthDelimited: Take(ReadVarint()); break;
            default: throw Damaged("a field is of no known type");
        }
    }

    private static InvalidDataException Damaged(string why) => new($"The content is damaged: {why}.");

    // Nearly every tag and length is a single byte.
    private ulong ReadVarint() => rest is [< 0x80, ..] ? Take(1)[0] : ReadLongVarint();

    private ulong ReadLongVarint()
    {
        ulong value = 0;
        for (int shift = 0; shift < 64; shift += 7)
        {
            byte next = Take(1)[0];
            value |= (ulong)(next & 0x7F) << shift;
            if (next < 0x80)
                return value;
        }

        throw Damaged("a number does not end");
    }

    private ReadOnlySpan<byte> Take(ulong count)
    {
        if (count > (ulong)rest.Length)
            throw Damaged("it ends inside a field");

        var taken = rest[..(int)count];
        rest = rest[(int)count..];
        return taken;
    }
}
