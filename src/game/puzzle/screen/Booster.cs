using Lexiglade.Store;

namespace Lexiglade.Puzzle;

/// <summary>One of the three boosters, which the player buys or wins to get help in a level.</summary>
/// <param name="Button">The name of its button.</param>
/// <param name="Item">Its id in the wallet.</param>
/// <param name="From">The level that unlocks the booster and explains it.</param>
public sealed record Booster(string Button, string Item, string Icon, int Price, LevelInfo From, string LessonKey, string Lesson)
{
    public static readonly Booster Wand = new(
        "Magic", ItemId.Wand, "wand", RoreZururo.magicItemPrice, new LevelInfo(2, 1), "Tutorial_MagicHint",
        "<size=37>Use <color=#009DFF>Magic Wand</color> to remove\nuseless letters! Try these\n3 Magic Wands for free now!</size>");

    public static readonly Booster Magnifier = new(
        "Board", ItemId.Magnifier, "magnifier", RoreZururo.boardItemPrice, new LevelInfo(1, 0), "Tutorial_BoardHint",
        "<size=40>Use <color=#009DFF>Magnifier</color> to find a letter.\nTry these 3 Magnifiers\nfor free now!</size> ");

    public static readonly Booster Bulb = new(
        "Answer", ItemId.Bulb, "bulb", RoreZururo.answerItemPrice, new LevelInfo(0, 2), "Tutorial_AnswerHint",
        "<size=40>Use <color=#009DFF>Bulb</color> to reveal one letter.\nTry these 3 Bulbs for free now!</size>");

    public static readonly IReadOnlyList<Booster> All = [Bulb, Magnifier, Wand];

    public string Sound => $"item_{Icon}";

    public int Level => RoreZururo.GetLevel(From.packIndex, From.levelIndex);

    public bool IsReached => Root.Data.packs[From.packIndex].levels[From.levelIndex].record.state != ProgressState.Locked;
}
