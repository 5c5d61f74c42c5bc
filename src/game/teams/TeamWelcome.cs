/*
 * Builds the welcome sheet on the given root in one pass: background, title, faces around the fox,
 * three rows made by the local function Point, and a button. It keeps no state and does not close
 * the sheet itself: the button, or Enter, runs the action that the caller passed as close.
 */
using Lexiglade.Device;
using Lexiglade.Look;

namespace Lexiglade.Teams;

/// <summary>The sheet that tells a player what teams are, at the first visit.</summary>
internal static class TeamWelcome
{
    public static void Layout(SceneObject root, Action close)
    {
        root.Sized(Placing.StageWidth, Placing.StageHeight);
        root.Sheet("Sheet", corner: 44, lip: 9, shadow: .35f).Span(32, 150, 688, 1120);
        root.Glow(260, Color.Hex("#FFE9A8"), .8f).Put(360, 400);
        root.Ribbon("Title", "Welcome!", Tone.Leaf).Put(360, 164);
        root.Fox("happy", 310).Put(360, 566);
        foreach (var (id, x, y) in new[] { ("u2", 140, 330), ("u10", 580, 330), ("u3", 122, 470), ("u17", 598, 470) })
            root.Face("Face", id, 100).Put(x, y);

        Point(652, "team", "Join or create a team",
            ServerAddress.IsHome ? "Team up with players on this computer." : "Find people who play like you.");
        Point(760, "chat", "Talk to each other", "Your team has its own chat.");
        Point(868, "trophy", "Climb the ranking", "Every level counts for the team.");
        root.TextButton("GotIt", "GOT IT", Tone.Leaf).Put(360, 1028).OnClick(close).PressedByEnter();

        // The icon and both texts take their y from that of the well, so a row moves as a whole.
        // The calls are 108 apart and a well is 96 high, which leaves 12 between rows.
        void Point(float y, string icon, string heading, string text)
        {
            var well = root.Well("Point", 600, 96).Put(360, y).Owner;
            well.Icon("Icon", icon, 68).Put(120, y);
            well.Text("Heading", heading, 27, align: TextAlign.Left).Put(176, y - 15);
            well.Note("Text", text, align: TextAlign.Left).Put(176, y + 19);
        }
    }
}
