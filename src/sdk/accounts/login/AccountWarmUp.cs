using Lexiglade.Device;
using Q7RModule.SimpleJsonBase;
using Q7RPlatform.Giftwell;
using Q7RPlatform.Orrin;
using Q7VXConfig;

namespace Lexiglade.Accounts;

/// <summary>Runs the login's slow code once on a worker, so that its first real use is quick. The results are dropped.</summary>
internal static class AccountWarmUp
{
    private const string SampleSettings = """{"configs":{"production":{"orrin":{"loginUrl":"","timeOutSec":1}}}}""";

    /// <summary>Starts after the app's own warm-up, because the loading bar waits for that one.</summary>
    public static async Task AfterFirstPicture()
    {
        // The app's warm-up begins only after the first frame was drawn, so WarmedUp has its task from the second frame on.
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
