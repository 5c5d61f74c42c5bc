namespace Lexiglade.Look;

/// <summary>The player of a row: a name, and below it the badge and name of a team.</summary>
public sealed class RowWho(Text player, TeamBadge shield, Text teamName) : Component
{
    public string PlayerName { set => player.Value = value; }

    /// <summary>Without a team, the name stands in the middle of the row.</summary>
    public RowWho Show(string name, string? team = null, int badge = 0)
    {
        bool hasTeam = !string.IsNullOrEmpty(team);
        player.At(0, hasTeam ? 14 : 0).Value = name;
        shield.Owner.Active = teamName.Owner.Active = hasTeam;
        (shield.Index, teamName.Value) = (badge, team ?? "");
        return this;
    }
}
