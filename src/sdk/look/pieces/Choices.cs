using Tessel;

namespace Lexiglade.Look;

/// <summary>Buttons in a tray or in the tab bar, of which one is chosen: a raised green piece glides under it.</summary>
public sealed class Choices(SceneObject marker) : Component
{
    private const float GlidesIn = .2f;

    /// <summary>The green piece covers the whole label of a choice if it is closer than this share of its own width.</summary>
    private const float ArrivesWithin = .2f;

    private readonly List<Button> buttons = [];
    private readonly List<Action<bool>> looks = [];
    private int chosen;

    /// <summary>The player clicked a choice other than the chosen one.</summary>
    public event Action<int>? Picked;

    public IReadOnlyList<Button> Buttons => buttons;

    /// <summary>When false, a click only raises <see cref="Picked"/>, and the screen must set <see cref="Chosen"/> itself.</summary>
    public bool FollowsClicks { get; set; } = true;

    /// <summary>Setting this does not raise <see cref="Picked"/>.</summary>
    public int Chosen
    {
        get => chosen;
        set => Choose(value, IsRunning ? GlidesIn : 0);
    }

    private float ChosenX => buttons[chosen].Owner.LocalPosition.X;

    /// <summary>Chooses without the glide.</summary>
    public void JumpTo(int index) => Choose(index, 0);

    /// <param name="look">Styles the choice as chosen (true) or not.</param>
    internal void Add(SceneObject place, Action<bool> look)
    {
        int index = buttons.Count;
        buttons.Add(place.Add<TZLButtonGraphics>().OnClick(() => Pick(index)));
        looks.Add(look);
        JumpTo(chosen);
    }

    private void Pick(int index)
    {
        if (index == chosen)
            return;

        if (FollowsClicks)
            Chosen = index;

        Picked?.Invoke(index);
    }

    private void Choose(int index, float seconds)
    {
        chosen = index;
        marker.TweenX(ChosenX, seconds).Unscaled().OnUpdate(Dress);
        Dress();
    }

    // A white label cannot be read on bare paper, so it waits for the green piece.
    private void Dress()
    {
        bool hasArrived = Math.Abs(marker.LocalPosition.X - ChosenX) <= ArrivesWithin * marker.Size.X;
        for (int i = 0; i < looks.Count; i++)
            looks[i](hasArrived && i == chosen);
    }
}
