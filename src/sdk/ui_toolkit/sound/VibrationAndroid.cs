using Lexiglade.Device;

namespace Q7RModule.CXSound;

/// <summary>Vibrates for a time; the strength that an Apple device would be asked for is not used.</summary>
public sealed class VibrationAndroid : Vibration
{
    public override void Initialize() => IsHapticSupported = Vibrator.IsPresent;

    public override void Vibrate(long androidMillisecs, IOSVibrationType iosVibrationType) => Vibrator.Vibrate(androidMillisecs);
}
