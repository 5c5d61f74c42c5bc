namespace Lexiglade.Look;

/// <summary>
/// Methods for layouts that tell how a piece makes room for the banner. The piece must be a child of its screen or of a layer.
/// </summary>
public static class RoomRules
{
    extension(SceneObject thing)
    {
        public SceneObject AtHead() => thing.GivingWay(static insets => insets.Head);
        public SceneObject AtFoot() => thing.GivingWay(static insets => insets.Foot);

        /// <summary>For pieces that fill the window, or that follow positions in the world.</summary>
        public SceneObject Unmoved() => thing.GivingWay(static _ => default);

        /// <summary>For paper and lists, whose contents keep their size: only their lower edge rises.</summary>
        public SceneObject Shortened() => thing.Add(new RoomRule(static insets => insets.Head) { Shortens = true }).Owner;

        public SceneObject GivingWay(Func<Insets, Fitting> fitting) => thing.Add(new RoomRule(fitting)).Owner;
    }

    public static T AtHead<T>(this T piece) where T : Component => piece.GivingWay(static insets => insets.Head);
    public static T AtFoot<T>(this T piece) where T : Component => piece.GivingWay(static insets => insets.Foot);

    public static T GivingWay<T>(this T piece, Func<Insets, Fitting> fitting) where T : Component
    {
        piece.Owner.GivingWay(fitting);
        return piece;
    }
}
