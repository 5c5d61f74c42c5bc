using Tessel;

namespace Lexiglade.Look;

/// <summary>Buttons in a tray or in the tab bar, of which one is chosen: a raised green piece glides under it.</summary>
public sealed class Choices(SceneObject marker) : Component
{
    private const float GlidesIn = .2f;

    private readonly List<Button> buttons = [];
    private readonly List<Action<bool>> looks = [];
    private int chosen;

    /// <summary>The player clicked a choice other than the chosen one.</summary>
    public event Action<int>? Picked;

    public IReadOnlyList<Button> Buttons => buttons;

    /// <summary>When off, a click only raises <see cref="Picked"/>, and it is up to the screen to set <see cref="Chosen"/>.</summary>
    public bool FollowsClicks { get; set; } = true;

    /// <summary>Setting it raises nothing.</summary>
    public int Chosen
    {
        get => chosen;
        set => Choose(value, IsRunning ? GlidesIn : 0);
    }

    /// <summary>Chooses without the glide.</summary>
    public void JumpTo(int index) => Choose(index, 0);

    /// <param name="look">Dresses the choice as chosen or not.</param>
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
        marker.TweenX(buttons[index].Owner.LocalPosition.X, seconds).Unscaled();
        for (int i = 0; i < looks.Count; i++)
            looks[i](i == index);
    }
}
