using System.Buffers.Binary;
using SkiaSharp;

namespace Lexiglade.Content.HandOut;

/// <summary>Draws the game's icon in the file format that a desktop asks of a program.</summary>
public static class AppIcon
{
    private const int IcoHeader = 6, IcoEntry = 16;

    /// <summary>Writes an icon for Linux (<c>.png</c>), Windows (<c>.ico</c>) or macOS (<c>.icns</c>).</summary>
    public static void Write(string file)
    {
        using var picture = SvgPicture.Record(File.ReadAllText(ArtStep.FileOf("icon_app")));
        File.WriteAllBytes(file, Path.GetExtension(file) switch
        {
            ".png" => Png(picture, 256),
            ".ico" => Ico(picture, [16, 24, 32, 48, 64, 256]),
            ".icns" => Icns(picture, [("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic08", 256), ("ic09", 512)]),
            var other => throw new ArgumentException($"No desktop has icons of the kind '{other}'."),
        });
    }

    private static byte[] Png(SKPicture picture, int size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size, size));
        surface.Canvas.Scale(size / picture.CullRect.Width, size / picture.CullRect.Height);
        surface.Canvas.DrawPicture(picture);
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    // A list of all pictures, and then the pictures.
    private static byte[] Ico(SKPicture picture, int[] sizes)
    {
        byte[][] images = [.. sizes.Select(size => Png(picture, size))];
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write([0, 0, 1, 0, (byte)images.Length, 0]);
        int position = IcoHeader + IcoEntry * images.Length;
        for (int i = 0; i < images.Length; i++)
        {
            // A side of 256 pixels is written as 0. Each picture has one plane and 32 bits a pixel.
            writer.Write([(byte)sizes[i], (byte)sizes[i], 0, 0, 1, 0, 32, 0]);
            writer.Write(images[i].Length);
            writer.Write(position);
            position += images[i].Length;
        }

        foreach (byte[] image in images)
            writer.Write(image);
        return stream.ToArray();
    }

    // Each picture follows its kind, which stands for its size.
    private static byte[] Icns(SKPicture picture, (string Kind, int Size)[] kinds)
    {
        byte[] all = [.. kinds.SelectMany(kind => Chunk(kind.Kind, Png(picture, kind.Size)))];
        return Chunk("icns", all);
    }

    private static byte[] Chunk(string kind, byte[] content)
    {
        byte[] chunk = [.. System.Text.Encoding.ASCII.GetBytes(kind), 0, 0, 0, 0, .. content];
        BinaryPrimitives.WriteInt32BigEndian(chunk.AsSpan(4), chunk.Length);
        return chunk;
    }
}
