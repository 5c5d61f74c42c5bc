/*
 * Measures a ping in two steps: ResolveIPv4 turns the name into an address, then CheckPing sends
 * the ping there.
 */
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Lexiglade.Net;

public partial class WebRequestHelper
{
    /// <summary>The round trip to a host in milliseconds, or -1.</summary>
    public static async Task<int> CheckPing(string hostName, float timeout)
    {
        if (await ResolveIPv4(hostName) is not { } address)
            return -1;

        // The timeout covers only the ping, not the lookup before it.
        try
        {
            return await Run.Outside.Sockets.Ping(address, TimeSpan.FromSeconds(timeout));
        }
        catch (Exception error) when (error is PingException or PlatformNotSupportedException)
        {
            return -1;
        }
    }

    internal static async Task<IPAddress?> ResolveIPv4(string hostName)
    {
        try
        {
            // Takes the first IPv4 address. A host with only IPv6 addresses gives null, which
            // CheckPing turns into -1.
            return Array.Find(await Run.Outside.Sockets.Resolve(hostName), address => address.AddressFamily == AddressFamily.InterNetwork);
        }
        catch (Exception error) when (error is SocketException or ArgumentException)
        {
            Debugger.Log("Dns.GetHostEntryAsync fail");
            return null;
        }
    }
}
