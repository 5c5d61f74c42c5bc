using Lexiglade.UiFramework;

namespace Lexiglade.SpriteKit;

/// <summary>Makes a sprite a push button that reacts only where nothing lies in front of its collider.</summary>
public sealed class SpryButton : Component
{
    private const int Mouse = -1, NoSprite = -1;

    /// <summary>A collider must be nearer by this distance to count as lying in front.</summary>
    private const float LeastLead = .01f;

    private int buttonDownSpriteId = NoSprite, buttonUpSpriteId = NoSprite, buttonPressedSpriteId = NoSprite;
    private bool buttonDown;

    /// <summary>The scale at rest, while a press changes the scale.</summary>
    private Vector2? defaultScale;

    public event Action<SpryButton>? ButtonPressedEvent, ButtonAutoFireEvent, ButtonDownEvent, ButtonUpEvent;

    /// <summary>The looks while held, at rest and just clicked. An empty name leaves the sprite as it is.</summary>
    public string ButtonDownSprite { get; set => (field, buttonDownSpriteId) = (value, IdOf(value)); } = "";

    public string ButtonUpSprite { get; set => (field, buttonUpSpriteId) = (value, IdOf(value)); } = "";
    public string ButtonPressedSprite { get; set => (field, buttonPressedSpriteId) = (value, IdOf(value)); } = "";

    public string spriteName
    {
        set
        {
            ButtonDownSprite = ButtonUpSprite = ButtonPressedSprite = value;
            Show(buttonUpSpriteId);
        }
    }

    public string? buttonDownSound { get; set; }
    public string? buttonUpSound { get; set; }
    public string? buttonPressedSound { get; set; }

    /// <summary>Gets <see cref="messageName"/> with the button's object at each click.</summary>
    public SceneObject? targetObject { get; set; }

    public string messageName { get; set; } = "";
    public float targetScale { get; set; } = .95f;
    public float scaleTime { get; set; } = .03f;

    /// <summary>In seconds. After a click, the clicked look stays for this time, and no new press begins.</summary>
    public float pressedWaitTime { get; set; } = .3f;

    private SprySprite? sprite => Owner?.Get<SprySprite>();

    /// <summary>The button of the nearest collider at a screen point. Null if that collider belongs to no button.</summary>
    public static SpryButton? HitTest(Vector2 screenPosition) =>
        BoxCollider.At(View.ScreenToWorld(screenPosition))?.Owner.Get<SpryButton>();

    public static SpryButton[] HitTestAll(Vector2 screenPosition) =>
        [.. BoxCollider.AllAt(View.ScreenToWorld(screenPosition)).Select(box => box.Owner.Get<SpryButton>()).OfType<SpryButton>()];

    public void UpdateSpriteIds() => (buttonDownSpriteId, buttonUpSpriteId, buttonPressedSpriteId) =
        (IdOf(ButtonDownSprite), IdOf(ButtonUpSprite), IdOf(ButtonPressedSprite));

    /// <summary>Follows one press to its end.</summary>
    /// <param name="fingerId">-1 for the mouse, or the number of a finger.</param>
    public IEnumerator<Wait> coHandleButtonPress(int fingerId)
    {
        (buttonDown, defaultScale) = (true, Owner.Scale);
        bool pressed = true;
        yield return Wait.For(Turn(down: true));

        while (PlaceOf(fingerId) is { } point)
        {
            if (pressed != IsAt(point))
                yield return Wait.For(Turn(pressed = !pressed));
            if (pressed)
                Log.Guard(ButtonAutoFireEvent, this);

            yield return Wait.NextFrame;
        }

        if (pressed)
            yield return Wait.For(Click());

        (buttonDown, defaultScale) = (false, null);
    }

    protected override void OnFirstFrame()
    {
        UpdateSpriteIds();
        Owner.GetOrAdd<BoxCollider>();
        HitArea.Ensure(Owner);
    }

    protected override void OnUpdate()
    {
        if (Input.PointerDown)
            Press(Mouse, Input.PointerPosition);

        foreach (var touch in Input.FurtherTouches)
        {
            if (touch.Phase == TouchPhase.Began)
                Press(touch.Finger, touch.Position);
        }
    }

    protected override void OnDisabled()
    {
        if (!buttonDown)
            return;

        StopRoutines();
        Show(buttonUpSpriteId);
        (Owner.Scale, buttonDown, defaultScale) = (defaultScale ?? Owner.Scale, false, null);
    }

    /// <summary>The screen point of a finger, or null once it is lifted.</summary>
    private static Vector2? PlaceOf(int fingerId)
    {
        if (fingerId is Mouse or 0)
            return Input.PointerHeld ? Input.PointerPosition : null;

        foreach (var touch in Input.FurtherTouches)
        {
            if (touch.Finger == fingerId && touch.Phase != TouchPhase.Ended)
                return touch.Position;
        }

        return null;
    }

    private void Press(int fingerId, Vector2 point)
    {
        if (!buttonDown && IsAt(point) && !IsCovered(point))
            StartRoutine(coHandleButtonPress(fingerId));
    }

    private bool IsAt(Vector2 point) => Owner.Get<BoxCollider>() is { IsRunning: true } box && box.Contains(View.ScreenToWorld(point));

    // The game's own popups and veils have no colliders: they cover the button by taking the pointer.
    private bool IsCovered(Vector2 point) =>
        BoxCollider.At(View.ScreenToWorld(point))?.Owner.WorldDepth <= Owner.WorldDepth - LeastLead
        || (Owner.WorldRect.Contains(View.ScreenToWorld(point)) && Input.HitAt(point)?.IsWithin(Owner) != true);

    private IEnumerator<Wait> Turn(bool down)
    {
        yield return Wait.For(down ? ChangeScale(1, targetScale) : ChangeScale(targetScale, 1));
        Play(down ? buttonDownSound : buttonUpSound);
        Show(down ? buttonDownSpriteId : buttonUpSpriteId);
        Log.Guard(down ? ButtonDownEvent : ButtonUpEvent, this);
    }

    private IEnumerator<Wait> Click()
    {
        yield return Wait.For(ChangeScale(targetScale, 1));
        defaultScale = null;
        Play(buttonPressedSound);
        Show(buttonPressedSpriteId);
        targetObject?.Send(messageName, Owner);
        Log.Guard(ButtonUpEvent, this);
        Log.Guard(ButtonPressedEvent, this);
        if (IsRunning)
            yield return Wait.RealSeconds(pressedWaitTime);

        Show(buttonUpSpriteId);
    }

    private IEnumerator<Wait> ChangeScale(float from, float to)
    {
        if (from == to || defaultScale is not { } scale)
            yield break;

        double began = Run.Clock.RealTime;
        for (float seconds = 0; seconds < scaleTime; seconds = (float)(Run.Clock.RealTime - began))
        {
            Owner.Scale = scale * float.Lerp(from, to, seconds / scaleTime);
            yield return Wait.NextFrame;
        }

        Owner.Scale = scale * to;
    }

    private int IdOf(string name) => name.Length == 0 ? NoSprite : sprite?.Collection.GetSpriteIdByName(name) ?? NoSprite;

    private void Show(int spriteId)
    {
        if (spriteId != NoSprite)
            sprite?.SpriteId = spriteId;
    }

    private static void Play(string? sound)
    {
        if (sound != null)
            Audio.Play(sound);
    }
}
