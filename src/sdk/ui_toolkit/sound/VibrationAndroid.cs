using Lexiglade.Device;

namespace Q7RModule.CXSound;

/// <summary>Uses only the duration. The vibration type is meant for Apple devices.</summary>
public sealed class VibrationAndroid : Vibration
{
    public override void Initialize() => IsHapticSupported = Vibrator.IsPresent;

    public override void Vibrate(long androidMillisecs, IOSVibrationType iosVibrationType) => Vibrator.Vibrate(androidMillisecs);
}
