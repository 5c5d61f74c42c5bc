using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Q7RPlatform.Core;

namespace Q7RModule.Utility;

/// <summary>Divides the players into random groups. A player always gets into the same group.</summary>
public static class UserUniqueIndex
{
    private sealed class State
    {
        public readonly byte[] HashedVid = MD5.HashData(Encoding.ASCII.GetBytes(Profile.VID));
    }

    public static byte[] HashedVid => Run.State<State>().HashedVid;

    /// <summary>From 0 up to but without <paramref name="max"/>.</summary>
    public static int GetUniqueIndex(int max)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(max);
        return (int)(Math.Abs((long)BinaryPrimitives.ReadInt32LittleEndian(HashedVid)) % max);
    }
}
