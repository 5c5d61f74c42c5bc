/*
 * Sends one NTP request over the network and reads the server's transmit time from the reply.
 * GetTime resolves the host name, exchanges the packets and leaves the decoding to
 * ParseNetworkTime. An unresolved name, a socket error, a cancelled exchange or a short reply
 * gives a result whose success is false.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;

namespace Lexiglade.Net;

/// <summary>A public time server, asked by NTP.</summary>
public sealed class GoogleNTPTimeGetter(string hostName) : BaseTimeGetter
{
    private const int Port = 123, PacketLength = 48, TransmitStamp = 40;

    /// <summary>The first byte of an NTP request: no leap warning, version 3, client mode.</summary>
    private const byte Greeting = 0x1B;

    private static readonly DateTime Epoch = new(1900, 1, 1, 0, 0, 0, DateTimeKind.Utc);
    private static readonly TimeSpan Patience = TimeSpan.FromMilliseconds(500);

    public override async Task<FetchedTime> GetTime()
    {
        if (await WebRequestHelper.ResolveIPv4(hostName) is not { } address)
            return default;

        byte[] request = new byte[PacketLength];
        request[0] = Greeting;
        try
        {
            byte[] reply = await Run.Outside.Sockets.Exchange(new IPEndPoint(address, Port), request, Patience);
            // The transmit stamp fills bytes 40 to 47, so a shorter reply could not be sliced.
            return reply.Length < PacketLength ? default : ParseNetworkTime(reply);
        }
        catch (Exception error) when (error is SocketException or OperationCanceledException)
        {
            return default;
        }
    }

    private static FetchedTime ParseNetworkTime(ReadOnlySpan<byte> reply)
    {
        ulong seconds = BinaryPrimitives.ReadUInt32BigEndian(reply[TransmitStamp..]);
        ulong fraction = BinaryPrimitives.ReadUInt32BigEndian(reply[(TransmitStamp + 4)..]);
        // The fraction counts parts of 2^32: 0x80000000 * 1000 >> 32 gives 500 milliseconds. The
        // products need 64 bits.
        var time = Epoch.AddMilliseconds(seconds * 1000 + (fraction * 1000 >> 32));
        // A stamp of zero leaves the time at the epoch and counts as a failure.
        return time == Epoch ? new FetchedTime(false, Run.Clock.UtcNow) : new FetchedTime(true, time);
    }
}
