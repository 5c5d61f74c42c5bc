using System.Collections.Concurrent;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Borrows fonts of the operating system for letters that our own fonts lack. For any thread.</summary>
internal sealed class SystemFonts
{
    /// <summary>The font of each letter that was looked for. Null if no font has it.</summary>
    private readonly ConcurrentDictionary<string, FontFace?> known = new();

    private readonly Lock searching = new();
    private volatile FontFace[] borrowed = [];

    /// <summary>Returns false if a font must still be looked for. The face is null if no font has all of these letters.</summary>
    public bool Knows(string letters, out FontFace? face)
    {
        // Asking dozens of fonts for each letter of a chat would freeze the screen.
        if (known.TryGetValue(letters, out face))
            return true;

        face = Array.Find(borrowed, each => each.Has(letters));
        if (face != null)
            known[letters] = face;

        return face != null;
    }

    /// <summary>Looks for a font for each of these strings. On Linux this may read all font files, so call it on a worker.</summary>
    public void Search(IEnumerable<string> wanted)
    {
        lock (searching)
        {
            var missing = wanted.Where(letters => !Knows(letters, out _)).ToList();
            Log.Guard(BorrowFor, missing);
            missing.ForEach(letters => known[letters] = null);
        }
    }

    /// <summary>Returns the emoji fonts of Windows and macOS, and then those that they suggest. Skia knows no font of Linux.</summary>
    private static IEnumerable<SKTypeface?> Suggestions(IEnumerable<string> missing)
    {
        var system = SKFontManager.Default;
        int[] characters = [.. missing.SelectMany(letters => letters.EnumerateRunes()).Select(character => character.Value)];
        return ((string[])["Segoe UI Emoji", "Apple Color Emoji"]).Select(system.MatchFamily)
            .Concat(characters.Select(character => system.MatchCharacter(null, SKFontStyle.Bold, null, character)));
    }

    /// <summary>Returns the font files of Linux, emoji fonts first, in a fixed order, so that the same font is found each time.</summary>
    private static IEnumerable<string> Files()
    {
        // The depth is limited because links may lead in a circle.
        string folder = Run.Outside.Facts.FontFolder;
        var everywhere = new EnumerationOptions { RecurseSubdirectories = true, MaxRecursionDepth = 5, IgnoreInaccessible = true };
        return !Directory.Exists(folder) ? [] : Directory.EnumerateFiles(folder, "*.?t?", everywhere)
            .OrderBy(file => !file.Contains("emoji", StringComparison.OrdinalIgnoreCase)).ThenBy(file => file, StringComparer.Ordinal);
    }

    /// <summary>Returns the bold letters of a variable font whose default ones are as thin as hair, such as Fedora's Chinese font.</summary>
    private static SKTypeface Readable(SKTypeface typeface)
    {
        var bold = new SKFontVariationPositionCoordinate { Axis = SKFourByteTag.Parse("wght"), Value = (int)SKFontStyleWeight.Bold };
        return typeface.FontWeight < (int)SKFontStyleWeight.Normal ? typeface.Clone([bold]) : typeface;
    }

    /// <summary>Removes the letters for which it finds a font.</summary>
    private void BorrowFor(List<string> missing)
    {
        foreach (var typeface in Suggestions(missing).TakeWhile(_ => missing.Count > 0))
            TryBorrow(typeface, missing);

        foreach (string file in Files().TakeWhile(_ => missing.Count > 0))
        {
            // There may be a thousand fonts, too many to keep them open.
            var typeface = SKTypeface.FromFile(file);
            if (!TryBorrow(typeface, missing))
                typeface?.Dispose();
        }
    }

    private bool TryBorrow(SKTypeface? typeface, List<string> missing)
    {
        // When no font has a letter, macOS suggests one that has a box for every letter.
        if (typeface == null || typeface.FamilyName.Contains("LastResort", StringComparison.Ordinal))
            return false;

        using var font = new SKFont(typeface);
        string? found = missing.Find(letters => font.ContainsGlyphs(letters));

        // The emoji font is borrowed first in any case, because other fonts have some emoji too, but without colours.
        if (found == null && (borrowed.Length > 0 || !FontFace.HasColors(typeface)))
            return false;

        var face = new FontFace(Readable(typeface)) { IsColored = FontFace.HasColors(typeface) };
        borrowed = [.. borrowed, face];

        // The first text with a new font takes some milliseconds longer, and no frame has the time. The mark makes HarfBuzz load it too.
        _ = new ShapedText(found + '\uFE0F', Font.Bold);
        missing.RemoveAll(face.Has);
        return true;
    }
}
