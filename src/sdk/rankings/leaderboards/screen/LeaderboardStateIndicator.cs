using Lexiglade.Look;

namespace Q7RPlatform.Tallyboard.Template;

/// <summary>What stands on the sheet while a list is on its way, or cannot be had.</summary>
public sealed class LeaderboardStateIndicator(SceneObject loading, SceneObject disconnected) : Component
{
    public static LeaderboardStateIndicator AddTo(SceneObject screen)
    {
        var layer = screen.Layer("State");
        var loading = layer.Layer("Loading").Hidden();
        loading.LeafRing(62).Put(360, 620);
        loading.Note("Text", "Loading...", 27).Put(360, 740);
        var disconnected = Notice(layer, "Disconnected", "sad", "No connection", "Please check your internet\nconnection and try again.");
        return layer.Add(new LeaderboardStateIndicator(loading, disconnected.Owner));
    }

    public void Show(LeaderboardState state) =>
        (loading.Active, disconnected.Active) = (state == LeaderboardState.Loading, state == LeaderboardState.Disconnected);

    /// <summary>The fox in place of the rows, hidden at first. Its label is the heading.</summary>
    internal static Labelled Notice(SceneObject parent, string name, string fox, string heading, string text)
    {
        var layer = parent.Layer(name).Hidden();
        layer.Glow(230, Color.Hex("#FFE9A8"), .8f).Put(360, 610);
        layer.Fox(fox, 310).Put(360, 766);
        var label = layer.Text("Heading", heading, 36).Put(360, 812);
        layer.Lines("Text", text, 25, Palette.Soft).Put(360, 876);
        return layer.Add(new Labelled { Label = label });
    }
}
