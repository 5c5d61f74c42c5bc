/*
 * Gathers templates from the classes that define them into one list. The alias tells one UIBlocker
 * class from two others of the same simple name, which are written with their namespaces.
 */
using Lexiglade.Store;
using Q7RPlatform.Covey.UI;
using Q7RPlatform.Tallyboard.Template;
using TeamBlocker = Q7RPlatform.Covey.UI.UIBlocker;

namespace Q7RModule.CXPool;

/// <summary>The templates of all pooled objects of the SDK's screens.</summary>
public static class PooledTemplates
{
    /// <summary>
    /// Builds a new array at each read. Two entries come from the same TemplateOf method and differ
    /// only in the item name passed.
    /// </summary>
    public static Template[] All =>
    [
        RewardDrawer.Template,
        MessageBoxAnim.Template,
        TeamListItem.Template,
        TeamMemberListItem.Template,
        BadgeSelectButton.Template,
        TeamChatListItem.Template,
        .. TeamChatListItem.Elements,
        LeaderboardItem.TemplateOf<LeaderboardPlayerItem>(),
        LeaderboardItem.TemplateOf<LeaderboardTeamItem>(),
        LeaderboardItem.TemplateOf<LeaderboardFriendItem>(),
        TeamBlocker.TemplateOf(TeamBlocker.ItemName),
        TeamBlocker.TemplateOf(Q7RPlatform.Tallyboard.Template.UIBlocker.ItemName),
        Q7RPlatform.GildmoreRush.Template.UIBlocker.Template,
    ];
}
