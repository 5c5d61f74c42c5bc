using SkiaSharp;

namespace Q7RModule.Core;

/// <summary>Makes the mesh of its object in the first frame. Call <see cref="BuildMesh"/> to make it again.</summary>
public abstract class PlaneObject : Component
{
    private const float LeastColorChange = 1e-10f;

    /// <summary>Multiplied with the colours, from the next <see cref="BuildMesh"/> on.</summary>
    public SKBitmap? Texture { get; set; }

    public PlaneShape? Shape { get; private set; }

    public void BuildMesh() => (Shape = MakeShape()).GiveTo(Owner.GetOrAdd<Mesh>(), Texture);

    protected static bool AreEqual(Color a, Color b) =>
        new Vector4(a.R - b.R, a.G - b.G, a.B - b.B, a.A - b.A).LengthSquared() < LeastColorChange;

    protected abstract PlaneShape MakeShape();

    protected override void OnFirstFrame() => BuildMesh();
}
