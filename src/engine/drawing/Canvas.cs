namespace Lexiglade.Engine;

/// <summary>Objects in layout units, drawn as one piece in tree order. Switched off, it shows none of them.</summary>
/// <remarks>The outermost canvas fits its object to the stage. One inside another is drawn with it until it gets its own order.</remarks>
public sealed class Canvas : Component
{
    /// <summary>The layer of an overlay canvas that stands for the operating system: not even the last pass lies over it.</summary>
    public const int SystemLayer = int.MaxValue;

    public int? Order { get; set; }

    /// <summary>A canvas inside another has that one's unless it is given its own.</summary>
    public int? Layer { get; set; }

    /// <summary>Lies above every layer.</summary>
    public bool Overlay { get; set; }

    /// <summary>When off, nothing inside takes the pointer.</summary>
    public bool TakesInput { get; set; } = true;

    /// <summary>A canvas on a new object that is as large as the stage.</summary>
    public static Canvas Create(string name, SceneObject? parent = null, int? order = null) =>
        SceneObject.Create(name, parent).Stretched().Add(new Canvas { Order = order });

    protected internal override void OnAttached()
    {
        if (Owner.Parent?.GetAbove<Canvas>() == null)
            Owner.Anchored(Anchors.Center).Scaled(View.WorldPerScreen).Size = View.ScreenSize;
    }
}
