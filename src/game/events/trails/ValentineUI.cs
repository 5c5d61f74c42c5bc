using Lexiglade.Look;
using Lexiglade.Store;

namespace Lexiglade.Events;

/// <summary>The trail of the Sweet Box event: a box of chocolates with four rows of hollows.</summary>
public sealed class ValentineUI(EventInfo season, CoinBar coinBar) : SeasonUI(season, coinBar)
{
    private const float Pitch = 128;

    protected override void LayOutGround(SceneObject ground)
    {
        var box = ground.Sheet("Box", 572, 572, corner: 52, Tone.Rose, lip: 12, shadow: .45f).Put(360, 820).Owner;
        box.Flat("Wall", 536, 536, corner: 38, Color.Hex("#8A2C4C").WithAlpha(.55f));
        box.Flat("Lining", 524, 524, corner: 34, Color.Hex("#FFF6EC"), Color.Hex("#FFE3DC"));
    }

    protected override SeasonObject MakeObject(SceneObject ground, int index) =>
        ValentineObject.Make(ground, index).Put(168 + index % 4 * Pitch, 628 + index / 4 * Pitch);
}
