namespace Lexiglade.Shell;

/// <summary>Keeps the text of its object the same as another one.</summary>
public sealed class AutoTextShadow(Text original) : Component
{
    protected override void OnLateUpdate() => Owner.Get<Text>()?.Value = original.Value;
}
