/*
 * Keeps an edited copy of a team in teamData and mirrors it in the form's controls. AddTo builds
 * the controls once, and Setup loads a team and the listener into them. After that, each control's
 * handler replaces teamData with a changed copy and refreshes its own display. The form saves
 * nothing itself: the screen that owns it reads teamData and sends it.
 */
using Lexiglade.Look;

namespace Q7RPlatform.Covey.UI;

/// <summary>The form for a new team or for changes to one: name, description, badge, type and required level.</summary>
public sealed class TeamEditHolder : Component
{
    public const int ShortestName = 3;

    private const int LongestName = 20, LongestDescription = 60, LevelStep = 50;

    private PaperField teamName = null!, teamDesc = null!;
    /// <summary>
    /// Null unless the form was added with a fixed name.
    /// </summary>
    private Text? fixedName;
    private TeamBadge badgeFlag = null!;
    private Stepper teamType = null!, requiredLevel = null!;
    private ITeamEditListener? listener;

    /// <summary>The team as the form shows it now.</summary>
    public Team teamData { get; set; }

    /// <summary>Adds the form, 566 layout units high. If the name is fixed, the player cannot change it.</summary>
    public static TeamEditHolder AddTo(SceneObject parent, float left, float top, float right, bool isNameFixed)
    {
        var form = parent.Child("Form").Span(left, top, right, top + 566);
        var holder = form.Add<TeamEditHolder>();
        // For the tab Create, left 48 and right 672 give width 624, middle 360 and column 264. The
        // name field is then 412 wide around 466, so it ends at 672, level with the wider fields
        // below.
        float width = right - left, middle = (left + right) / 2, column = left + 216;

        form.Well("Frame", 188, 188, 28).Put(left + 94, top + 94);
        holder.badgeFlag = form.TeamBadge("Badge", 0, 142).Put(left + 94, top + 88);
        form.RoundButton("Browse", "edit", 60).Put(left + 166, top + 166).OnClick(holder.OnClickBadgeBrowse);

        form.Note("NameCaption", "Name", align: TextAlign.Left).Put(column, top + 18);
        holder.teamName = form.Field("Name", width - 212, 76, "At least 3 letters", LongestName).Put(middle + 106, top + 78);
        holder.teamName.Changed += holder.OnChangedTeamName;
        holder.teamName.Submitted += name =>
        {
            if (name.Trim().Length < ShortestName)
                holder.teamName.WriteOn();
        };

        if (isNameFixed)
        {
            // The field is hidden but still needed: Setup puts the name into it and reads it back
            // for the fixed text and for teamData.
            holder.teamName.Hidden();
            holder.fixedName = form.Text("FixedName", "", 36, align: TextAlign.Left).Fit(right - column).Put(column, top + 72);
            holder.fixedName.Tags = false;
            form.Note("Stays", "The name stays.", 21, align: TextAlign.Left).Put(column, top + 116);
        }

        form.Note("DescriptionCaption", "Description", align: TextAlign.Left).Put(left + 4, top + 226);
        holder.teamDesc = form.Field("Description", width, 120, "What is your team like?", LongestDescription).Put(middle, top + 306);
        holder.teamDesc.Changed += holder.OnChangedDescription;

        holder.teamType = form.Stepper("Type", "Team type", "", width).Put(middle, top + 428);
        // There are only two types, so a step in either direction switches to the other one.
        holder.teamType.Less.OnClick(holder.OnClickTeamType);
        holder.teamType.More.OnClick(holder.OnClickTeamType);
        holder.requiredLevel = form.Stepper("Level", "Required level", "", width).Put(middle, top + 524);
        holder.requiredLevel.Less.OnClick(() => holder.OnClickRequiredLevel("left"));
        holder.requiredLevel.More.OnClick(() => holder.OnClickRequiredLevel("right"));
        return holder;
    }

    /// <summary>Returns whether name and description pass the word filter. If one does not, shows a message that names it.</summary>
    public static bool CheckWords(Team team)
    {
        // The name is tested first. If both texts fail, the message names only the name, and the
        // description is reported at the next try.
        string? fault = BadWordFilter.IsContainBadWord(team.Name) ? "Invalid name. Please type another one."
            : BadWordFilter.IsContainBadWord(team.Description) ? "Invalid description. Please type another one."
            : null;
        if (fault != null)
            MessageBoxAnim.Show(fault);
        return fault == null;
    }

    public void Setup(Team team, ITeamEditListener? listener)
    {
        teamData = team;
        Setup(listener);
    }

    public void Setup(ITeamEditListener? listener)
    {
        this.listener = listener;
        teamName.SetSilently(teamData.Name);
        teamDesc.SetSilently(teamData.Description);
        fixedName?.Value = teamName.Value;
        // The fields were set silently, so the handlers are called here by hand. The listener thus
        // hears of the loaded texts too; TeamEditPopup relies on this to set its Save button for
        // the team just loaded.
        OnChangedTeamName(teamName.Value);
        OnChangedDescription(teamDesc.Value);
        UpdateBadgeImage();
        UpdateTeamTypeText();
        UpdateReqLevelText();
    }

    public void OnChangedTeamName(string text)
    {
        // The with expression makes a copy, so the team that was given to Setup keeps its values.
        // TeamEditPopup compares the two to find out whether anything changed.
        teamData = teamData with { Name = text };
        listener?.OnChangedTeamName(text);
    }

    public void OnChangedDescription(string text)
    {
        teamData = teamData with { Description = text };
        listener?.OnChangedDescription(text);
    }

    public void UpdateBadgeImage() => badgeFlag.Index = teamData.BadgeIndex;
    public void UpdateTeamTypeText() => teamType.Value = teamData.IsClosed ? "Closed" : "Open";

    /// <summary>
    /// At level 0 the left button only looks disabled. A click on it still arrives, and
    /// OnClickRequiredLevel keeps the level at 0.
    /// </summary>
    public void UpdateReqLevelText() =>
        (requiredLevel.Value, requiredLevel.Less.LooksOff) = ($"{teamData.MinLevel}", teamData.MinLevel == 0);

    public void OnClickBadgeBrowse()
    {
        TeamSounds.Click();
        PopupUtility.Show(nameof(SelectBadgePopup), teamData.BadgeIndex, result =>
        {
            // Any result other than an index, such as when the popup closes without a choice,
            // leaves the badge as it is.
            if (result is not int index)
                return;

            teamData = teamData with { BadgeIndex = index };
            UpdateBadgeImage();
        });
    }

    public void OnClickTeamType()
    {
        TeamSounds.Click();
        teamData = teamData with { IsClosed = !teamData.IsClosed };
        UpdateTeamTypeText();
    }

    public void OnClickRequiredLevel(string direction)
    {
        TeamSounds.Click();
        bool lowers = direction == "left";
        // Never goes below zero: from 30, a step down gives 0 and not -20.
        int next = Math.Max(0, teamData.MinLevel + (lowers ? -LevelStep : LevelStep));
        // Only raising is tied to the player's own level. From 100, a step up needs level 150, and
        // a player at 149 gets the message instead. Lowering works at any level, even if the team
        // already requires more than the player has.
        if (lowers || TeamDBController.Instance.MyData.Level >= next)
            teamData = teamData with { MinLevel = next };
        else
            MessageBoxAnim.Show($"You have to reach level {next}\nto increase the required level.");
        UpdateReqLevelText();
    }

    /// <summary>Resets the form, except for the badge.</summary>
    public void UpdateInfoToDefault() => Setup(teamData with { Name = "", Description = "", MinLevel = 0, IsClosed = false }, listener);
}
