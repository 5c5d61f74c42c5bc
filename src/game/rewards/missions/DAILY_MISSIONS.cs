namespace Lexiglade.Rewards;

/// <summary>What a daily mission counts.</summary>
public enum DAILY_MISSIONS { ANSWER_A10, VERTICAL4, HORIZONTAL4, ANSWER_E10, WORD4, DAILYPUZZLE, BONUSWORD }
