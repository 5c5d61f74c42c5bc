using Lexiglade.Puzzle;

namespace Data;

public partial class GameData : ContextHolder<GameData.Record>
{
    public override string GetKey() => key;

    /// <summary>Where the player stands in each mode, and what counts across levels.</summary>
    public sealed class Record
    {
        public int currPackIndex;
        public int currLevelIndex;
        public int currDailyMonthIndex;
        public int currDailyDayIndex;
        public int currEventPackIndex;
        public int currEventLevelIndex;

        /// <summary>Bonus words found towards the next reward.</summary>
        public int bonusWordCount;

        /// <summary>The weekend game's tutorial is done.</summary>
        public bool isClearWeekend;

        /// <summary>-1 when never played.</summary>
        public int weekendBestScore = -1;

        public bool isNotification = true;
    }
}
