using Lexiglade.Look;

namespace Q7RPlatform.Tallyboard.Template;

/// <summary>The loading ring and the notice of a lost connection, which take the place of a missing list.</summary>
public sealed class LeaderboardStateIndicator(SceneObject loading, SceneObject disconnected) : Component
{
    public static LeaderboardStateIndicator AddTo(SceneObject screen)
    {
        var layer = screen.Layer("State");
        var loading = layer.Layer("Loading").Hidden();
        loading.LeafRing(62).Put(360, 620);
        loading.Note("Text", "Loading...", 27).Put(360, 740);
        var disconnected = layer.ListNotice("Disconnected", "sad", "No connection", "Please check your internet\nconnection and try again.");
        return layer.Add(new LeaderboardStateIndicator(loading, disconnected.Owner));
    }

    public void Show(LeaderboardState state) =>
        (loading.Active, disconnected.Active) = (state == LeaderboardState.Loading, state == LeaderboardState.Disconnected);
}
