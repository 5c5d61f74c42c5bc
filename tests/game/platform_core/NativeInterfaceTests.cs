using Lexiglade.Device;
using Q7RPlatform.Core;
using SkiaSharp;

namespace Lexiglade.Tests.PlatformCore;

public class NativeInterfaceTests
{
    [Theory]
    [InlineData(RuntimePlatform.Android, 1200, 1920, true)]
    [InlineData(RuntimePlatform.Android, 1152, 1536, true)] // exactly six inches
    [InlineData(RuntimePlatform.Android, 720, 1280, false)]
    [InlineData(RuntimePlatform.IOS, 1200, 1920, false)]
    public void A_tablet_has_six_inches_or_more(RuntimePlatform platform, int width, int height, bool tablet)
    {
        using var game = BarePlatform.Start();
        (Phone.Platform, Phone.Display) = (platform, new DisplayMetrics(width, height, 320, 320));
        Assert.Equal(tablet, NativeInterface.IsTablet());
    }

    [Theory]
    [InlineData("https://example.org/terms", true)]
    [InlineData("mailto:help@example.org", true)]
    [InlineData("file:///usr/bin/poweroff", false)]
    [InlineData("/usr/bin/poweroff", false)]
    public void Only_web_and_mail_links_are_opened_and_none_leaves_its_recover_point_behind(string link, bool opens)
    {
        using var game = BarePlatform.Start();
        var context = BarePlatform.Boot();
        NativeInterface.OpenURL(link);
        Assert.Equal(opens, game.Outside.OpenedLinks.Contains(link));
        Assert.Equal("openurl", context.recoverPoint);

        game.Step();
        Assert.Null(context.recoverPoint);
    }

    [Theory]
    [InlineData(Permissions.Granted, true, Permissions.Granted)]
    [InlineData(Permissions.NotAsked, false, Permissions.Granted)]
    [InlineData(Permissions.Denied, false, Permissions.Denied)]
    public void An_image_is_shared_only_with_the_permission(int permission, bool withImage, int permissionAfter)
    {
        const string Storage = "android.permission.WRITE_EXTERNAL_STORAGE";
        using var game = BarePlatform.Start();
        using var image = SKImage.Create(new SKImageInfo(2, 2));
        Permissions.Set(Storage, permission);
        bool answered = false;
        NativeInterface.ShowShare("Look", "I won", image, _ => answered = true);
        Assert.False(answered);

        game.Step();
        Assert.Equal((withImage, !withImage), (File.Exists(ShareSheet.Last!.ImageFile), answered));
        Assert.Equal(permissionAfter, NativeInterface.HasPermission(Storage));
    }

    [Fact]
    public void A_cancelled_photo_never_answers()
    {
        using var game = BarePlatform.Start();
        List<string> answers = [];
        NativeInterface.TakePhoto(64, 64, "me", file => answers.Add($"first {file}"));
        game.Step();

        Photos.Chosen = "me.png";
        NativeInterface.TakePhoto(64, 64, "me", file => answers.Add($"second {file}"));
        game.Step();
        Assert.Equal(["second me.png"], answers);
    }

    [Fact]
    public void A_shortage_of_memory_is_reported_once_however_often_reporting_was_started()
    {
        using var game = BarePlatform.Start();
        MemoryReporter.StartReporting();
        MemoryReporter.StartReporting();
        Phone.MemoryListener!.onTrimMemory(15, "310");

        string[] lines = ["MemoryReporter aleady running...", "MemoryReporter.OnTrimMemory(15) : 310/4096mb"];
        Assert.Equal(lines, game.TakeLog().Select(line => line.Text));
    }

    [Fact]
    public void Off_the_phone_the_country_is_fixed_and_no_alert_opens()
    {
        using var game = BarePlatform.Start(before: () => Phone.Platform = RuntimePlatform.Linux);

        Assert.Equal("KR", NativeInterface.GetCurrentLocaleID());
        Assert.False(game.Await(NativeInterface.AskAsync("Notice", "Hello", "ok")));
        Assert.Equal("no alert", game.Play("alert"));
    }
}
