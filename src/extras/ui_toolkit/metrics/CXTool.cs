/*
 * Works out sizes from one screen density and the view's scale. GetScreenDPI gives the density,
 * PixelsPerMillimeter derives from it, and a millimetre becomes a world length by way of pixels
 * and View.WorldPerScreen. The display metrics stay in the run's state after their first use,
 * while the DPI is worked out at each call.
 */
using Lexiglade.Device;
using Lexiglade.UiToolkit;

namespace Q7RModule.Spryroot;

/// <summary>Converts between screen points, millimetres and world lengths of the <see cref="View"/>.</summary>
public static class CXTool
{
    private const float MillimetersPerInch = 25.4f, DefaultDpi = 160;

    private sealed class State
    {
        public DisplayMetrics? Metrics;
    }

    public static DisplayMetrics DisplayMetrics => Run.State<State>().Metrics ??= Phone.Display;

    private static float PixelsPerMillimeter => GetScreenDPI() / MillimetersPerInch;

    public static float GetScreenDPI()
    {
        float dpi = Run.Outside.Facts.DotsPerInch;
        if (dpi == 0)
        {
            Log.Info("This device is not supported. Default DPI Return.");
            dpi = DefaultDpi;
        }

        // A positive Ydpi on Android wins even over the default, so a reported 0 with a Ydpi of
        // 320 gives 320.
        return Phone.Platform == RuntimePlatform.Android && DisplayMetrics.Ydpi > 0 ? DisplayMetrics.Ydpi : dpi;
    }

    public static float ConvertPixelToMillimeter(float pixel = 1) => pixel / PixelsPerMillimeter;
    public static float ConvertPixelToWorldLength(float pixel = 1) => View.WorldPerScreen * pixel;
    public static float ConvertMillimeterToWorldLength(float millimeter = 1) => ConvertPixelToWorldLength(PixelsPerMillimeter * millimeter);

    /// <summary>Screen points in one unit of the scaler's layout, along the screen's longer side.</summary>
    public static float GetRateUixCanvasPixel(CanvasScaler? scaler)
    {
        Debugger.Assert(scaler != null, "CXTool.GetRateUixCanvasPixel : canvas scaler value is null");
        Debugger.Assert(scaler is null or { MatchWidthOrHeight: 1 }, "CXTool.GetRateUixCanvasPixel : canvas.matchWidthOrHeight is not 1f.");
        var rate = View.ScreenSize / (scaler?.ReferenceResolution ?? CanvasScaler.Stage);
        // An upright or square view takes the height's ratio: 2560 points over a reference height
        // of 1280 give 2.
        return View.Aspect <= 1 ? rate.Y : rate.X;
    }
}
