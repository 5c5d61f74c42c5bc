using Q7RPlatform.Covey;

namespace Lexiglade.Look;

/// <summary>The badge of a team: a figure on a shield.</summary>
public sealed class TeamBadge : ArtGraphic
{
    public const int Count = 95;

    /// <summary>A number that no badge has, as a server may send one, shows the first.</summary>
    public int Index
    {
        get;
        set
        {
            field = value is >= 0 and < Count ? value : 0;
            Invalidate();
        }
    }

    protected override Art? MakeArt(Vector2 size) =>
        Arts.TeamBadge(size, TeamDBController.Instance.GetTeamBadgeSpriteKey(Index));
}
