using Lexiglade.Look;
using Lexiglade.Rewards;
using Lexiglade.Store;

namespace Lexiglade.Events;

/// <summary>The prizes for places 1 to 10 in a week of the league or a season of the rush. The first three come in a box.</summary>
public static class PlacePrizes
{
    public const int LastBoxed = 3, LastPaid = 10;

    /// <summary>The prizes of a place, coins first. Empty for a place that wins nothing.</summary>
    public static Prize[] Of(int place) => place switch
    {
        1 => [Prize.Coins(150), Prize.Hint, Prize.Magnifier, Prize.Wand],
        2 => [Prize.Coins(100), Prize.Hint, Prize.Magnifier],
        3 => [Prize.Coins(50), Prize.Hint with { Count = 2 }],
        > LastBoxed and <= LastPaid => [Prize.Hint],
        _ => [],
    };

    public static string IconOf(Prize prize) =>
        prize.Item switch { ItemId.Bulb => "bulb", ItemId.Magnifier => "magnifier", ItemId.Wand => "wand", _ => "coin" };

    /// <summary>Makes a podium with the prizes of the first three places. Its origin is the middle of its lower edge.</summary>
    public static SceneObject Podium(SceneObject parent)
    {
        var podium = parent.Child("Podium");
        Step(2, "silver", -164, 112);
        Step(3, "bronze", 164, 96);
        Step(1, "gold", 0, 132);
        return podium;

        void Step(int place, string medal, float x, float height)
        {
            var (prizes, isFirst) = (Of(place), place == 1);
            string[] boosters = [.. prizes[1..].SelectMany(prize => Enumerable.Repeat(IconOf(prize), prize.Count))];
            podium.Sheet("Step", 156, height, corner: 20, isFirst ? Tone.Marigold : Tone.Cream, lip: 6, shadow: .2f).At(x, height / 2);
            podium.Icon("Medal", $"medal_{medal}", 60).At(x, height + 30);
            podium.Goods("Coins", [Good.Prize("coin", prizes[0].Count)], 42, isFirst ? Color.Hex("#6B3400") : null).At(x, height - 31);
            foreach (var (i, booster) in boosters.Index())
                podium.Icon("Booster", booster, 37).At(x + (i - (boosters.Length - 1) / 2f) * 41, height - 73);
        }
    }
}
