/*
 * Puts four made-up friends on a sheet, one row each, through the leaderboard's own item factory;
 * it all happens once in Layout.
 */
using Lexiglade.Look;
using Q7RPlatform.Tallyboard;
using Q7RPlatform.Tallyboard.Template;

namespace Lexiglade.Gallery;

/// <summary>Shows the rows of friends, to which no button of the leaderboard screen leads.</summary>
internal static class LeaderRowsPage
{
    public static void Layout(SceneObject page)
    {
        page.Meadow();
        page.Heading("LeaderboardFriendItem", 100);
        var sheet = page.Sheet("Sheet", corner: 36).Span(32, 130, 688, 510).Owner;
        var team = new Dictionary<string, object?> { ["teamId"] = "owls", ["teamName"] = "Night Owls" };
        foreach (var (i, (name, place)) in new[] { ("Hazel", 1), ("Odette", 4), ("Pip", 27), ("Robin", 1234) }.Index())
        {
            var friend = new TallyboardFriendItemData();
            // Even indexes get a team and odd ones none, so both forms of the row show: Hazel and
            // Pip are in the team, Odette and Robin are not. Scores fall by 20 from 120 to 60.
            var meta = i % 2 == 0 ? new Dictionary<string, object?> { ["teamInfo"] = team } : null;
            friend.SetData(new FriendItemData { userId = name, name = name, score1 = 120 - 20 * i, metaData = meta }, place);
            LeaderboardItem.Create(sheet, Group.Friends, friend)!.Put(360, 188 + i * 88);
        }
    }
}
