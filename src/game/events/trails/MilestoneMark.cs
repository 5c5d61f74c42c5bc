using Lexiglade.Look;
using Lexiglade.Rewards;

namespace Lexiglade.Events;

/// <summary>A milestone on the bar of an event: a gift with its coins until it is taken, and a tick from then on.</summary>
internal sealed class MilestoneMark(GiftBox box, SceneObject price, SceneObject tick) : Component
{
    private const float BoxScale = .26f, BoxHeight = 34;

    /// <summary>The gift box. The trail moves the box off the bar to open it.</summary>
    public GiftBox Box => box;

    public static MilestoneMark Make(SceneObject parent, string name, int coins)
    {
        var mark = parent.Child(name);
        var price = mark.Badge("Coins", $"{coins}", Tone.Marigold, "coin").At(0, -32).Owner;
        return mark.Add(new MilestoneMark(GiftBox.Make(mark, "GiftBox").Scaled(BoxScale), price, mark.Icon("Taken", "check", 46).Owner));
    }

    /// <summary>Puts the closed box back on the bar, or shows the tick if the gift is taken.</summary>
    public void Init(bool isTaken)
    {
        box.Owner.KillTweens();
        box.Init();
        box.Owner.SetParent(Owner);
        box.Owner.At(0, BoxHeight).Scaled(BoxScale).Turned(0);
        box.Owner.Active = price.Active = !isTaken;
        tick.Active = isTaken;
    }
}
