using Lexiglade.Puzzle;
using Q7VXConfig;

namespace Lexiglade.Net;

/// <summary>
/// Runs, on a worker thread, code that every start needs and that is slow at its first use: cipher, profile and remote values.
/// </summary>
public static class NetWarmUp
{
    public static void Rehearse()
    {
        byte[] key = new byte[16];
        Encryptor.Decrypt(Encryptor.Encrypt("", key, key), key, key);
        JsonReader.Deserialize<ControlCenter.Data>("""{"protocolVer":"","userLv":1,"message":[{"idx":""}]}""");
        JsonConverter.Serialize(new InternalServer.FetchRequest(""));
        JsonConverter.Deserialize<InternalServer.FetchResponse>("""{"result":"","data":[{"name":"","value":""}]}""");
        JsonConverter.Deserialize<RemoteConfigSettings>("""{"url":"","fetchTimeoutInMilliseconds":1}""");
    }
}
