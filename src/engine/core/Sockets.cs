using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Lexiglade.Engine;

/// <summary>Network access besides HTTP: host names, pings and single datagrams. Failures throw.</summary>
public class Sockets
{
    public virtual Task<IPAddress[]> Resolve(string host) => Dns.GetHostAddressesAsync(host);

    /// <summary>The round trip in milliseconds, or -1 without an echo.</summary>
    public virtual async Task<int> Ping(IPAddress address, TimeSpan patience)
    {
        using var ping = new Ping();
        var reply = await ping.SendPingAsync(address, patience);
        return reply.Status == IPStatus.Success ? (int)reply.RoundtripTime : -1;
    }

    /// <summary>Sends one datagram, and returns the first that comes back from the peer.</summary>
    public virtual async Task<byte[]> Exchange(IPEndPoint peer, byte[] request, TimeSpan patience)
    {
        using var socket = new UdpClient(peer.AddressFamily);
        using var timeOut = new CancellationTokenSource(patience);
        socket.Connect(peer);
        await socket.SendAsync(request, timeOut.Token);
        return (await socket.ReceiveAsync(timeOut.Token)).Buffer;
    }
}
