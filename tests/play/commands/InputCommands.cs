/*
 * Turns script commands into pointer, wheel and key input on the headless host. Points in a script
 * count from the centre of the stage, and Point converts them to screen points. A tap is checked
 * first, so that one that would hit nothing fails with the reason; press, move, swipe and the
 * others go out unchecked. All commands that send input get the host from Listening, which refuses
 * while the game is paused.
 */
namespace Lexiglade.Play;

/// <summary>Commands for the pointer, the wheel and the keys.</summary>
internal static class InputCommands
{
    private const double SwipeSeconds = .3;

    public static void Tap(Script script, Words words)
    {
        var host = Listening(script);
        // A leading number means a point, anything else an object path. A path such as 2 Players
        // therefore needs quotes, which make it one word that is no number.
        host.Tap(words.NumberFollows ? PointThatAnswers(words.Point()) : MiddleThatAnswers(words.Rest()));
    }

    /// <summary>
    /// A paused game takes no clicks, so the list is then empty; this is no error.
    /// </summary>
    public static void Buttons(Script script, Words words) =>
        script.Print(script.Host.Run.IsPaused ? [] : SceneObject.Everything().Where(TakesClick).Select(ObjectPath.Of));

    public static void Press(Script script, Words words) => Listening(script).Press(Point(words));
    public static void Move(Script script, Words words) => Listening(script).Move(Point(words));
    public static void Release(Script script, Words words) => Listening(script).Release();
    public static void Right(Script script, Words words) => Listening(script).Right(Point(words), words.Seconds(0));
    public static void Type(Script script, Words words) => Listening(script).Type(words.Rest());

    public static void Swipe(Script script, Words words) =>
        Listening(script).Swipe(Point(words), Point(words), words.Seconds(SwipeSeconds));

    public static void Wheel(Script script, Words words)
    {
        // The notches must be read first, because only then does words.Any tell whether a point
        // follows. Without one the wheel turns where the pointer is.
        float notches = words.Number();
        Listening(script).Wheel(words.Any ? Point(words) : Input.PointerPosition, notches);
    }

    public static void PressKey(Script script, Words words)
    {
        // The last name is the key and those before it are modifiers: 'Ctrl+Shift+A' becomes
        // control, shift and a, and the first two are combined.
        string[] names = words.Word().ToLowerInvariant().Replace("ctrl+", "control+").Split('+');
        var modifiers = names[..^1].Aggregate(KeyModifiers.None, (all, name) => all | Named<KeyModifiers>(name));
        Listening(script).Key(Named<Key>(names[^1]), modifiers);
    }

    /// <summary>Fails if a lock has kept the player from clicking for longer than this since the last time.</summary>
    public static void Locked(Script script, Words words)
    {
        double most = words.Seconds(), longest = script.Player.Clicks.Take();
        if (longest > most)
            throw new ScriptError(FormattableString.Invariant($"the player could click nothing for {longest:0.0} s"));
    }

    /// <summary>
    /// A handler alone is not enough: a click at the object's centre must reach this very object,
    /// which leaves out covered ones.
    /// </summary>
    internal static bool TakesClick(SceneObject shown) =>
        shown.Get<IClickHandler>() != null && Input.ClickTargetAt(HeadlessHost.CenterOf(shown)) == shown;

    private static HeadlessHost Listening(Script script) =>
        script.Host.Run.IsPaused ? throw new ScriptError("the game is in the background: resume it first") : script.Host;

    private static Vector2 Point(Words words) => StagePoint.ToScreen(words.Point());

    /// <summary>
    /// TryParse would take digits as an enum's raw value, so they are refused. The empty name that
    /// 'ctrl+' leaves fails too, since All is true for no characters.
    /// </summary>
    private static T Named<T>(string name) where T : struct, Enum =>
        name.All(char.IsAsciiDigit) || !Enum.TryParse(name, ignoreCase: true, out T key)
            ? throw new ScriptError($"there is no key '{name}'")
            : key;

    private static Vector2 PointThatAnswers(Vector2 stagePoint)
    {
        var point = StagePoint.ToScreen(stagePoint);
        if (Answers(point))
            return point;

        string found = Input.HitAt(point) is { } hit ? $": {ObjectPath.Of(hit)} lies there" : "";
        throw new ScriptError($"nothing at {StagePoint.Written(stagePoint)} takes the click{found}");
    }

    /// <summary>
    /// The checks go from the most telling reason to the vaguest, and the first that applies is
    /// reported.
    /// </summary>
    private static Vector2 MiddleThatAnswers(string path)
    {
        var target = ObjectPath.Find(path);
        var point = HeadlessHost.CenterOf(target);
        // A hit on a child of the target, such as a label on a button, or on an object around it
        // does not count as covering it.
        if (Input.HitAt(point) is { } hit && !hit.IsWithin(target) && !target.IsWithin(hit))
            throw new ScriptError($"'{path}' is covered by {ObjectPath.Of(hit)}");

        if (target.Get<Control>() is { IsInteractable: false })
            throw new ScriptError($"'{path}' is disabled");

        // Comparing with true also catches the case that nothing at all is hit, where IsWithin is
        // not called and the result is null.
        if (target.Get<Control>() != null && Input.HitAt(point)?.IsWithin(target) != true)
            throw new ScriptError($"'{path}' is out of the pointer's reach, at {StagePoint.Written(StagePoint.Of(target))}");

        return Answers(point) ? point : throw new ScriptError($"nothing at '{path}' takes the click");
    }

    // A slider reacts to the press, and a board looks for its colliders by itself. Neither needs the click.
    private static bool Answers(Vector2 point) => Input.HitAt(point) is { } hit
        ? Input.ClickTargetAt(point) != null || hit.GetAbove<IPressHandler>() is { TakesPress: true }
        : BoxCollider.At(View.ScreenToWorld(point)) != null;
}
