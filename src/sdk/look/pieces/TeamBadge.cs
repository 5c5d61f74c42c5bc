using Q7RPlatform.Covey;

namespace Lexiglade.Look;

/// <summary>The badge of a team: a figure on a shield.</summary>
public sealed class TeamBadge : ArtGraphic
{
    public const int Count = 95;

    /// <summary>A number that no badge has, which a server may send, shows the first badge.</summary>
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
