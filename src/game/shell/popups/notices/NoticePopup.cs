using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Shell;

/// <summary>The base of popups with a short message: a title, a picture, a few lines and one button.</summary>
public abstract class NoticePopup : TZLPopupHandler
{
    private const float Middle = 654, HeightWithoutText = 418, TextTop = 252, TextWidth = 460;

    /// <summary>The font size of the lines on the screen.</summary>
    private const float TextSize = 28;

    private Image symbol = null!;

    protected PopupPanel Panel { get; private set; } = null!;
    protected Text Content { get; private set; } = null!;
    protected TextButton Button { get; private set; } = null!;

    /// <summary>The font size for which the popup's texts were written. Override it if the texts contain size tags.</summary>
    protected virtual float WrittenSize => TextSize;

    protected void Build(string button, Action onClick, bool close = true)
    {
        const float Top = Middle - HeightWithoutText / 2, Bottom = Middle + HeightWithoutText / 2;
        Panel = Dialog(Top, Bottom, "", close: close);
        var sheet = Panel.Owner;
        var disc = sheet.Well("Disc", 148, 148, Kit.Round).Anchored(Anchors.Top, Anchors.Center).Put(360, Top + 156);
        symbol = disc.Owner.Icon("Symbol", "info", 104).At(0, 2);

        float scale = TextSize / WrittenSize;
        Content = sheet.Lines("Content", "", WrittenSize).Wrapped(TextWidth / scale).Scaled(scale).Anchored(Anchors.Top, Anchors.Center);
        Button = sheet.TextButton(button, "OK", Tone.Leaf, 448, 92).Anchored(Anchors.Bottom, Anchors.Center).Put(360, Bottom - 80);
        Button.OnClick(onClick);
    }

    /// <param name="icon">The name of the picture's icon, or null for no picture.</param>
    protected void Tell(string title, string? icon, string text)
    {
        (Panel.Title.Value, Content.Value) = (title, text);
        ShowSymbol(icon);

        float textHeight = MathF.Round(Content.PreferredHeight * Content.Owner.Scale.Y);
        Panel.Owner.Sized(Panel.Owner.Size.X, HeightWithoutText + textHeight);
        Content.At(0, -TextTop - textHeight / 2);
    }

    protected void ShowSymbol(string? icon)
    {
        symbol.Owner.Parent!.Active = icon != null;
        if (icon != null)
            symbol.ShowIcon(icon);
    }
}
