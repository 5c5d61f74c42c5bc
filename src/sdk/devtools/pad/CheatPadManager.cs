/*
 * Owns the one pad and passes calls on to it. CreateCheatPadManager subscribes to the profile's
 * event, and the pad is made when that event fires while cheats are enabled. An initializer or
 * callback that is set earlier is kept and handed over at creation. Calls that go through Pad only
 * log a warning while there is no pad.
 */
using Q7RPlatform.Core;

namespace Lexiglade.Devtools;

/// <summary>Creates the testers' pad once cheats are allowed for the player, and gives the game access to it.</summary>
public sealed class CheatPadManager : Singleton<CheatPadManager>
{
    private ICheatPadInitializer? tempInitializer;
    private Action<CheatPadObject>? onCreateCheatPadObject;

    public CheatPadObject? CheatPadObject { get; private set; }
    public bool IsActive => CheatPadObject?.IsActive ?? false;

    public ICheatPadInitializer? Initializer
    {
        get => CheatPadObject != null ? CheatPadObject.Initializer : tempInitializer;
        set
        {
            tempInitializer = value;
            // The pad reads its initializer at its first opening, so a value set after that adds
            // no tabs.
            CheatPadObject?.Initializer = value;
        }
    }

    private CheatPadObject? Pad => HasCheatPad() ? CheatPadObject : null;

    /// <summary>
    /// The permission is checked each time the event fires, so a player who is allowed later gets
    /// the pad at the next event.
    /// </summary>
    public static void CreateCheatPadManager() => Profile.OnCompleteSetUserLv += () =>
    {
        if (Profile.IsEnableCheat)
            Instance.DoCreateCheatPadManager();
    };

    public void DoCreateCheatPadManager()
    {
        if (CheatPadObject != null)
            return;

        Log.Info("<color=cyan>CreateCheatPadManager</color>");
        // Must run before the lookup in the next line, which finds only resources that are
        // defined.
        CheatPadTemplates.Define();
        CheatPadObject = Resources.Template(nameof(CheatPadObject))?.Make().Get<CheatPadObject>();
        if (CheatPadObject == null)
            return;

        CheatPadObject.Initializer = tempInitializer;
        // The pad has its initializer by now but has not been opened, so tabs that a callback adds
        // at once come before the initializer's own.
        onCreateCheatPadObject?.Invoke(CheatPadObject);
    }

    /// <summary>
    /// Calls back at once if the pad exists, and otherwise when it is created. A null callback is
    /// ignored in both cases.
    /// </summary>
    public void RegisterOnCreateCheatPadObject(Action<CheatPadObject>? callback)
    {
        if (CheatPadObject != null)
            callback?.Invoke(CheatPadObject);
        else
            onCreateCheatPadObject += callback;
    }

    public bool HasCheatPad()
    {
        if (CheatPadObject == null)
            Log.Warning("CheatPadObject is null");

        return CheatPadObject != null;
    }

    public void AddCheatPadView(ICheatPadViewCreator creator, string removeKey, bool isOn) =>
        Pad?.AddCheatPadView(creator, removeKey, isOn);

    public void RemoveCheatPadView(string removeKey) => Pad?.RemoveCheatPadView(removeKey);
    /// <summary>
    /// Takes the same path as the gesture, so it also does nothing for a player without cheats. It
    /// works even while the detectors are switched off.
    /// </summary>
    public void OpenCheatPad() => OnGestureAccepted();
    public void OnGestureAccepted() => Pad?.OnGestureAccepted();
    public void CloseCheatPad() => OnClickClose();
    public void OnClickClose() => Pad?.OnClickClose();

    /// <summary>
    /// Inactive objects are searched too. Without a pad the loop runs over an empty list.
    /// </summary>
    public void ActivateGestureDetector(bool activate)
    {
        foreach (var detector in Pad?.Owner.GetAllBelow<BaseGestureDetector>(includeInactive: true) ?? [])
            detector.Enabled = activate;
    }
}
