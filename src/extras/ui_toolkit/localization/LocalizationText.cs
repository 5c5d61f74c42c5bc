using Q7RModule.ResourceCacheSystem;

namespace Q7RModule.Localization;

/// <summary>Gives the text of its object the words, the font and the material of the chosen language.</summary>
public sealed class LocalizationText : LocalizedComponent
{
    /// <summary>The <see cref="textKey"/> of a text whose words never change.</summary>
    public const string NoKey = "__NONE__";

    public bool skipChangeText;

    /// <summary>If a key is empty, it becomes the name of the object, of its font or of its material.</summary>
    public string textKey = "", fontKey = "", fontMaterialKey = "";

    private Text text = null!;
    private TextStyle authored = null!;
    private Material material = Material.Authored;

    /// <summary>For authoring: sets the keys from the present text, font and material.</summary>
    public void Initialize() => (textKey, fontKey, fontMaterialKey) = (text.Value, text.Font.ToString(), material.Name);

    public void ReloadAll()
    {
        ChangeText();
        ChangeFont();
        ChangeFontMaterial();
    }

    public void ChangeText()
    {
        if (textKey != NoKey && !skipChangeText && LocalizationHelper.GetString(textKey) is { Length: > 0 } words)
            text.Value = words.Replace(@"\n", "\n");
    }

    public void ChangeFont()
    {
        if (LocalizationHelper.GetFont(fontKey) is { } font)
            text.Font = font.Font;
    }

    public void ChangeFontMaterial()
    {
        if (LocalizationHelper.GetMaterial(fontMaterialKey) is not { } wanted || wanted == material)
            return;

        if (material.Style == null)
            authored = text.Style;
        material = wanted;
        text.Style = (wanted.Style ?? authored) with { Font = text.Font, LineHeight = text.Style.LineHeight };
    }

    protected override void OnAttached() => text = Owner.GetOrAdd<Text>();

    protected override void OnCreated()
    {
        textKey = string.IsNullOrEmpty(textKey) ? Name : textKey;
        fontKey = string.IsNullOrEmpty(fontKey) ? text.Font.ToString() : fontKey;
        fontMaterialKey = string.IsNullOrEmpty(fontMaterialKey) ? material.Name : fontMaterialKey;
    }

    protected override void Reload() => ReloadAll();
}
