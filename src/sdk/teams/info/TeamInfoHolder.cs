/*
 * Fills two different layouts with the same team data. AddHeader and AddFacts each create a holder
 * with the texts that their layout has, and the other fields stay null. Setup then writes to the
 * texts that exist, so one method serves both. Call it again after each change of the team,
 * because the holder keeps no link to the data.
 */
using Lexiglade.Look;

namespace Q7RPlatform.Covey.UI;

/// <summary>Shows a team's data: a part of it above the chat, and all of it in the team's popup.</summary>
public sealed class TeamInfoHolder(TeamBadge badgeImage, Text teamNameText) : Component
{
    /// <summary>
    /// Null where the layout lacks the text: the header sets only the member count and the score.
    /// </summary>
    private Text? memberCountText, descriptionText, teamScoreText, reqLevelText, teamTypeText, teamIdText;

    /// <summary>Adds the header at the top of the team tab.</summary>
    public static TeamInfoHolder AddHeader(SceneObject page)
    {
        var header = page.Sheet("Header", corner: 32).Span(32, 114, 688, 220).Owner.AtHead();
        var holder = header.Add(new TeamInfoHolder(
            header.TeamBadge("Badge", 0, 84).Put(92, 166),
            header.Text("Name", "", 32, align: TextAlign.Left).Cut(440).Put(146, 150)));
        header.Icon("People", "team", 34).Put(161, 188);
        holder.memberCountText = header.Text("Members", "", 20, Palette.Soft, TextAlign.Left).Put(183, 189);
        header.Icon("Star", "star", 34).Put(278, 188);
        holder.teamScoreText = header.Text("Score", "", 20, Palette.Soft, TextAlign.Left).Put(300, 189);
        header.RoundButton("Info", "info", 68).Put(636, 164).OnClick(holder.OnClickInfo);
        return holder;
    }

    /// <summary>Adds the upper part of the team's popup.</summary>
    public static TeamInfoHolder AddFacts(SceneObject panel)
    {
        var facts = panel.Child("Facts").Anchored(Anchors.Top).Span(56, 200, 664, 460);
        var holder = facts.Add(new TeamInfoHolder(
            facts.TeamBadge("Badge", 0, 140).Put(132, 286),
            facts.Text("Name", "", 36, align: TextAlign.Left).Cut(440).Put(218, 226)));
        holder.descriptionText = facts.Note("Description", "", 23, align: TextAlign.Left).Lead(1.26f).Wrapped(440, 62).Put(218, 281);
        // Players write the description, so markup in it must not be applied.
        holder.descriptionText.Tags = false;

        var id = facts.Well("Id", corner: 18, opacity: .9f).Span(216, 318, 600, 354).Owner;
        id.Add<Tessel.TZLButtonGraphics>().OnClick(holder.OnClickTeamId);
        id.Note("Caption", "ID", 19, align: TextAlign.Left).Put(230, 336);
        holder.teamIdText = id.Note("Value", "", 19, align: TextAlign.Left).Fit(298).Put(258, 336);
        holder.teamIdText.Tags = false;
        id.Icon("Icon", "copy", 26).Put(576, 336);

        facts.Well("Well").Span(56, 376, 664, 460);
        // The lines stand between the four facts, whose middles are at 124, 266, 426 and 590.
        foreach (float x in new[] { 194, 338, 514 })
            facts.Flat("Rule", 3, 48, 1, Color.Hex("#E0C995")).Put(x, 418);
        holder.memberCountText = Fact("Members", "Members", 124);
        holder.teamScoreText = Fact("Score", "Score", 266);
        holder.reqLevelText = Fact("Level", "Required level", 426);
        holder.teamTypeText = Fact("Type", "Type", 590);
        return holder;

        // Puts the caption above an empty value and returns the value, which Setup fills later.
        // Both share the same x, so a column moves as one.
        Text Fact(string name, string caption, float x)
        {
            facts.Note("Caption", caption, 19).Put(x, 404);
            return facts.Text(name, "", 26).Fit(128).Put(x, 434);
        }
    }

    /// <summary>Shows a team. Does nothing if its members were not read.</summary>
    public void Setup(Team team)
    {
        // The check comes before the first assignment, so the view keeps the whole previous team
        // and never mixes two.
        if (team.Members == null)
            return;

        (badgeImage.Index, teamNameText.Value) = (team.BadgeIndex, team.Name);
        memberCountText?.Value = $"{team.CurrentMemberCount}/{team.MaxMemberCount}";
        descriptionText?.Value = team.Description;
        // The score is not stored but is the sum of the members' levels: 120, 80 and 50 give 250.
        // The levels are added as long, because Sum over int throws on overflow.
        teamScoreText?.Value = $"{team.Members.Values.Sum(member => (long)member.Level)}";
        reqLevelText?.Value = $"{team.MinLevel}";
        teamTypeText?.Value = team.IsClosed ? "Closed" : "Opened";
        teamIdText?.Value = team.UId;
    }

    /// <summary>
    /// The popup reads the team by its id before it opens. The callback asks the controller for the
    /// team only when the popup closes, so it gets the state of that moment.
    /// </summary>
    public void OnClickInfo()
    {
        TeamSounds.Click();

        // Show the team again afterwards, because a change in the popup raises no event.
        TeamInfoPopup.OpenPopup(TeamDBController.Instance.TeamData.UId, "ByTeams", _ => Setup(TeamDBController.Instance.TeamData));
    }

    public void OnClickTeamId()
    {
        // Copies the id as Setup last wrote it. Only the layout from AddFacts connects this click,
        // and that layout has the text.
        Run.Outside.Clipboard = teamIdText?.Value ?? "";
        MessageBoxAnim.Show("Copied");
    }
}
