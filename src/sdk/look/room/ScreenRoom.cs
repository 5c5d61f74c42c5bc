using Q7RModule.Utility;

namespace Lexiglade.Look;

/// <summary>Keeps a screen, laid out for the whole stage, clear of the banner and the notches. Every page and popup has one.</summary>
/// <remarks>
/// It gives each child a <see cref="Fitting"/>, which the screen's own places and tweens do not see: that of its <see cref="RoomRule"/>,
/// or else the body's. A layer that holds a rule is looked into.
/// </remarks>
public sealed class ScreenRoom : Component
{
    /// <summary>What a sheet's lip and shadow need below it.</summary>
    private const float Clearance = 24;

    private sealed class State
    {
        public Insets Insets;
    }

    private Insets arranged;
    private bool isTight;

    /// <summary>What every screen has to leave free. Hidden ones follow too, so that their art is drawn ahead at its size.</summary>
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

    /// <summary>For a popup: its body keeps place and size as long as no sheet or button of it is in the way.</summary>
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

        // Once it has given way it stays so while it is open: a sheet that grows and shrinks would make it jump.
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

    /// <param name="y">Of the parent's pivot, above the middle of the stage. Scales do not count, since a popup opens by growing.</param>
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

    /// <summary>Light, leaves and confetti may well reach behind the banner.</summary>
    private static bool IsSolid(SceneObject thing) =>
        thing.Get<Control>() != null || thing.Get<Sheet>() != null || thing.Get<Text>() != null || thing.Get<ScrollView>() != null;
}
