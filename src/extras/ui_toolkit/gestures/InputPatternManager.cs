/*
 * Turns a pointer stroke into a string of cell digits and runs the action registered under exactly
 * that string. InputManager's events drive it: OnDown starts a stroke, OnDrag extends it and OnUp
 * looks it up, with patternIndex and pattern holding the stroke between them. The registered
 * actions live in the instance, which listens from its first frame until it is destroyed.
 */
using System.Globalization;
using Q7RPlatform.Core;

namespace Lexiglade.UiToolkit;

/// <summary>Recognises gestures over nine cells of the view, numbered like a keypad: "1478" goes up the left side, then right.</summary>
public sealed class InputPatternManager : SingletonSceneComponent<InputPatternManager>
{
    private const int NoCell = -1;

    private readonly Dictionary<string, Action> map = [];
    private int patternIndex = NoCell;
    private string pattern = "";

    /// <summary>Does nothing if the pattern already has an action.</summary>
    public static void RegisterPattern(string pattern, Action callback)
    {
        if (AreGiven(pattern, callback))
            MadeOnDemand.map.TryAdd(pattern, callback);
    }

    /// <summary>Removes a pattern if it has this action.</summary>
    public static void UnRegisterPattern(string pattern, Action callback)
    {
        if (AreGiven(pattern, callback) && MadeOnDemand.map.GetValueOrDefault(pattern) == callback)
            MadeOnDemand.map.Remove(pattern);
    }

    protected override void OnAttached()
    {
        if (Owner.Get<InputManager>() == null && !SceneObject.FindAll<InputManager>().Any())
            Owner.Add<InputManager>();
    }

    protected override void OnFirstFrame()
    {
        InputManager.onMouseDown += OnDown;
        InputManager.onMouseDrag += OnDrag;
        InputManager.onMouseUp += OnUp;
    }

    protected override void OnDestroyed()
    {
        InputManager.onMouseDown -= OnDown;
        InputManager.onMouseDrag -= OnDrag;
        InputManager.onMouseUp -= OnUp;
    }

    private static bool AreGiven(string? pattern, Action? callback)
    {
        Debugger.Assert(!string.IsNullOrEmpty(pattern));
        Debugger.Assert(callback != null);
        return !string.IsNullOrEmpty(pattern) && callback != null;
    }

    /// <summary>Only the neighbourhood of a cell's middle counts, so that a slanted stroke touches no cell beside it.</summary>
    private static int CellAt(Vector3 screenPoint)
    {
        // With half the view 3 by 3 units, the middles lie at -2, 0 and 2 and the radius is .6. A
        // point at (-1.9, 2.1) has column -1 and row 1, so it is cell -1 + 3 + 5 = 7.
        var (half, at) = (new Vector2(View.Aspect, 1) * View.HalfHeight, View.ScreenToWorld(screenPoint.XY()) - View.Position);
        var (column, row) = (Third(at.X, half.X), Third(at.Y, half.Y));
        return Vector2.Distance(at, new Vector2(column, row) * half * 2 / 3) <= (half.X + half.Y) / 10 ? column + 3 * row + 5 : NoCell;

        static int Third(float at, float half) => at < -half / 3 ? -1 : at < half / 3 ? 0 : 1;
    }

    private void OnDown(Vector3 point)
    {
        (patternIndex, pattern) = (NoCell, "");
        Enter(CellAt(point));
    }

    private void OnDrag(Vector3 point)
    {
        // A stroke that began outside the cells stays ignored until the next press.
        if (patternIndex != NoCell)
            Enter(CellAt(point));
    }

    private void OnUp(Vector3 point)
    {
        // The release adds no digit itself, and outside the cells it discards the stroke.
        if (patternIndex != NoCell && CellAt(point) != NoCell)
            map.GetValueOrDefault(pattern)?.Invoke();
    }

    private void Enter(int cell)
    {
        // Staying in a cell, or leaving it for a gap and coming back, adds its digit once.
        if (cell != NoCell && cell != patternIndex)
            (patternIndex, pattern) = (cell, pattern + cell.ToString(CultureInfo.InvariantCulture));
    }
}
