/*
 * Checks what the game asks of the device: screen size, links, sharing, pictures, memory warnings
 * and alerts. Each test sets up a simulated phone through Phone, Permissions or Photos, calls
 * NativeInterface or MemoryReporter, and looks at what came out. Several answers arrive only after
 * a frame or a short wait, so the tests step the game before checking them.
 */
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
        // The size is the diagonal in inches, pixels divided by the density of 320. For 1152 by
        // 1536 that is 3.6 by 4.8, exactly 6; for 720 by 1280 it is about 4.6. On iOS the answer
        // is false even for 7.1 inches.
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
        // The recover point is set for refused links as well, so it has to be cleared on the next
        // frame, or it would swallow a later return to the game.
        Assert.Equal("openurl", context.recoverPoint);

        game.Step();
        Assert.Null(context.recoverPoint);
    }

    /// <summary>
    /// When the permission was not asked yet, this share goes out without the image, although the
    /// permission is granted by the end.
    /// </summary>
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
        // The callback is heard only where the image was left out; with an image it stays silent.
        Assert.Equal((withImage, !withImage), (File.Exists(ShareSheet.Last!.ImageFile), answered));
        Assert.Equal(permissionAfter, NativeInterface.HasPermission(Storage));
    }

    [Theory]
    [InlineData(true, 64, 64)]
    [InlineData(true, 0, 200)]
    [InlineData(false, 64, 64)]
    public void A_chosen_picture_is_scaled_into_a_copy_of_the_given_name_and_a_cancelled_one_never_answers(
        bool fromAlbum, int size, int width)
    {
        using var game = BarePlatform.Start();
        string damaged = Path.Combine(Run.DataFolder, "damaged.jpg"), photo = Path.Combine(Run.DataFolder, "photo.png");
        using var image = SKImage.Create(new SKImageInfo(200, 100));
        File.WriteAllText(damaged, "no picture");
        File.WriteAllBytes(photo, image.Encode().ToArray());

        List<string> answers = [];
        // A cancelled choice, a missing file and a damaged one must not answer. Only the last
        // picture does, so the list holds a single path.
        foreach (string? chosen in new[] { null, "missing.png", damaged, photo })
        {
            (Photos.Taken, game.Outside.PickedPicture) = (chosen, chosen);
            Action<int, int, string, Action<string>> ask = fromAlbum ? NativeInterface.SelectAlbum : NativeInterface.TakePhoto;
            ask(size, size, "me.png", answers.Add);
            game.Wait(.1);
        }

        Assert.Equal([Path.Combine(Run.DataFolder, "me.png")], answers);
        using var copy = SKBitmap.Decode(answers[0]);
        // The picture of 200 by 100 keeps its proportions: a limit of 64 gives 64 by 32, and a
        // size of 0 leaves it unscaled.
        Assert.Equal((width, width / 2), (copy.Width, copy.Height));
    }

    [Fact]
    public void A_shortage_of_memory_is_reported_once_however_often_reporting_was_started()
    {
        using var game = BarePlatform.Start();
        MemoryReporter.StartReporting();
        MemoryReporter.StartReporting();
        Phone.MemoryListener!.onTrimMemory(15, "310");

        // The second start only logs that reporting is running. A second listener would have
        // doubled the memory line.
        string[] lines = ["MemoryReporter aleady running...", "MemoryReporter.OnTrimMemory(15) : 310/4096mb"];
        Assert.Equal(lines, game.TakeLog().Select(line => line.Text));
    }

    [Fact]
    public void Off_the_phone_the_country_is_fixed_and_no_alert_opens()
    {
        using var game = BarePlatform.Start(before: () => Phone.Platform = RuntimePlatform.Linux);

        Assert.Equal("KR", NativeInterface.GetCurrentLocaleID());
        // Nobody can answer an alert here, so the question must complete by itself with false.
        Assert.False(game.Await(NativeInterface.AskAsync("Notice", "Hello", "ok")));
        Assert.Equal("no alert", game.Play("alert"));
    }
}
