namespace Lexiglade.Engine;

/// <summary>Draws the objects below it as one piece, in tree order and in layout units. Hides them all when disabled.</summary>
/// <remarks>The outermost canvas is as large as the stage. A canvas inside another is drawn with it, unless it has its own order.</remarks>
public sealed class Canvas : Component
{
    /// <summary>The layer of overlay canvases that stand for windows of the operating system. Nothing is ever drawn above them.</summary>
    public const int SystemLayer = int.MaxValue;

    public int? Order { get; set; }

    /// <summary>If null, a canvas inside another has the layer of the outer one.</summary>
    public int? Layer { get; set; }

    /// <summary>Whether the canvas lies above all layers.</summary>
    public bool Overlay { get; set; }

    /// <summary>If false, the pointer ignores everything inside.</summary>
    public bool TakesInput { get; set; } = true;

    /// <summary>Makes a canvas on a new object that is as large as the stage.</summary>
    public static Canvas Create(string name, SceneObject? parent = null, int? order = null) =>
        SceneObject.Create(name, parent).Stretched().Add(new Canvas { Order = order });

    protected internal override void OnAttached()
    {
        if (Owner.Parent?.GetAbove<Canvas>() == null)
            Owner.Anchored(Anchors.Center).Scaled(View.WorldPerScreen).Size = View.ScreenSize;
    }
}
