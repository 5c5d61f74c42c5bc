namespace Lexiglade.Gallery;

/// <summary>Shows what the host tells the program: the window's size, the pointer, focus and pauses.</summary>
internal sealed class WindowPage : Component
{
    public static void Layout(SceneObject page) => page.Add<WindowPage>();
}
