using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Shell;

/// <summary>The form of every short message: a title, a picture, a few lines and one button, on a sheet as high as they need.</summary>
public abstract class NoticePopup : TZLPopupHandler
{
    private const float Middle = 654, HeightWithoutText = 418, TextTop = 252, TextWidth = 460;

    /// <summary>The size in which the lines are seen.</summary>
    private const float TextSize = 28;

    private Image symbol = null!;

    protected PopupPanel Panel { get; private set; } = null!;
    protected Text Content { get; private set; } = null!;
    protected TextButton Button { get; private set; } = null!;

    /// <summary>The size that the popup's texts count on, if their tags name sizes.</summary>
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

    /// <param name="icon">Without one there is no picture.</param>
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
