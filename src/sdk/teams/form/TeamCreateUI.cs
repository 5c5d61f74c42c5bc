/*
 * Runs the founding of a team from the form to the server call. A click on the button passes
 * through Create, which checks the name, asks the controller and makes sure that the player has a
 * user, and then through CreateTeam, which filters the words and sends the request. The form's
 * data lives in the TeamEditHolder, and each step reads it from there. Any failed step simply
 * returns, so the player can correct the form and click again.
 */
using Lexiglade;
using Lexiglade.Device;
using Lexiglade.Look;
using Q7RPlatform.Core;

namespace Q7RPlatform.Covey.UI;

/// <summary>The tab Create, where the player founds a team. The form keeps its text until that has succeeded.</summary>
public sealed class TeamCreateUI : TeamUIBase, ITeamEditListener
{
    /// <summary>The form starts with one of the first badges, chosen at random. This is their number.</summary>
    private const int FirstBadges = 45;

    private TeamEditHolder teamEditHolder = null!;
    private TextButton createButton = null!;

    public static void Layout(SceneObject root)
    {
        var create = root.Add<TeamCreateUI>();
        root.Unmoved();
        root.Sheet("Sheet", corner: 36, lip: 8, shadow: .3f).Span(32, 212, 688, 1010);
        create.teamEditHolder = TeamEditHolder.AddTo(root, 48, 240, 672, isNameFixed: false);
        if (ServerAddress.IsHome)
            root.Note("OnlyHere", TeamNotices.OnlyHere).Put(360, 831);

        create.createButton = root.TextButton("Create", "Create", Tone.Marigold, 448, 104, coins: "100").Put(360, 908).OnClick(create.OnClickCreate);
    }

    public override void Redraw()
    {
        // The tab hides itself when its team is founded. It is still the chosen tab if the player later leaves the team.
        Activate();
        // This overload loads the holder's own teamData again, which is why text that was typed
        // earlier survives a redraw.
        teamEditHolder.Setup(this);
        createButton.Interactable = true;
    }

    public override void Abandon() { }
    public void OnChangedTeamName(string text) { }
    public void OnChangedDescription(string text) { }

    public void OnClickCreate() => Create().Forget();

    protected override void OnFirstFrame()
    {
        // The badge must be set before Redraw, which copies teamData into the controls.
        teamEditHolder.teamData = teamEditHolder.teamData with { BadgeIndex = Run.Random.Range(0, FirstBadges) };
        Redraw();
    }

    private async Task Create()
    {
        // Spaces at the ends do not count: " ab " has two letters here and is refused.
        if (teamEditHolder.teamData.Name.Trim().Length < TeamEditHolder.ShortestName)
        {
            MessageBoxAnim.Show("Team name should be at least three characters!");
            return;
        }

        if (!NameRule.Allows(teamEditHolder.teamData.Name))
        {
            MessageBoxAnim.Show(InputNamePopup.RuleForNames);
            return;
        }

        if (!Controller.GetCovey().BeforeCreateMyTeam(out string refusal))
        {
            // A refusal without a text still stops the creation, only without a message.
            if (!string.IsNullOrWhiteSpace(refusal))
                MessageBoxAnim.Show(refusal);
            return;
        }

        // A player without a user must first enter a name. If that popup closes with anything but
        // a non-empty text, no team is created.
        if (Controller.IsMyUserExist || await PopupUtility.ShowAsync(nameof(InputNamePopup)) is string { Length: > 0 })
            await CreateTeam(teamEditHolder.teamData);
    }

    private async Task CreateTeam(Team team)
    {
        if (!TeamEditHolder.CheckWords(team))
            return;

        var result = await TeamNotices.Loading(
            () => Controller.CreateMyTeamAsync(team.Name.Trim(), team.Description, team.BadgeIndex, team.MinLevel, team.IsClosed));
        if (result.error == DBErrorCode.None)
        {
            // Empties the form for a later team; the badge stays as it was.
            teamEditHolder.UpdateInfoToDefault();
            Deactivate();
        }
        else if (result.error == DBErrorCode.AlreadyHasJoinedTeam && !Profile.IsEnableCheat)
        {
            MessageBoxAnim.Show("Your request to join a team is pending.");
        }
        else
        {
            TeamNotices.Tell(result.error);
        }
    }
}
