using Q7RModule.Utility;

namespace Lexiglade.Look;

/// <summary>Keeps a screen, laid out for the whole stage, clear of the banner and the notches. Every page and popup has one.</summary>
/// <remarks>
/// Gives each child a <see cref="Fitting"/>, which the screen's own positions and tweens do not see. It is that of the child's
/// <see cref="RoomRule"/>, or else that of the screen's body. In a layer that contains a rule, each child gets its own.
/// </remarks>
public sealed class ScreenRoom : Component
{
    /// <summary>The space that a sheet's lip and shadow need below it.</summary>
    private const float Clearance = 24;

    private sealed class State
    {
        public Insets Insets;
    }

    private Insets arranged;
    private bool isTight;

    /// <summary>
    /// The part of the stage that every screen must leave free. Hidden screens follow too, so that their art is drawn in advance.
    /// </summary>
    public static Insets Insets
    {
        get => Run.State<State>().Insets;
        set
        {
            if (value == Insets)
                return;

            Run.State<State>().Insets = value;
            foreach (var room in SceneObject.FindAll<ScreenRoom>(includeInactive: true).ToList())
                room.ArrangeAnew();
        }
    }

    /// <summary>For a popup. Its body moves only if one of its sheets, buttons, texts or lists would be covered.</summary>
    public bool OnlyWhenInTheWay { get; set; }

    public void ArrangeAnew()
    {
        isTight = false;
        Arrange();
    }

    protected override void OnEnabled() => ArrangeAnew();

    // Screens add and move their pieces at any time.
    protected override void OnLateUpdate() => Arrange();

    private static bool IsLayer(SceneObject thing) => thing.Size == View.ScreenSize || thing.Get<ExtensibleSafeArea>() != null;

    private static bool HoldsRule(SceneObject layer)
    {
        if (!IsLayer(layer))
            return false;

        for (int i = 0; i < layer.Children.Count; i++)
        {
            var child = layer.Children[i];
            if (child.Get<RoomRule>() != null || child.Get<ScreenRoom>() != null || HoldsRule(child))
                return true;
        }

        return false;
    }

    private void Arrange()
    {
        var insets = Insets;
        if (insets == default && arranged == default)
            return;

        // A popup that has made room stays so while it is open. Otherwise a sheet that grows and shrinks would make it jump.
        (arranged, isTight) = (insets, isTight || !OnlyWhenInTheWay || IsInTheWay(Owner, 0));
        Arrange(Owner, isTight ? insets.Body : default);
    }

    private void Arrange(SceneObject layer, Fitting body)
    {
        for (int i = 0; i < layer.Children.Count; i++)
        {
            var child = layer.Children[i];
            if (child.Get<RoomRule>() is { } rule)
            {
                rule.Follow(arranged);
            }
            else if (HoldsRule(child))
            {
                child.Fitting = default;
                if (child.Get<ScreenRoom>() == null)
                    Arrange(child, body);
            }
            else if (child.Get<ScreenRoom>() == null)
            {
                child.Fitting = body;
            }
        }
    }

    /// <param name="y">The parent's pivot above the middle of the stage. Scales are ignored, because a popup grows as it opens.</param>
    private bool IsInTheWay(SceneObject parent, float y)
    {
        float edge = View.ScreenSize.Y / 2;
        for (int i = 0; i < parent.Children.Count; i++)
        {
            var child = parent.Children[i];
            if (!child.Active || child.Get<RoomRule>() != null)
                continue;

            float at = y + child.LocalPosition.Y;
            var rect = child.Rect;
            bool sticksOut = at + rect.Bottom - Clearance < arranged.Bottom - edge || at + rect.Top > edge - arranged.Top;
            if ((sticksOut && !IsLayer(child) && IsSolid(child)) || (child.Get<Mask>() == null && IsInTheWay(child, at)))
                return true;
        }

        return false;
    }

    /// <summary>Whether the banner must not cover this piece. It may cover light, leaves and confetti.</summary>
    private static bool IsSolid(SceneObject thing) =>
        thing.Get<Control>() != null || thing.Get<Sheet>() != null || thing.Get<Text>() != null || thing.Get<ScrollView>() != null;
}
