using Lexiglade.Device;
using Q7RModule.SimpleJsonBase;
using Q7RPlatform.Giftwell;
using Q7RPlatform.Orrin;
using Q7VXConfig;

namespace Lexiglade.Accounts;

/// <summary>Makes the slow first uses of the login on a worker, and keeps no result.</summary>
internal static class AccountWarmUp
{
    private const string SampleSettings = """{"configs":{"production":{"orrin":{"loginUrl":"","timeOutSec":1}}}}""";

    /// <summary>After the app's own warm-up and not as a part of it: the loading bar waits for that one.</summary>
    public static async Task AfterFirstPicture()
    {
        // The first frame paints the picture, and only the second can see the warm-up that begins behind it.
        await Wait.NextFrame;
        await Wait.NextFrame;
        await Run.Current.WarmedUp;
        await Workers.Run(Rehearse);
    }

    private static void Rehearse()
    {
        var json = new StandardSimpleJsonSerializer();
        Both<OrrinHelper.LoginInfo>(new());
        Both<LoginParam>(new());
        Both<LoginResponse>(new());
        Both<CreateIdResponse>(new());
        Both<GetSocialIdParam>(new("", ""));
        Both<GetSocialIdResponse>(new());
        Both<LoadItemsResult>(new("", "", [new()]));
        JsonConverter.Deserialize<Config>(SampleSettings)?.GetConfig<OrrinConfig>(Q7VXConfig.Environment.Production, ConfigKey.Orrin);
        Both<GiftwellConfig>(new());
        KeyStore.Rehearse();

        void Both<T>(T record) => json.Deserialize<T>(json.Serialize(record));
    }
}
