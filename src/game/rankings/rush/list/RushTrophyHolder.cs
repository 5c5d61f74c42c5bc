namespace Q7RPlatform.GildmoreRush.Template.Rush;

/// <summary>The player's rank, on the trophy above the standings.</summary>
public sealed class RushTrophyHolder(Text rankText) : Component
{
    public void Setup(int rank) => rankText.Value = rank < 1 ? "" : $"#{rank}";
}
