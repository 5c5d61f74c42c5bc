/*
 * Checks how an area's anchors follow the size of the screen, its safe part and the platform.
 * Fitted joins an extension to ExtensibleSafeArea and steps two frames, so that the anchors are
 * set when it returns.
 */
using Lexiglade.Device;
using Lexiglade.Tests.Look;
using Q7RModule.Utility;

namespace Lexiglade.Tests.UiToolkit;

public class SafeAreaTests
{
    private static SceneObject Fitted(BarePage bare, AbstractSafeAreaExtension extension)
    {
        var area = bare.Page.Child("Area");
        area.Add<ExtensibleSafeArea>();
        area.Add(extension);
        bare.Game.Step(2);
        return area;
    }

    /// <summary>
    /// The column is at most three quarters as wide as the screen is high: at 2048 by 2048 it takes
    /// 1536, which leaves 256 or .125 on each side.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 0)]
    [InlineData(1536, 2048, 0)]
    [InlineData(2048, 2048, .125f)]
    public void A_screen_that_becomes_wide_is_narrowed_to_a_column(float width, float height, float margin)
    {
        using var bare = new BarePage();
        var area = Fitted(bare, new PortraitSafeArea());
        View.ScreenSize = new Vector2(width, height);
        bare.Game.Step();
        Assert.Equal((new Vector2(margin, 0), new Vector2(1 - margin, 1)), (area.AnchorMin, area.AnchorMax));
    }

    [Fact]
    public void A_dialog_stands_in_the_middle_of_what_a_notch_leaves()
    {
        float HeightOfSound(float notch)
        {
            using var game = Game.StartReturning();
            View.SafeArea = new Rect(0, 0, 720, 1280 - notch);
            game.Play("wait .1", "tap Setting", "wait .4");
            return HeadlessHost.CenterOf(SceneObject.FindAnywhere("Switches/Sound")!).Y;
        }

        // The notch takes 120 from the height, so the middle moves by half of that.
        Assert.Equal(HeightOfSound(0) - 60, HeightOfSound(120), .01f);
    }

    /// <summary>
    /// A notch of 160 in 1280 is .125 at each end. On iOS the offsets give .125 - .0625 = .0625 and
    /// .875 + .03125 = .90625; on Android, or without a notch, they are left out.
    /// </summary>
    [Theory]
    [InlineData(RuntimePlatform.IOS, 160, .0625f, .90625f)]
    [InlineData(RuntimePlatform.IOS, 0, 0, 1)]
    [InlineData(RuntimePlatform.Android, 160, .125f, .875f)]
    public void The_offsets_count_only_on_their_own_notched_phones(RuntimePlatform platform, float notch, float bottom, float top)
    {
        using var bare = new BarePage();
        (Phone.Platform, View.SafeArea) = (platform, new Rect(0, notch, 720, 1280 - 2 * notch));
        var area = Fitted(bare, new IosNotchOffsetSafeAreaExtension { topRatioOffset = .03125f, bottomRatioOffset = -.0625f });
        Assert.Equal((bottom, top), (area.AnchorMin.Y, area.AnchorMax.Y));
    }
}
