namespace Lexiglade.SpriteKit;

/// <summary>A value that keeps a text of the kit up to date whenever it changes.</summary>
public sealed class SpryTextWrap<ValType>(SpryTextMesh mesh)
{
    private ValType myValue = default!;
    private customConverter? customConv;

    public SpryTextWrap(SpryTextMesh mesh, ValType initVal) : this(mesh.From(initVal)) => myValue = initVal;

    public delegate string customConverter(ValType value);

    public ValType Value
    {
        get => myValue;
        set
        {
            if (EqualityComparer<ValType>.Default.Equals(myValue, value))
                return;

            myValue = value;
            if (customConv == null)
                mesh.From(value);
            else if (customConv(value) is var text && text != mesh.text)
                mesh.From(text);
        }
    }

    /// <summary>Takes effect at the next change of the value.</summary>
    public void SetCustomConverter(customConverter? conv) => customConv = conv;
}
