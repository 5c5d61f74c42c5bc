using System.Globalization;

namespace Lexiglade.SpriteKit;

/// <summary>Shows any value in a text of the kit.</summary>
public static class SpryTextMeshExt
{
    public static SpryTextMesh From<T>(this SpryTextMesh mesh, T val)
    {
        mesh.text = Convert.ToString(val, CultureInfo.InvariantCulture) ?? "";
        mesh.Commit();
        return mesh;
    }
}
