/*
 * Takes asset bundles through picking a version, downloading, caching, loading and removal, inside
 * a prepared game. Start installs two shipped bundles with their catalog and must run before
 * Publish, which uploads newer archives to Storage and writes their versions to Database; Renew
 * then updates and returns the names it downloaded. The a.txt in each archive holds its name and
 * version, or "shipped", so loading it tells which copy was used. Many failures do not throw but
 * give an empty list, null or false and leave their reason in TakeErrors.
 */
using System.IO.Compression;
using System.Net;
using System.Text;
using Lexiglade.Device;
using Q7RModule.AssetBundleManager;
using Q7RPlatform;
using SkiaSharp;
using static Q7RModule.AssetBundleManager.AssetBundleHelper;

namespace Lexiglade.Tests.Net;

public sealed class AssetBundleTests : IDisposable
{
    private const string Icons = "ui/icons", Words = "words";

    private readonly Game game = Game.Prepare();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// 0 means that no version fits, which is also the answer for a name the catalog lacks. In the
    /// fourth row 3 needs game 2.0 and drops out, which leaves 2.
    /// </summary>
    [Theory]
    [InlineData("", true, 0)]
    [InlineData("2t:1.0", false, 0)]
    [InlineData("2t:1.0", true, 2)]
    [InlineData("1:0.9 3:2.0 2:1.0", false, 2)]
    [InlineData("2t:1.0 1:1.0", false, 2)] // the first entry counts, whomever it is for
    [InlineData("1:1.0 2:1.0.0 3:1.0.0.0", false, 2)] // the game is 1.0.0
    public void The_highest_version_for_this_game_and_audience_is_chosen(string entries, bool isTest, int chosen)
    {
        game.Host.Start();
        Assert.Equal(chosen, Catalog((Words, entries)).GetHighestAvailableVersion(Words, isTest));
        Assert.Equal(0, Catalog((Words, entries)).GetHighestAvailableVersion("other", isTest));
    }

    [Fact]
    public void Paths_follow_the_platform_and_no_name_leaves_its_folder()
    {
        game.Host.Start();
        // The slash in a name becomes a bar in remote paths, so the name stays one segment.
        Assert.Equal("Assets/AssetBundle/Android/ui|icons/ver_3", GetRemotePath(Icons, GetCurrentRuntimePlatformString(), 3));
        Phone.Platform = RuntimePlatform.IOS;
        string platform = GetCurrentRuntimePlatformString();
        Assert.Equal("version_data/IPhonePlayer/versionDict/ui|icons", AssetBundleVersionHelper.GetRemoteVersionPath(platform, Icons));
        Assert.Equal("AssetBundle/iOS/version", AssetBundleVersionHelper.GetResourcePath(platform));
        Assert.Throws<ArgumentException>("platformString", () => GetLocalPath("Toaster", Icons));
        // Empty names, steps upwards, absolute paths, backslashes, drive letters and a trailing
        // slash must be refused by both path builders.
        foreach (string name in new[] { "", "..", "../store", "a/../../b", "/etc", @"..\b", "C:b", "a/" })
        {
            Assert.Throws<ArgumentException>(() => GetCachePath(name));
            Assert.Throws<ArgumentException>(() => GetLocalPath(platform, name));
        }
    }

    [Fact]
    public void A_newer_bundle_is_downloaded_once_and_used_until_the_cache_is_removed()
    {
        Start();
        Publish((Icons, "3:1.0"), (Words, "2:1.0 5t:1.0"), ("unshipped", "1:1.0"));
        var progress = new Reports();
        // Only Icons comes: 3 is above the shipped 1, while Words offers no more than its shipped
        // 2 and a test version, and "unshipped" is not in the shipped catalog.
        Assert.Equal([Icons], game.Await(InitializeAsync(Storage, isTest: false, progress, 5)));
        Assert.Equal(new FileInfo(GetCachePath(Icons)).Length, progress.Last!.BytesTransferred);
        Assert.Equal(("ui/icons 3", 3), (LoadAsset<string>(Icons, "a.txt"), GetAssetBundleVersion(Icons)));
        Assert.Equal(("shipped", 2), (game.Await(LoadAssetAsync<string>(Words, "a.txt", autoUnload: true)), GetAssetBundleVersion(Words)));
        Assert.Equal([Icons], AssetBundles.Keys);
        Assert.Equal([Words], Renew(isTest: true));
        Assert.Empty(Renew(isTest: true));

        game.Play("offline");
        game.Kill();
        // Offline after a kill, the downloads must still be used: Words gives 5 from the cache,
        // and only RemoveCache brings the shipped one back.
        Assert.Empty(Renew());
        Assert.Equal("words 5", LoadAsset<string>(Words, "a.txt", autoUnload: true));
        RemoveCache();
        Assert.False(File.Exists(GetCachePath(Icons)));
        Assert.Equal("shipped", LoadAsset<string>(Words, "a.txt"));
    }

    [Theory]
    [InlineData("net fail 404 files", "해당 참조에 객체가 없습니다.")]
    [InlineData("net fail 403 files", "사용자에게 작업을 할 권한이 없습니다.")]
    [InlineData("net stall files", "최대 제한 시간이 초과되었습니다.")]
    [InlineData("net stall storage_metadata", "Get version data timeout!!")]
    public void A_failed_update_leaves_the_earlier_download(string trouble, string told)
    {
        Start();
        Publish((Icons, "3:1.0"));
        Renew();
        Publish((Icons, "4:1.0"));
        game.Play(trouble);
        Assert.Empty(Renew());
        Assert.Contains(told, Assert.Single(game.TakeErrors()));
        Assert.Equal("ui/icons 3", LoadAsset<string>(Icons, "a.txt"));
    }

    [Theory]
    [InlineData(100L)]
    [InlineData(null)] // a proxy may leave the length out
    public void A_download_that_stands_still_is_given_up(long? length)
    {
        Start();
        Publish((Icons, "3:1.0"));
        // Requests for files get ten bytes and then silence, and any other request gets a 503.
        game.Outside.Peer = (request, _) => Task.FromResult(request.RequestUri!.AbsolutePath.Contains("/files/")
            ? new HttpResponseMessage { Content = new StreamContent(new HalfFile()) { Headers = { ContentLength = length } } }
            : new HttpResponseMessage(HttpStatusCode.ServiceUnavailable));
        var download = DownloadAssetBundleAsync(Storage, Icons, 3, timeout: 2, null);
        game.Wait(1.8);
        Assert.False(download.IsCompleted);
        // The timeout is 2 seconds: at 1.8 the download still runs, and within one more second it
        // must have answered false.
        Assert.False(game.Await(download, 1));
        Assert.Equal(["GetFileAsync() Operation Canceled!!"], game.TakeErrors());
        Assert.False(File.Exists(GetCachePath(Icons)));
    }

    [Fact]
    public void Without_a_sound_catalog_nothing_more_is_downloaded()
    {
        Start();
        Assert.Empty(game.Await(InitializeAsync(new DummyStorage(), false, null, 5)));
        Assert.Empty(Renew());
        Assert.Equal(["snapshot.Exists == false"], game.TakeErrors());

        Publish((Icons, "3:1.0"), (Words, "3:soon"));
        Assert.Empty(game.Await(InitializeAsync(Storage, false, null, timeout: .4f)));
        Assert.Equal(["Get version data timeout!!"], game.TakeErrors());
        // "soon" is no game version, so Words costs one error, but Icons is still fetched.
        Assert.Equal([Icons], Renew());
        Assert.Single(game.TakeErrors());
    }

    [Fact]
    public void The_back_ends_refuse_without_the_hosted_services_and_a_stranger_cannot_publish()
    {
        game.Play("hosted down");
        game.Host.Start();
        // The task is read without waiting for it, so it must have failed by the time it is
        // returned.
        Assert.IsType<InvalidOperationException>(Storage.DownloadFileAsync("a", "b", 1, null).Exception?.InnerException);
        Assert.Null(game.Await(Database.GetValueAsync<string>("a", Run.Ending)));
        Assert.Empty(Renew());
        Assert.Equal(["Firebase is not initialized", "Could not resolve all Firebase dependencies: Unavailable"], game.TakeErrors());

        game.Outside.Arguments = ["--server", "https://friends.test"];
        Assert.False(game.Await(Database.SetValueAsyncEditorOnly("a", 1)));
    }

    [Fact]
    public void Assets_come_by_kind_and_what_cannot_be_opened_is_tried_once()
    {
        Start();
        Assert.Equal(7, LoadAsset<AssetBundleVersion>(Words, "a.json")!.version);
        var picture = LoadAsset<SKImage>(Words, "a.png")!;
        Assert.Equal(4, picture.Width);
        UnloadAssetBundleIfLoaded(Words, unloadAllLoadedObjets: true);
        // Unloading together with the loaded objects disposes the picture, and SkiaSharp then
        // gives a zero handle.
        Assert.Equal(IntPtr.Zero, picture.Handle);
        Assert.Null(LoadAsset<byte[]>(Words, "../version.json"));
        Assert.StartsWith("loaded asset is null!!", Assert.Single(game.TakeErrors()));

        Assert.Null(GetOrLoadAssetBundle("version.json"));
        // This name is the shipped catalog, which is no archive. The second call returns null as
        // well but logs nothing more; the async loader throws instead.
        Assert.Null(GetOrLoadAssetBundle("version.json"));
        Assert.Contains("return null!!", Assert.Single(game.TakeErrors()));
        Assert.Throws<InvalidOperationException>(() => game.Await(LoadAssetAsync<string>("version.json", "a.txt")));
    }

    /// <summary>
    /// Reads entries such as "2t:1.0": the first character is the version, so it has one digit; a t
    /// behind it marks a test version; the part after the colon is the game version it needs. An
    /// empty text gives an empty list, not null.
    /// </summary>
    private static AssetBundleVersionCatalog Catalog(params (string Name, string Entries)[] bundles) => new()
    {
        versionDict = bundles.ToDictionary(bundle => bundle.Name, List<AssetBundleVersion>? (bundle) =>
        [
            .. bundle.Entries.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(entry =>
                new AssetBundleVersion(entry[0] - '0', entry.Split(':')[1]) { isTestVersion = entry[1] == 't' }),
        ]),
    };

    private static byte[] Zip(string text)
    {
        using var picture = new SKBitmap(4, 4);
        var bytes = new MemoryStream();
        // The archive is closed before ToArray, because it writes its directory of entries only
        // then. Add closes each entry as well, since a zip being created can have just one open at
        // a time.
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
        {
            Add("a.txt", Encoding.UTF8.GetBytes(text));
            Add("a.json", """{"version":7}"""u8.ToArray());
            Add("a.png", picture.Encode(SKEncodedImageFormat.Png, 100).ToArray());

            void Add(string name, byte[] content)
            {
                using var entry = zip.CreateEntry(name).Open();
                entry.Write(content);
            }
        }

        return bytes.ToArray();
    }

    private void Start()
    {
        var shipped = game.Host.ResourceOverrides;
        shipped[$"AssetBundle/Android/{Icons}"] = shipped[$"AssetBundle/Android/{Words}"] = Zip("shipped");
        shipped["AssetBundle/Android/version.json"] =
            Encoding.UTF8.GetBytes(SerializeHelper.Serialize(Catalog((Icons, "1:1.0"), (Words, "2:1.0")))!);
        game.Host.Start();
        // The back ends need the finished Firebase check, so the tests go on only after it.
        game.Until(() => FirebaseInitializer.FinishedCheckFirebase);
    }

    private void Publish(params (string Name, string Entries)[] bundles)
    {
        Assert.True(game.Await(Storage.InitializeAsync(Run.Ending)));
        string file = Path.Combine(game.Host.DataFolder, "upload");
        foreach (var (name, versions) in Catalog(bundles).versionDict)
        {
            foreach (int version in versions!.Select(entry => entry.version))
            {
                // All uploads share this one file, so each has to finish before the next is
                // written. A bundle's versions are stored after its files, so that none is offered
                // before its archive is there.
                File.WriteAllBytes(file, Zip($"{name} {version}"));
                var upload = Storage.UploadFile(GetRemotePath(name, Literals.Android, version), file, "");
                game.Until(() => upload.IsCompletedSuccessfully);
            }

            string key = AssetBundleVersionHelper.GetRemoteVersionPath(Literals.Android, name);
            Assert.True(game.Await(Database.SetValueAsyncEditorOnly(key, versions)));
        }
    }

    private List<string> Renew(bool isTest = false) => game.Await(InitializeAsync(Storage, isTest, null, timeout: 2), 30);

    private sealed class Reports : IProgress<DownloadInfo>
    {
        public DownloadInfo? Last { get; private set; }

        public void Report(DownloadInfo value) => Last = value;
    }

    /// <summary>The beginning of a file, and then silence.</summary>
    private sealed class HalfFile() : MemoryStream(new byte[10])
    {
        /// <summary>
        /// The first read moves Position off 0, so later reads wait on a task that nothing
        /// completes. Only cancelling the token ends them, which is how the timeout gets through.
        /// </summary>
        public override ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellationToken = default) =>
            Position == 0 ? new(Read(buffer.Span)) : new(new TaskCompletionSource<int>().Task.WaitAsync(cancellationToken));
    }
}
