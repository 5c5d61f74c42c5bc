using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Lexiglade.Content;

/// <summary>Records an SVG drawing as a picture whose bounds are exactly its view box: the game takes a sprite's size from them.</summary>
public static class SvgPicture
{
    public static SKPicture Record(string text)
    {
        var drawing = XElement.Parse(text);
        var bounds = SKRect.Create(ViewBoxSize(drawing));

        // A width or height of its own would scale the drawing away from its view box.
        drawing.SetAttributeValue("width", bounds.Width);
        drawing.SetAttributeValue("height", bounds.Height);
        using var svg = SKSvg.CreateFromSvg(drawing.ToString(SaveOptions.DisableFormatting));

        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(bounds);
        canvas.ClipRect(bounds);
        canvas.DrawPicture(svg.Picture ?? throw new FormatException("it is no SVG drawing"));
        return recorder.EndRecording();
    }

    private static SKSize ViewBoxSize(XElement drawing)
    {
        var numbers = (drawing.Attribute("viewBox")?.Value ?? "").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries)
            .Select(number => float.Parse(number, CultureInfo.InvariantCulture)).ToArray();
        return numbers is [_, _, > 0 and var width, > 0 and var height]
            ? new SKSize(width, height)
            : throw new FormatException("it needs a viewBox with a width and a height");
    }
}
