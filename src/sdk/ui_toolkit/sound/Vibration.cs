/*
 * Offers vibration through one shared Android implementation; call Initialize before reading
 * IsHapticSupported, and check that before Vibrate, which does not check it itself.
 */
namespace Q7RModule.CXSound;

/// <summary>Makes the device vibrate.</summary>
public abstract class Vibration
{
    public enum IOSVibrationType { NONE = -1, LIGHT, MIDIUM, HEAVY }

    public static Vibration Instance => Run.State<VibrationAndroid>();

    /// <summary>Set by <see cref="Initialize"/>.</summary>
    public bool IsHapticSupported { get; protected set; }

    public abstract void Initialize();
    public abstract void Vibrate(long androidMillisecs, IOSVibrationType iosVibrationType);
}
