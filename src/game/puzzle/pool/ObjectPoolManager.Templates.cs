namespace Lexiglade.Puzzle;

// All that the pool can make.
public partial class ObjectPoolManager
{
    private static Template[] Objects =>
    [
        new(nameof(LetterBlock), LetterBlock.Layout),
        new(nameof(SwipeSprite), SwipeSprite.Layout),
        new(nameof(LetterText), LetterText.Layout),
        new(nameof(BoardBlock), BoardBlock.Layout),
        new(nameof(Flourish), Flourish.Layout),
        new(nameof(AnswerObject), AnswerObject.Layout),
        new(nameof(AnswerBlock), AnswerBlock.Layout),
        new(nameof(DailyText), DailyText.Layout),
        new(nameof(EventText), EventText.Layout),
        new(EmojiOjbect.PoolName, EmojiOjbect.Layout),
        new(nameof(PraiseObject), PraiseObject.Layout),
        new(nameof(Rewards.GetObject), Rewards.GetObject.Layout),
        new(nameof(Rewards.DayObject), Rewards.DayObject.Layout),
        new(Events.RankingPersonalRecord.TemplateName, Events.RankingPersonalRecord.Layout),
    ];

    /// <summary>How many objects the weekend game needs, because it has two boards at a time. They are made while the game opens.</summary>
    internal static (string Name, int Count)[] WeekendStock => [(nameof(LetterBlock), 2 * 9 * 9), (EmojiOjbect.PoolName, 18)];

    /// <summary>How many objects the largest levels need. They are made during the scene's first frames, not in a level.</summary>
    private static (string Name, int Count)[] Stock =>
    [
        (nameof(LetterBlock), 100), (nameof(AnswerObject), 10), (nameof(AnswerBlock), 60), (nameof(DailyText), 40),
        (nameof(SwipeSprite), 10), (nameof(LetterText), 10), (nameof(Flourish), 12), (nameof(PraiseObject), 1),
        (nameof(Rewards.GetObject), 5), (nameof(Rewards.DayObject), 31),
    ];
}
