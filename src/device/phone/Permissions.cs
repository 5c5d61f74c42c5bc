namespace Lexiglade.Device;

/// <summary>Stands in for the phone's permissions. A permission is granted unless it was set otherwise.</summary>
public static class Permissions
{
    public const int Denied = 0, NotAsked = 1, Granted = 2;

    private sealed class State
    {
        public readonly Dictionary<string, int> ByName = [];
    }

    public static int Get(string permission) => Run.State<State>().ByName.GetValueOrDefault(permission, Granted);
    public static void Set(string permission, int state) => Run.State<State>().ByName[permission] = state;

    /// <summary>Grants a permission that was not asked for yet, as if the player had agreed. Then reports its state.</summary>
    public static void Request(string permission, INativeListener listener) => Answer.Later(() =>
    {
        if (Get(permission) == NotAsked)
            Set(permission, Granted);

        listener.OnPermissionGranted(Get(permission));
    });
}
